import {StoreEmitter} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import type {StyleProp, ViewStyle} from 'react-native';

/** A number is shown as a count, any other true value as a dot. */
export type Badge = number | boolean | null | undefined;

type Marks = {
  readonly style: StyleProp<ViewStyle>;
  readonly badges: Readonly<Record<string, Badge>>;
  readonly titles: Readonly<Record<string, string>>;
};

const initial: Marks = {style: undefined, badges: {}, titles: {}};

/** The badges of the header's tabs, by the pages that they open. */
export const marks$ = new StoreEmitter(initial);

const change = (next: Partial<Marks>) => marks$.emit({...marks$.value, ...next});

export const headerMarks = {
  setStyle: (style: StyleProp<ViewStyle>) => change({style}),
  setBadge: (routeName: string, badge: Badge) =>
    change({badges: {...marks$.value.badges, [routeName]: badge}}),
  setTitle: (routeName: string, title: string) =>
    change({titles: {...marks$.value.titles, [routeName]: title}}),
};

onUserReset(() => change(initial));
