import {DeviceEventEmitter} from 'react-native-web';
import {folders, newPath, writeFile} from '../files';
import {isSafari} from '../device/isSafari';
import {PhoneError} from '../phoneError';

/** The events at the end of a recording. The first one carries an error. */
export const AUDIO_RECORDING_ERROR = 'AUDIO_RECORDING_ERROR';
export const AUDIO_RECORDING_FINISHED = 'AUDIO_RECORDING_FINISHED';

export type Recording = {audioFileURL: string; audioFileSize: number};

type Running = {recorder: MediaRecorder; path: string; file: Promise<Blob>};

let running: Running | undefined;
let isStarting = false;

export const audioFolder = `${folders.cache}/audio-recorder`;

async function openMicrophone() {
  try {
    return await navigator.mediaDevices.getUserMedia({audio: true});
  } catch (error) {
    if ((error as Error).name !== 'NotAllowedError') throw error;
    throw new PhoneError('E_PERMISSION_MISSING', 'The microphone is closed to the app');
  }
}

function record(microphone: MediaStream, options?: MediaRecorderOptions): Running {
  const recorder = new MediaRecorder(microphone, options ?? {});
  const parts: Blob[] = [];
  recorder.addEventListener('dataavailable', ({data}) => parts.push(data));
  recorder.addEventListener('error', event => {
    DeviceEventEmitter.emit(AUDIO_RECORDING_ERROR, (event as ErrorEvent).error);
  });
  const file = new Promise<Blob>(resolve => {
    recorder.addEventListener('stop', () => {
      microphone.getTracks().forEach(track => track.stop());
      resolve(new Blob(parts, {type: recorder.mimeType}));
      DeviceEventEmitter.emit(AUDIO_RECORDING_FINISHED);
    });
  });
  recorder.start();
  // Safari makes MP4, and names it only a moment later.
  const isMp4 = recorder.mimeType ? recorder.mimeType.includes('mp4') : isSafari;
  return {recorder, file, path: newPath(audioFolder, `recording.${isMp4 ? 'm4a' : 'webm'}`)};
}

export const AudioRecorder = {
  /** Gives the path of the recording, which is there when the recording has ended. */
  async start(options?: MediaRecorderOptions): Promise<string> {
    if (running?.recorder.state === 'recording' || isStarting)
      throw new Error('A recording is running already');
    isStarting = true;
    try {
      const microphone = await openMicrophone();
      try {
        running = record(microphone, options);
      } catch (error) {
        microphone.getTracks().forEach(track => track.stop());
        throw error;
      }
      return running.path;
    } finally {
      isStarting = false;
    }
  },
  async stop(): Promise<Recording> {
    if (!running) throw new Error('No recording is running');
    const {recorder, path, file} = running;
    running = undefined;
    if (recorder.state !== 'inactive') recorder.stop();
    const content = await file;
    return {audioFileURL: await writeFile(path, content), audioFileSize: content.size};
  },
  /** Ends a recording and drops it. */
  discard() {
    if (running && running.recorder.state !== 'inactive') running.recorder.stop();
    running = undefined;
  },
};
