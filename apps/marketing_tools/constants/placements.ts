import {hasPlacementIcon} from '@library/shared/cases';
import {type AdCase, isNativeCase} from '../cases/model';

/** The names of the apps in which native cases were seen, by the back end's codes. */
export const UGC_APP_NAME_MAP: Readonly<Record<number, string>> = {
  1: 'JintraAPP',
  2: 'BriscoAPP',
  3: 'PasquilAPP',
  4: 'WendleAPP',
  5: 'Gavrel',
  6: 'Tollis',
};

const nameOf = (code: number) => UGC_APP_NAME_MAP[code] ?? [];

/** The names of the apps in which a case was shown, as far as they have an icon. */
export const placementsOf = (one: AdCase): readonly string[] =>
  (isNativeCase(one) ? (one.platform ?? []).flatMap(nameOf) : (one.appName ?? [])).filter(hasPlacementIcon);
