import axios from '@library/common/http';
import {rememberObject} from '@library/common/session/storage';
import {onUserReset} from '@library/core/userReset';
import {listIn} from './audience';
import {storedList} from './showRecord';

export type Rgb = readonly [red: number, green: number, blue: number];

const CACHE_KEY = 'OBREL_CAROUSEL_IMAGE_COLOR_KEY';
const DEFAULT_COLOR: Rgb = [235, 230, 244];
/** Milliseconds for which the banners wait for their colours. */
const PATIENCE = 3000;

type Known = {url: string; color: string};
let known: readonly Known[] | undefined;
onUserReset(() => {
  known = undefined;
});

function readColor(color: string): Rgb {
  const pairs = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color)?.slice(1);
  return pairs ? (pairs.map(pair => Number.parseInt(pair, 16)) as unknown as Rgb) : DEFAULT_COLOR;
}

/** The address of a picture's average colour: "path~avghue" instead of "path~template". */
const colorAddress = (url: string) => (url.includes('~') ? url.replace(/[^~]*$/, 'avghue') : url);

/** The average colour of a picture. The picture service gives it, and the phone stores it. */
export async function getImageAvghue(url: string): Promise<Rgb> {
  known ??= await storedList<Known>(CACHE_KEY);
  const found = known.find(one => one.url === url);
  if (found) return readColor(found.color);
  // The picture service doesn't know pictures that are part of the app.
  if (!/^https?:/i.test(url)) return DEFAULT_COLOR;
  try {
    // A plain request, because the picture's host must not get the session and may refuse other headers.
    const {data} = await axios.get(colorAddress(url), {timeout: PATIENCE});
    const color: unknown = data?.color;
    if (typeof color !== 'string') return DEFAULT_COLOR;
    known = [{url, color}, ...(known ?? []).filter(one => one.url !== url)];
    rememberObject(CACHE_KEY, known);
    return readColor(color);
  } catch {
    return DEFAULT_COLOR;
  }
}

/** Takes the hue in degrees, saturation and brightness in percent. */
export function hsvToRgb([hue, saturation, brightness]: readonly [number, number, number]): Rgb {
  const [s, v] = [saturation / 100, brightness / 100];
  const channel = (offset: number) => {
    const place = (offset + hue / 60) % 6;
    return Math.floor(255 * (v - v * s * Math.max(0, Math.min(place, 4 - place, 1))) + 1e-9);
  };
  return [channel(5), channel(3), channel(1)];
}

/** The colour that a banner's data name, if they do. */
export function readHsb(hsb: string): Rgb | undefined {
  const numbers = listIn(hsb).map(Number);
  const isColor = numbers.length === 3 && numbers.every(Number.isFinite);
  return isColor ? hsvToRgb(numbers as [number, number, number]) : undefined;
}
