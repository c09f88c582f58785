import createCode from 'qrcode-generator';

createCode.stringToBytes = text => [...new TextEncoder().encode(text)];

export function codeOf(text: string) {
  const code = createCode(0, 'M');
  code.addData(text, 'Byte');
  code.make();
  return code;
}

/** A code that the scanner reads, as a GIF. */
export const codePicture = (text: string) =>
  Buffer.from(codeOf(text).createDataURL(6).split(',')[1] ?? '', 'base64');
