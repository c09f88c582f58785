import {Mistake} from './backend';

/** A company whose back ends call some things otherwise than the sandbox. */
export type Company = {
  /** By these the app learns of it, as an administrator would write them. */
  settings: Readonly<Record<string, unknown>>;
  /** Its addresses, and the sandbox's for them. The first that fits counts. */
  addresses: readonly (readonly [theirs: RegExp, ours: string])[];
  /** Parts of JSON that it writes in another way. */
  words: readonly (readonly [ours: string, theirs: string])[];
};

/** Has something of each kind that companies name themselves, on the way from the sign-in to a visit. */
export const otherCompany: Company = {
  settings: {
    paths: {
      '/*': '/v2/*',
      '/user/info': '/staff/me',
      '/cms_bff/api/kestry/getConfigForZorn?key=ab_test_config': '/settings?key=experiments',
      '/apps/tamsk/request.ajax': '/sales/gateway?app=pellumo',
      '/app_portal/backend/attachment/image/*': '/pictures/*/original',
    },
    salesCards: {warningIndex: 'alerts'},
    visitTypes: {WORKSET: 21},
    visitContents: [
      [31, '方案讲解'],
      [32, '客情维护'],
    ],
  },
  addresses: [
    [/\/staff\/me\b/, '/user/info'],
    [/\/settings\?key=experiments\b/, '/cms_bff/api/kestry/getConfigForZorn?key=ab_test_config'],
    [/\/sales\/gateway\?app=pellumo&/, '/apps/tamsk/request.ajax?'],
    [/\/pictures\/(.*)\/original/, '/app_portal/backend/attachment/image/$1'],
    [/\/v2\//, '/'],
  ],
  words: [
    ['"/cas/pellumo"', '"/v2/cas/pellumo"'],
    ['"/app_portal/backend/home/', '"/v2/app_portal/backend/home/'],
    ['"warningIndex"', '"alerts"'],
    ['"visit_type":1', '"visit_type":21'],
    ['"service_content":[1]', '"service_content":[31]'],
  ],
};

// 1 isn't the beginning of 12.
const word = (text: string) => new RegExp(`${text.replace('[', '\\[')}(?!\\d)`, 'g');

/** Translates between the sandbox and a company. Without one, both speak the same. */
export const interpreter = ({addresses, words}: Pick<Company, 'addresses' | 'words'>) => ({
  /** The sandbox's own address for one of the company's. */
  ownUrl(url: URL): URL {
    const [theirs, ours = ''] = addresses.find(([one]) => one.test(url.href)) ?? [];
    return theirs ? new URL(url.href.replace(theirs, ours)) : url;
  },
  /** What the app has sent. The company doesn't know the sandbox's words. */
  hear<Sent>(sent: Sent): Sent {
    const text = words.length > 0 && JSON.stringify(sent);
    if (!text) return sent;
    const strange = words.find(([ours]) => word(ours).test(text));
    if (strange) throw new Mistake(`Unknown: ${strange[0]}`);
    return JSON.parse(words.reduce((heard, [ours, theirs]) => heard.replace(word(theirs), () => ours), text));
  },
  /** An answer as JSON. */
  say: (answer: string) =>
    words.reduce((said, [ours, theirs]) => said.replace(word(ours), () => theirs), answer),
});
