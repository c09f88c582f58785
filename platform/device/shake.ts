import {DeviceEventEmitter} from 'react-native-web';

/** In m/s², without gravity. */
const JOLT = 15;
const JOLTS = 3;
const TOGETHER = 1000;
/** Milliseconds between two jolts: a single one is measured several times in a row. */
const APART = 100;

type AskingMotion = typeof DeviceMotionEvent & {requestPermission?: () => Promise<string>};

/** Some phones report movements only after the page has asked for it during a tap. */
const askForMotion = () =>
  void (globalThis.DeviceMotionEvent as AskingMotion | undefined)?.requestPermission?.().catch(() => {});

/** Tells the app when the phone is shaken, as "ShakeEvent". On a computer, Ctrl+M shakes it. */
export function watchShakes() {
  let jolts: number[] = [];
  const ending = new AbortController();
  const {signal} = ending;
  const tell = () => DeviceEventEmitter.emit('ShakeEvent');

  addEventListener('click', askForMotion, {signal, once: true});
  addEventListener(
    'devicemotion',
    ({acceleration, timeStamp}) => {
      const {x, y, z} = acceleration ?? {};
      if (Math.hypot(x ?? 0, y ?? 0, z ?? 0) < JOLT || timeStamp - (jolts.at(-1) ?? -APART) < APART) return;
      jolts = [...jolts.filter(time => timeStamp - time < TOGETHER), timeStamp];
      if (jolts.length < JOLTS) return;
      jolts = [];
      tell();
    },
    {signal},
  );
  addEventListener(
    'keydown',
    event => {
      if (!event.ctrlKey || event.key.toLowerCase() !== 'm' || event.repeat) return;
      event.preventDefault();
      tell();
    },
    {signal},
  );
  return () => ending.abort();
}
