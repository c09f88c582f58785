import type {PageRequest} from '@library/core/navigation';
import {MaterialRow as Cards, type MaterialRowProps as CardsProps} from '@library/shared/learning';
import {learningEvents} from '../analytics/events';
import type {Id, LearningMaterial} from '../api';

/** The page on which cards stand. All but the first two goes on to the material's page. */
export type EventParams = {
  currentName?: string;
  menuCode?: string;
  topicId?: Id;
  topicName?: string;
};

export type MaterialRowProps = Omit<CardsProps<LearningMaterial>, 'onPress'> & {
  navigate?: (page: PageRequest<'marketing_service'>) => void;
  eventParams?: EventParams;
};

/** Two materials side by side, which a press opens. */
export function MaterialRow({navigate, eventParams = {}, ...row}: MaterialRowProps) {
  const {currentName = '', menuCode, ...passedOn} = eventParams;
  const open = ({id, title}: LearningMaterial) => {
    const material = {materialId: id, materialTitle: title};
    learningEvents.collectClickVideoMaterial(material);
    navigate?.({routeName: 'MaterialDetail', key: 'MaterialDetail', params: {...passedOn, id, menuCode}});
    learningEvents.collectSearchDetailClick({currentName, menuCode, ...material});
  };
  return <Cards {...row} onPress={open} />;
}
