import {expect, it, vi} from 'vitest';

const safari = (about: string, browser = 'Version/17.5 ') =>
  `Mozilla/5.0 (${about}) AppleWebKit/605.1.15 (KHTML, like Gecko) ${browser}Mobile/15E148`;
const iPhone = 'iPhone; CPU iPhone OS 18_6 like Mac OS X';
const chrome = 'Mozilla/5.0 (Linux; Android 10; K) AppleWebKit/537.36 Chrome/126.0.0.0 Mobile';
const xiaomi =
  'Mozilla/5.0 (Linux; U; Android 14; zh-cn; 23127PN0CC Build/UKQ1) Chrome/112.0 XiaoMi/MiuiBrowser/18.8';
const huawei =
  'Mozilla/5.0 (Linux; Android 12; HarmonyOS; ALN-AL00; HMSCore 6.14.0.302; GMSCore 20.15.16) Chrome/114.0 Mobile';
const vivo = 'Mozilla/5.0 (Linux; Android 13; V2241A; wv) Version/4.0 Chrome/109.0 Mobile VivoBrowser/20.1';

it.each([
  ['Safari', safari(iPhone, 'Version/26.0 '), {}, ['ios', 'iPhone', '26.0']],
  ['an iPhone with the app on its home screen', safari(iPhone, ''), {}, ['ios', 'iPhone', '18.6']],
  ['an iPad', safari('Macintosh; Intel Mac OS X 10_15_7'), {maxTouchPoints: 5}, ['ios', 'iPad', '17.5']],
  ['Chrome', chrome, {model: 'Pixel 8', platformVersion: '15.0.0'}, ['android', 'Pixel 8', '15']],
  ["a maker's browser", xiaomi, {}, ['android', '23127PN0CC', '14']],
  ['the one of Huawei', huawei, {}, ['android', 'ALN-AL00', '12']],
  ['the one of vivo', vivo, {}, ['android', 'V2241A', '13']],
  [
    'a computer',
    'Mozilla/5.0 (X11; Linux x86_64)',
    {model: '', platformVersion: '6.5.0'},
    ['android', 'Linux x86_64', '13'],
  ],
])(
  'knows the phone by what %s tells',
  async (_browser, userAgent, {maxTouchPoints = 0, ...hints}: Record<string, unknown>, phone) => {
    const userAgentData = hints['platformVersion'] ? {getHighEntropyValues: async () => hints} : undefined;
    vi.stubGlobal('navigator', {userAgent, maxTouchPoints, userAgentData, vendor: ''});
    vi.resetModules();
    const [{Platform}, {DeviceUtils}] = await Promise.all([import('./Platform'), import('.')]);
    const {device_type, os_version} = await DeviceUtils.getDeviceInfo();
    expect([Platform.OS, device_type, os_version]).toEqual(phone);
  },
);
