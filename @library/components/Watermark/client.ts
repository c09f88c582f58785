import {fetchCaller} from '@library/common/http';
import {GET_DARK_WATER_MARK_FONT, GET_DARK_WATER_MARK_IMAGE} from '@library/common/http/paths';
import {getQueryString} from '@library/common/http/query';

/** Gives the text in an answer. The portal's client gives the whole body if there is none. */
async function fetchText(path: string): Promise<string> {
  try {
    const answer: unknown = await fetchCaller.get(path, {isUnasked: true});
    return typeof answer === 'string' ? answer : '';
  } catch (error) {
    console.log('获取水印失败', (error as Error)?.message);
    return '';
  }
}

export const getDarkWaterMarkImage = (query: object = {}) =>
  fetchText([GET_DARK_WATER_MARK_IMAGE, getQueryString(query)].filter(Boolean).join('?'));

/** No watermark uses the font yet. */
export const getDarkWaterMarkFont = () => fetchText(GET_DARK_WATER_MARK_FONT);
