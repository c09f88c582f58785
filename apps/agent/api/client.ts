import {settings as hostSettings} from '@library/common/config';
import {businessBackend, parseExact} from '@library/shared/http';
import {settings} from '../settings';

/** Ids with more digits than a number keeps come as texts. A web page in place of an answer reads as a refusal. */
export function readAnswer(text: unknown, _headers: unknown, status?: number): unknown {
  if (typeof text !== 'string') return text;
  try {
    return parseExact(text);
  } catch (error) {
    return status === 200 ? {code: 'JSON_PARSE_ERROR', msg: (error as Error).message} : text;
  }
}

const noAnswer = '未能收到服务器返回的数据，您的网络环境可能出了问题。';

/** What an agency sees and changes of its customers' advertising. Pages tell of failures themselves. */
export const agency = businessBackend({
  title: 'AGENT 接口请求',
  names: ['外网线上', '内网线上'],
  host: settings.in('production').agencyHost,
  testHost: settings.in('test').agencyHost,
  prefix: '/agent',
  lanes: {test: {'x-use-ppe': 1, 'x-qz-env': hostSettings.preReleaseLane}},
  body: 'form',
  lists: 'repeated',
  query: {sortKeys: true, lists: 'repeated', nulls: 'bare'},
  client: {transformResponse: [readAnswer]},
  reports: false,
  wordsStatuses: true,
  texts: {
    statuses: {
      401: '您尚未登录，请登录后访问。',
      403: '您所请求的资源被禁止访问。',
      404: '您所请求的资源并不存在。',
      405: '非法请求被禁止。',
    },
    callerStatus: '抱歉，程序出了问题(%).',
    serverStatus: '服务器出错。',
    offline: noAnswer,
    timeout: noAnswer,
    lost: noAnswer,
  },
});
