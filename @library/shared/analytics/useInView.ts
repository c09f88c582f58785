import {type Visibility, watchInView} from '@platform/dom/inView';
import {type Ref, useEffect, useEffectEvent, useState} from 'react';
import type {View} from 'react-native';
import {stayClock} from './stayClock';
import {useForeground} from './useForeground';

/**
 * When a view counts as seen: when so many points of its height are in the page's scroll area, or such a share of its
 * height. For a view that is higher than the area, it is a share of the area.
 */
export type InViewRule = {readonly points: number} | {readonly share: number};

export function fitsRule(rule: InViewRule, {shown, height, area}: Visibility): boolean {
  // Browsers place views between pixels, so a whole view may be reported as a little less.
  const enough = 'points' in rule ? rule.points : rule.share * Math.min(height, area) - 1;
  return shown > 0 && shown >= enough;
}

/** Whether the view that gets the ref is in its page's scroll area. */
export function useInView(rule: InViewRule): {ref: Ref<View>; isInView: boolean} {
  const [view, setView] = useState<View | null>(null);
  const [isInView, setInView] = useState(false);
  const judge = useEffectEvent((visibility: Visibility) => setInView(fitsRule(rule, visibility)));
  useEffect(() => {
    if (!view) return undefined;
    const stop = watchInView(view, visibility => judge(visibility));
    return () => {
      stop();
      setInView(false);
    };
  }, [view]);
  return {ref: setView, isInView};
}

export type ExposureOptions = {
  rule: InViewRule;
  /** Whether the page with the view is in front. */
  active: boolean;
  /** Called when the view has been seen for a second. */
  onSeen?: () => void;
  /** Gets the seconds for which the view was seen, every five seconds and at the end. */
  onStay?: (seconds: number) => void;
  every?: number;
  least?: number;
};

const SEEN_AFTER = 1000;

/** Reports that a view is seen, and for how long: in its scroll area, on the page in front, of the app in use. */
export function useExposure({
  rule,
  active,
  onSeen,
  onStay,
  every = 5000,
  least = 1,
}: ExposureOptions): Ref<View> {
  const {ref, isInView} = useInView(rule);
  const isForeground = useForeground();
  const isSeen = isInView && active && isForeground;
  const seen = useEffectEvent(() => onSeen?.());
  const stay = useEffectEvent((seconds: number) => onStay?.(seconds));
  useEffect(() => {
    if (!isSeen) return undefined;
    const clock = stayClock({onStay: seconds => stay(seconds), every, least});
    clock.start();
    const timer = setTimeout(() => seen(), SEEN_AFTER);
    return () => {
      clearTimeout(timer);
      clock.stop();
    };
  }, [isSeen, every, least]);
  return ref;
}
