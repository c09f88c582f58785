import {DeviceEventEmitter} from 'react-native-web';

const LONGEST_SILENCE = 30_000;

/** Downloads the app's installer through the browser. The user has to run it himself. */
export const BackgroundUpdateModule = {
  EVENT_ON_DOWNLOAD_PROGRESS_CHANGE: 'EVENT_ON_DOWNLOAD_PROGRESS_CHANGE',
  EVENT_ON_DOWNLOAD_COMPLETE: 'EVENT_ON_DOWNLOAD_COMPLETE',

  async versionUpdate(link: string, version: string): Promise<void> {
    const standstill = new AbortController();
    const giveUp = () => standstill.abort();
    let timer = setTimeout(giveUp, LONGEST_SILENCE);
    const answer = await fetch(link, {signal: standstill.signal});
    if (!answer.ok || !answer.body) throw new Error(`The installer can't be fetched (${answer.status})`);
    const size = Number(answer.headers.get('content-length'));
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let received = 0;
    for (const reader = answer.body.getReader(); ;) {
      const {done, value} = await reader.read();
      clearTimeout(timer);
      if (done) break;
      timer = setTimeout(giveUp, LONGEST_SILENCE);
      parts.push(value);
      received += value.length;
      const progress = size ? Math.min(Math.floor((received / size) * 100), 100) : 0;
      DeviceEventEmitter.emit(BackgroundUpdateModule.EVENT_ON_DOWNLOAD_PROGRESS_CHANGE, {progress});
    }
    const address = URL.createObjectURL(new Blob(parts));
    Object.assign(document.createElement('a'), {href: address, download: `Pellumo-${version}.apk`}).click();
    setTimeout(() => URL.revokeObjectURL(address), 60_000);
    DeviceEventEmitter.emit(BackgroundUpdateModule.EVENT_ON_DOWNLOAD_COMPLETE, {version});
  },
};
