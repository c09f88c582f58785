// Loaded with the first code to read.
import {prepareZXingModule, readBarcodes} from 'zxing-wasm/reader';
import decoderUrl from 'zxing-wasm/reader/zxing_reader.wasm?url';
import {CodeType, type ScanCodeResult} from './constants';

prepareZXingModule({overrides: {locateFile: () => decoderUrl}});

export async function readCode(picture: ImageData): Promise<ScanCodeResult | undefined> {
  const [code] = await readBarcodes(picture, {maxNumberOfSymbols: 1, tryHarder: true});
  return code?.text ? {text: code.text, type: CodeType.qr} : undefined;
}
