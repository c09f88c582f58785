import {settings as hostSettings} from '@library/common/config';
import {businessBackend} from '@library/shared/http';
import {settings} from '../settings';

const noAnswer = '未能收到服务器返回的数据，您的网络环境可能出了问题。';

/**
 * The back end for agencies, who see and change their customers' advertising. Pages tell of its failures themselves.
 */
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
  exactNumbers: true,
  client: {withCredentials: true},
  reports: false,
  wordsStatuses: true,
  // Not `message`, in which servers write English for developers.
  textFields: ['msg'],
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
