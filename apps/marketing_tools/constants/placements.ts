import {hasPlacementIcon} from '@library/shared/cases';
import {type AdCase, isNativeCase} from '../cases/model';

/** The apps in which native cases were seen, by the codes of the back end. */
export const UGC_APP_NAME_MAP: Readonly<Record<number, string>> = {
  1: 'JintraAPP',
  2: 'BriscoAPP',
  3: 'PasquilAPP',
  4: 'WendleAPP',
  5: 'Gavrel',
  6: 'Tollis',
};

const nameOf = (code: number) => UGC_APP_NAME_MAP[code] ?? [];

/** Where a case was shown, as far as these apps have an icon. */
export const placementsOf = (one: AdCase): readonly string[] =>
  (isNativeCase(one) ? (one.platform ?? []).flatMap(nameOf) : (one.appName ?? [])).filter(hasPlacementIcon);
