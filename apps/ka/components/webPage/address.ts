import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH, settings} from '@library/common/config';
import {errorReport} from '@library/common/monitoring';
import {pageUrl, scrambled} from '@library/shared/web';

/** The value in the pre-release, `undefined` everywhere else. */
export const inPreRelease = <Value>(value: Value) => (API_HOST_PPE_SWITCH ? value : undefined);
/** The value in tests, `undefined` everywhere else. */
export const inTests = <Value>(value: Value) => (API_HOST_PROD_SWITCH ? undefined : value);

/** The session as an entry of the address. A page opens without it if it can't be read; `position` is reported. */
export function sessionEntry(position: string): {zornToken?: string} {
  try {
    return {zornToken: scrambled()};
  } catch (error) {
    errorReport(error, {position});
    return {};
  }
}

export type AnalysisAddress = {
  /** "report/detail" */
  path: string;
  /** Some pages are always the real ones, the others those of the app's own environment. */
  host?: 'production' | 'environment';
  /**
   * Of `{...parameters, ...lanes, ...sessionEntry('Report')}` the last entry of a name counts, also when it is absent;
   * then empty ones are left out. Records and lists travel as JSON.
   */
  query: object;
};

export const analysisUrl = ({path, host = 'environment', query}: AnalysisAddress): string =>
  pageUrl({
    host: host === 'production' || API_HOST_PROD_SWITCH ? settings.brandPages : settings.brandTestPages,
    path: `/${path}`,
    query,
  });
