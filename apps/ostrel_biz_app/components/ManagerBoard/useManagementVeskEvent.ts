import {useExposure} from '@library/shared/analytics';
import type {Ref} from 'react';
import type {View} from 'react-native';
import {collectExposureDuration, collectExposurePv} from './events';

export type Exposure = {
  /** Whether the home page is in front and the part has content. */
  visibleInHomePage: boolean;
  /** The names of two events: a view of the part, and the time for which it was seen. */
  func_type: string;
  ce_type: string;
};

/** Reports each view of the part of the board that gets the ref, once half of it is seen. */
export const useManagementVeskEvent = ({visibleInHomePage, func_type, ce_type}: Exposure): Ref<View> =>
  useExposure({
    rule: {share: 0.5},
    active: visibleInHomePage,
    onSeen: () => void collectExposurePv({func_type}),
    onStay: duration => void collectExposureDuration({ce_type, duration}),
  });
