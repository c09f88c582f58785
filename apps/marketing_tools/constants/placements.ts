import type {Id} from '@library/core/id';
import {hasPlacementIcon} from '@library/shared/cases';
import {type AdCase, isNativeCase} from '../cases/model';
import {settings} from '../settings';

const nameOf = (code: Id) => settings.caseApps.find(([own]) => String(own) === String(code))?.[1] ?? [];

/** The names of the apps in which a case was shown, as far as they have an icon. */
export const placementsOf = (one: AdCase): readonly string[] =>
  (isNativeCase(one) ? (one.platform ?? []).flatMap(nameOf) : (one.appName ?? [])).filter(hasPlacementIcon);
