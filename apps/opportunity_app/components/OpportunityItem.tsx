import {
  OpportunityItem as Item,
  type OpportunityItemProps as ItemProps,
  type OpportunityRow,
} from '@library/shared/opportunities';
import {useCommonContext} from '../context';
import {getEnumLabel} from '../enums';
import {dealTenThousand, stagePercent} from '../look/format';
import {Precent} from './Precent';

export type OpportunityItemProps = Omit<ItemProps, 'labels' | 'budgetText' | 'mark' | 'onPress'> & {
  onPress?: (opportunity: OpportunityRow) => void;
};

export function OpportunityItem({data, onPress, ...card}: OpportunityItemProps) {
  const {enumMap, isLoading} = useCommonContext();
  const stage = getEnumLabel(enumMap.stage, data.stage);
  return (
    <Item
      data={data}
      labels={{
        stage,
        source: getEnumLabel(enumMap.source, data.source),
        stageType: getEnumLabel(enumMap.stageType, data.stageType),
      }}
      budgetText={dealTenThousand(data.budget)}
      // The chance to win stands in the stage's name, which is unknown while the names are loading.
      mark={!isLoading && <Precent precent={stagePercent(stage)} />}
      onPress={() => onPress?.(data)}
      {...card}
    />
  );
}
