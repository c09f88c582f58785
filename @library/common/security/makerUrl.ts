import {settings} from '../config/settings';

const originOf = (url: unknown): string | undefined => {
  if (typeof url !== 'string' || !URL.canParse(url)) return undefined;
  const {protocol, origin} = new URL(url);
  return protocol === 'https:' || protocol === 'http:' ? origin : undefined;
};

const origins = new Set<string>();

/** An app whose web pages stand on hosts of their own adds these: else its pages would open signed out. */
export function addMakerHosts(...hosts: readonly string[]) {
  for (const host of hosts) {
    const origin = originOf(host);
    if (origin) origins.add(origin);
  }
}

addMakerHosts(...settings.makerWebHosts, ...settings.crmWebHosts);

/** Where the maker's own pages stand. */
export const makerOrigins = (): readonly string[] => [...origins];

/** Whether a page is the maker's own. Nobody else's is handed the session, in whatever form. */
export function isMakerUrl(url: unknown): boolean {
  const origin = originOf(url);
  return origin !== undefined && origins.has(origin);
}

const SESSION_ENTRIES = 'zorn_token|zornToken|login_token|prmAppToken';

/** How an address parts its entries: also one that stands in another's entry, encoded however often. */
const writings = [
  {start: '[?#]', and: '&', is: '=', value: String.raw`[^&#\s]*`},
  {
    start: '%(?:25)*(?:3F|23)',
    and: '%(?:25)*26',
    is: '%(?:25)*3D',
    value: String.raw`(?:(?!%(?:25)*2[36])[^&#\s])*`,
  },
];
const sessionEntries = writings.map(({start, and, is, value}) => {
  const entry = `(?:${SESSION_ENTRIES})${is}${value}`;
  return {first: new RegExp(`(${start})${entry}(${and})?`, 'gi'), later: new RegExp(and + entry, 'gi')};
});

/** The address, or the text with it, as it may be copied, shared or reported. All else in it stays letter by letter. */
export const withoutSession = (url: string): string =>
  sessionEntries.reduce(
    (text, {first, later}) => text.replace(later, '').replace(first, (_, start, and) => (and ? start : '')),
    url,
  );
