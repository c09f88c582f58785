import {onUserReset} from '@library/core/userReset';
import type {StyleProp, ViewStyle} from 'react-native';

/** A number is a count, anything else that is true a dot. */
export type Badge = number | boolean | null | undefined;

type Marks = {
  readonly style: StyleProp<ViewStyle>;
  readonly badges: Readonly<Record<string, Badge>>;
  readonly titles: Readonly<Record<string, string>>;
};

const initial: Marks = {style: undefined, badges: {}, titles: {}};
let marks = initial;
const listeners = new Set<() => void>();

function change(next: Partial<Marks>) {
  marks = {...marks, ...next};
  listeners.forEach(listener => listener());
}

/** What pages put on the header's tabs, by the page that a tab opens. */
export const headerMarks = {
  get: () => marks,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  setStyle: (style: StyleProp<ViewStyle>) => change({style}),
  setBadge: (routeName: string, badge: Badge) => change({badges: {...marks.badges, [routeName]: badge}}),
  setTitle: (routeName: string, title: string) => change({titles: {...marks.titles, [routeName]: title}}),
};

onUserReset(() => change(initial));
