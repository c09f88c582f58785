import {ostrelAppComponentCode} from '@library/common/constants/homePage';
import type {HomeLayoutItem} from '@library/common/session';
import type {ConfigurableCardItem} from '@library/components/ConfigurableView';
import type {ComponentMap} from '@library/core/embedManager';

export type Entry =
  | {kind: 'entry'; item: HomeLayoutItem}
  | {kind: 'card'; card: ConfigurableCardItem; area: string}
  /** Above what sticks: a margin of its own would stay with it, and show what scrolls behind. */
  | {kind: 'space'};
export type Placed = {
  /** Fixed above what scrolls. */
  top: readonly HomeLayoutItem[];
  scroll: readonly Entry[];
  /** Which of the scrolling ones stay at the top when they get there. */
  sticky: readonly number[];
};

export const isArea = ({code}: HomeLayoutItem) => code === ostrelAppComponentCode.configurableView;
export const areaKey = ({code, props}: HomeLayoutItem) => `${code}-${props?.['moduleId'] ?? '1'}`;

/** Where the entries of a layout stand. Those that nobody lends are left out. */
export function placeEntries(
  items: readonly HomeLayoutItem[],
  components: ComponentMap,
  fixedCards: Readonly<Record<string, readonly ConfigurableCardItem[]>>,
): Placed {
  const known = items.filter(({code}) => Object.hasOwn(components, code));
  const firstBelow = known.findIndex(({stickyTop}) => !stickyTop);
  const split = firstBelow < 0 ? known.length : firstBelow;
  const scroll: Entry[] = [];
  const sticky: number[] = [];
  const stick = () => {
    if (scroll.length > 0) scroll.push({kind: 'space'});
    sticky.push(scroll.length);
  };
  for (const item of known.slice(split)) {
    const key = areaKey(item);
    for (const card of isArea(item) ? (fixedCards[key] ?? []) : []) {
      stick();
      scroll.push({kind: 'card', card, area: key});
    }
    if (item.stickyTop) stick();
    scroll.push({kind: 'entry', item});
  }
  return {top: known.slice(0, split), scroll, sticky};
}
