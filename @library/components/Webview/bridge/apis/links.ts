import {settings} from '@library/common/config';
import {OstrelAppName} from '@library/common/constants/identity';
import {openTirrelChatById} from '@library/common/links';
import {canOpenLink, openLink} from '@library/common/links/openLink';
import {isIOS} from '@library/common/platformUtils';
import {ActionSheet} from 'vantel';
import {ApiCode, ApiError, invalidParams, isText} from '../codes';
import type {BridgeApiTable} from '../types';

type MapApp = {text: string; linkTo: (address: string) => string};

/** The map apps by the names that web pages use, with the link that shows an address in each. */
const mapApps = new Map<unknown, MapApp>([
  [
    'system',
    isIOS
      ? {text: '苹果地图', linkTo: address => `https://maps.apple.com/?q=${address}`}
      : {text: '谷歌地图', linkTo: address => `https://www.google.com/maps/search/?api=1&query=${address}`},
  ],
  [
    'autonavi',
    {
      text: '高德地图',
      linkTo: address =>
        isIOS
          ? `iosamap://poi?sourceApplication=${OstrelAppName}&name=${address}&dev=0`
          : `androidamap://poi?sourceApplication=${OstrelAppName}&keywords=${address}&dev=0`,
    },
  ],
  [
    'baidu',
    {
      text: '百度地图',
      linkTo: address => `baidumap://map/geocoder?address=${address}&src=andr.${OstrelAppName}`,
    },
  ],
  [
    'tencent',
    {text: '腾讯地图', linkTo: address => `qqmap://map/search?keyword=${address}&referer=${OstrelAppName}`},
  ],
]);

export const DEFAULT_MAP_TYPE = [...mapApps.keys()];

/** Opens a link. Whatever goes wrong, the page only gets `failure`. */
async function openOrFail(url: string, failure: ApiError) {
  if (!(await openLink(url).catch(() => false))) throw failure;
}

const mapFailure = () => new ApiError(ApiCode.APP_OPEN_FAIL, 'the system cannot evoke App.');

async function findMapApps(types: readonly unknown[], address: string) {
  const options = types.flatMap(type => {
    const app = mapApps.get(type);
    return app ? [{text: app.text, key: type, url: app.linkTo(encodeURIComponent(address))}] : [];
  });
  try {
    const answers = await Promise.all(options.map(({url}) => canOpenLink(url)));
    return options.filter((_, at) => answers[at]);
  } catch {
    throw new ApiError(ApiCode.FAILED, 'Failed to evoke Map App.');
  }
}

async function openMaps(params?: {maps?: unknown; address?: unknown}) {
  const {maps = DEFAULT_MAP_TYPE, address} = params ?? {};
  const isKnown = Array.isArray(maps) && maps.length > 0 && maps.every(type => mapApps.has(type));
  if (!isKnown || !isText(address)) throw invalidParams();

  const options = await findMapApps(maps, address);
  const [only, another] = options;
  if (only && !another) return openOrFail(only.url, mapFailure());
  // If the user cancels, the page gets no answer.
  return new Promise<void>((resolve, reject) => {
    ActionSheet.show({
      options,
      cancelText: '取消',
      onChange: (_text, _at, {url}) => void openOrFail(url, mapFailure()).then(resolve, reject),
    });
  });
}

/** Functions that open other apps. */
export const linkApis: BridgeApiTable = {
  async callPhone(params) {
    if (!isText(params?.phone)) throw invalidParams("the 'phone' must be a String");
    await openOrFail(
      `tel:${params.phone}`,
      new ApiError(ApiCode.APP_OPEN_FAIL, 'the system cannot evoke Phone.'),
    );
  },
  openMaps,
  async openSchema(params) {
    if (!isText(params?.schema)) throw invalidParams();
    if (!(await openLink(params.schema))) throw new Error(`No app opens ${params.schema}`);
  },
  async openTirrelChat(params) {
    const {code, message = ''} = await openTirrelChatById(params?.userId);
    if (code !== ApiCode.SUCCESS) throw new ApiError(code, message);
  },
  async openJintraProfile(params) {
    if (!isText(params?.userId)) throw invalidParams();
    const url = `${settings.jintraScheme}user/profile/${encodeURIComponent(params.userId)}`;
    await openOrFail(url, new ApiError(ApiCode.FAILED, 'the system cannot evoke Jintra.'));
  },
};
