export type RecordOptions = {
  /** Seconds after which the recording ends by itself. */
  maxDuration?: number;
  mute?: boolean;
};
export type Video = {uri: string};
export type Recording = {video: Promise<Video>; stop(): void; pause(): void; resume(): void};

/** Records the camera's picture until it is stopped. */
export function record(stream: MediaStream, {maxDuration, mute}: RecordOptions): Recording {
  const tracks = mute ? stream.getVideoTracks() : stream.getTracks();
  const recorder = new MediaRecorder(new MediaStream(tracks));
  const parts: Blob[] = [];
  recorder.addEventListener('dataavailable', ({data}) => parts.push(data));
  const video = new Promise<Video>((resolve, reject) => {
    recorder.addEventListener('error', () => reject(new Error('The recording failed')));
    recorder.addEventListener('stop', () =>
      resolve({uri: URL.createObjectURL(new Blob(parts, {type: recorder.mimeType}))}),
    );
  });
  const stop = () => {
    if (recorder.state !== 'inactive') recorder.stop();
  };
  recorder.start();
  if (maxDuration) setTimeout(stop, maxDuration * 1000);
  return {video, stop, pause: () => recorder.pause(), resume: () => recorder.resume()};
}
