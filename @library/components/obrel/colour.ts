import axios from '@library/common/http';
import {rememberObject} from '@library/common/session/storage';
import {onUserReset} from '@library/core/userReset';
import {listIn} from './audience';
import {storedList} from './showRecord';

export type Rgb = readonly [red: number, green: number, blue: number];

const CACHE_KEY = 'OBREL_CAROUSEL_IMAGE_COLOR_KEY';
const DEFAULT_COLOR: Rgb = [235, 230, 244];
/** Banners wait for their colours, but not for a service that doesn't answer. */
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

/** "path~template" is answered with a picture, "path~avghue" with its average colour. */
const colorAddress = (url: string) => (url.includes('~') ? url.replace(/[^~]*$/, 'avghue') : url);

/** The colour that a picture has on average. The picture service knows it, and the phone remembers it. */
export async function getImageAvghue(url: string): Promise<Rgb> {
  known ??= await storedList<Known>(CACHE_KEY);
  const found = known.find(one => one.url === url);
  if (found) return readColor(found.color);
  // Nothing can be asked of a picture that the app has drawn itself.
  if (!/^https?:/i.test(url)) return DEFAULT_COLOR;
  try {
    // A plain request: whoever serves the picture learns nothing of the session, and needs to allow no headers.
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

/** Hue in degrees, saturation and brightness in percent. */
export function hsvToRgb([hue, saturation, brightness]: readonly [number, number, number]): Rgb {
  const [s, v] = [saturation / 100, brightness / 100];
  const channel = (offset: number) => {
    const place = (offset + hue / 60) % 6;
    return Math.floor(255 * (v - v * s * Math.max(0, Math.min(place, 4 - place, 1))) + 1e-9);
  };
  return [channel(5), channel(3), channel(1)];
}

/** The colour that a banner brings along, if it does. */
export function readHsb(hsb: string): Rgb | undefined {
  const numbers = listIn(hsb).map(Number);
  const isColor = numbers.length === 3 && numbers.every(Number.isFinite);
  return isColor ? hsvToRgb(numbers as [number, number, number]) : undefined;
}
