import {OstrelAppName} from '@library/common/constants/identity';
import {appLink} from '@library/common/links/appLink';
import {isRecord} from '@library/core/isRecord';
import {safeRegExpTest} from '@library/core/tolerant';

/** A pattern, or a list of which one has to match. All patterns of an inner list have to match. */
type Patterns = string | readonly (string | readonly string[])[];

/** A rule for the page that a code opens. Missing conditions always hold. */
export type ScanDispatchRule = {
  version?: string;
  codeType?: string;
  regex?: Patterns;
  appKey?: string;
  routeName?: string;
  extraParams?: unknown;
  /** Keeps the scanner open below the opened page. */
  keepOstrelScan?: boolean;
  bizType?: string;
  description?: string;
};

/** The name of a code in the history and in reports. */
export type ScanNamingRule = {codeType?: string; regex?: Patterns; description?: string};

export type ScanLinkFilter = {whiteList?: readonly string[]; blackList?: readonly string[]};

/** The rules from the remote configuration. Any part may be missing. */
export type ScanDispatchSettings = {
  custom?: readonly ScanDispatchRule[];
  veskConfig?: readonly ScanNamingRule[];
  web?: ScanLinkFilter;
  appLink?: ScanLinkFilter;
};

export type ScannedCode = {text: string; codeType: string | undefined};

export function matchScanPattern(regex: Patterns | undefined, text: string): boolean {
  const matches = (pattern: string) => safeRegExpTest(pattern, text);
  if (!Array.isArray(regex)) return matches((regex as string | undefined) ?? '');
  return regex.some((one: string | readonly string[]) =>
    typeof one === 'string' ? matches(one) : Array.isArray(one) && one.every(matches),
  );
}

const rulesOf = <Rule>(list: readonly Rule[] | undefined): readonly Rule[] =>
  Array.isArray(list) ? list.filter(isRecord as (rule: unknown) => rule is Rule) : [];

const fits = ({codeType, regex}: ScanNamingRule, code: ScannedCode) =>
  (!codeType || codeType === code.codeType) && matchScanPattern(regex, code.text);

/** The last rule that fits, if it names a page. */
export function matchScanDispatchRule(
  {custom}: ScanDispatchSettings,
  code: ScannedCode,
  appVersion: string,
): ScanDispatchRule | undefined {
  const rule = rulesOf(custom).findLast(
    one => (!one.version || one.version === appVersion) && fits(one, code),
  );
  return rule?.appKey && rule.routeName ? rule : undefined;
}

export const findScanNamingRule = ({veskConfig}: ScanDispatchSettings, code: ScannedCode) =>
  rulesOf(veskConfig).find(rule => fits(rule, code));

export function passesScanLinkFilter(filter: ScanLinkFilter | undefined, text: string): boolean {
  const isListed = (patterns: readonly string[]) => patterns.some(pattern => safeRegExpTest(pattern, text));
  const [white, black] = [filter?.whiteList, filter?.blackList].map(list =>
    Array.isArray(list) ? list : [],
  );
  return white?.length ? isListed(white) : !isListed(black ?? []);
}

/** The link that opens a rule's page, with the scanned text as a parameter. */
export function linkOf(rule: ScanDispatchRule, {text, codeType}: ScannedCode): string {
  const {appKey, routeName = '', extraParams, keepOstrelScan} = rule;
  const params = {
    from: 'OstrelScan',
    scanResult: text,
    codeType,
    extraParams,
    keepOstrelScan: keepOstrelScan === true,
  };
  return appLink(routeName, params, appKey === OstrelAppName ? undefined : appKey);
}
