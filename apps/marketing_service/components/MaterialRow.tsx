import type {Id} from '@library/core/id';
import type {PageRequest} from '@library/core/navigation';
import {MaterialRow as Cards, type MaterialRowProps as CardsProps} from '@library/shared/learning';
import {memo} from 'react';
import {learningEvents} from '../analytics/events';
import type {LearningMaterial} from '../api';

/** The page on which cards stand, for events. The fields after the first two are passed on to the material's page. */
export type EventParams = {
  currentName?: string;
  menuCode?: string;
  topicId?: Id;
  topicName?: string;
};

type Opening = {
  navigate?: (page: PageRequest<'marketing_service'>) => void;
  eventParams?: EventParams;
};

/** Reports the press on a card, and opens the material's page. */
export function openMaterial({id, title}: LearningMaterial, {navigate, eventParams = {}}: Opening) {
  const {currentName = '', menuCode, ...passedOn} = eventParams;
  const material = {materialId: id, materialTitle: title};
  learningEvents.collectClickVideoMaterial(material);
  navigate?.({routeName: 'MaterialDetail', key: 'MaterialDetail', params: {...passedOn, id, menuCode}});
  learningEvents.collectSearchDetailClick({currentName, menuCode, ...material});
}

export type MaterialRowProps = Omit<CardsProps<LearningMaterial>, 'onPress'> & Opening;

/**
 * Two materials side by side, which open at a press. Memoized, so that a growing list doesn't draw all its rows again.
 */
export const MaterialRow = memo(({navigate, eventParams, ...row}: MaterialRowProps) => (
  <Cards {...row} onPress={material => openMaterial(material, {navigate, eventParams})} />
));
