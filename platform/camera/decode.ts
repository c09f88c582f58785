// Loaded with the first code to read.
import {prepareZXingModule, purgeZXingModule, readBarcodes} from 'zxing-wasm/reader';
import decoderUrl from 'zxing-wasm/reader/zxing_reader.wasm?url';
import {CodeType, type ScanCodeResult} from './constants';

const overrides = {locateFile: () => decoderUrl};

async function loadDecoder() {
  try {
    await prepareZXingModule({overrides, fireImmediately: true});
  } catch (error) {
    // The package would otherwise keep the failed load and never try again.
    purgeZXingModule();
    throw error;
  }
}

export async function readCode(picture: ImageData): Promise<ScanCodeResult | undefined> {
  await loadDecoder();
  const [code] = await readBarcodes(picture, {maxNumberOfSymbols: 1, tryHarder: true});
  return code?.text ? {text: code.text, type: CodeType.qr} : undefined;
}
