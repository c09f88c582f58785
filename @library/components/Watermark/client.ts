import {fetchCaller} from '@library/common/http';
import {GET_DARK_WATER_MARK_FONT, GET_DARK_WATER_MARK_IMAGE} from '@library/common/http/paths';
import {getQueryString} from '@library/common/http/query';

/** An answer without data is the envelope itself: only a text is an address. */
async function fetchText(path: string): Promise<string> {
  try {
    const answer: unknown = await fetchCaller.get(path);
    return typeof answer === 'string' ? answer : '';
  } catch (error) {
    console.log('获取水印失败', (error as Error)?.message);
    return '';
  }
}

export const getDarkWaterMarkImage = (query: object = {}) =>
  fetchText([GET_DARK_WATER_MARK_IMAGE, getQueryString(query)].filter(Boolean).join('?'));

/** No watermark is drawn with it now. */
export const getDarkWaterMarkFont = () => fetchText(GET_DARK_WATER_MARK_FONT);
