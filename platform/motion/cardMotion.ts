import type {View} from 'react-native';
import {prefersStillness} from './reducedMotion';
import {elementOf} from '../dom/webStyle';

const TIMING = {duration: 260, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)', fill: 'both'} as const;

/**
 * Slides a card in from the right, or out to it. Ends when the card stands still, also if the movement was cancelled.
 */
export async function slideCard(card: View | null, way: 'in' | 'out'): Promise<void> {
  const element = elementOf<HTMLElement | null>(card);
  if (!element?.animate || prefersStillness()) return;
  const frames = [{transform: 'translateX(100%)'}, {transform: 'none'}];
  const motion = element.animate(way === 'in' ? frames : frames.toReversed(), TIMING);
  await motion.finished.catch(() => {});
  // A transform that stays would change the place of the page's fixed elements.
  if (way === 'in') motion.cancel();
}
