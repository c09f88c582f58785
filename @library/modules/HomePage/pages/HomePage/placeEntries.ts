import {ostrelAppComponentCode} from '@library/common/constants/homePage';
import type {HomeLayoutItem} from '@library/common/session';
import type {ConfigurableCardItem} from '@library/components/ConfigurableView';
import type {ComponentMap} from '@library/core/embedManager';

export type Entry =
  | {kind: 'entry'; item: HomeLayoutItem}
  | {kind: 'card'; card: ConfigurableCardItem; area: string}
  /** The space above a sticky card. As a margin of the card it would stick, too, and show what scrolls behind it. */
  | {kind: 'space'};
export type Placed = {
  /** The cards that stand above the scrolled ones. */
  top: readonly HomeLayoutItem[];
  scroll: readonly Entry[];
  /** The positions in `scroll` of the cards that stick to the top. */
  sticky: readonly number[];
};

export const isArea = ({code}: HomeLayoutItem) => code === ostrelAppComponentCode.configurableView;
export const areaKey = ({code, props}: HomeLayoutItem) => `${code}-${props?.['moduleId'] ?? '1'}`;

/** Divides the cards of a layout into fixed, scrolled and sticky ones. Cards that no app lends are left out. */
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
