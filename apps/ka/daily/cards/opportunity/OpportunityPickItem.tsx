/*
 * Shows one row of the opportunity list and turns it into card data when it is pressed. The row
 * carries codes for stage and status, so their names are looked up here, both for display and for
 * the card.
 */
import {OpportunityItem, type OpportunityRow, PercentMark} from '@library/shared/opportunities';
import type {StyleProp, ViewStyle} from 'react-native';
import {useCommonContext} from '../../../app/CommonContext';
import {DEFAULT_TEXT} from '../../../projects/constants';
import {dealTenThousand} from '../../../text/money';
import {type OpportunityCardData, transformNewOpportunity} from './opportunityCard';

type OpportunityPickItemProps = {
  data: OpportunityRow;
  onPress: (card: OpportunityCardData) => void;
  containerStyle?: StyleProp<ViewStyle>;
  highlightText?: string;
};

/** The chance to win, with which a stage's name begins: "30%". */
export const percentOf = (stage: string) => Number(/^\s*(\d+(?:\.\d+)?)\s*%/.exec(stage)?.[1] ?? 0);

export function OpportunityPickItem({data, onPress, ...row}: OpportunityPickItemProps) {
  const {getEnumLabel} = useCommonContext();
  // Empty if the code has no name. The row then shows DEFAULT_TEXT and a mark of 0, while the card
  // gets the empty name. With "30% ..." the mark is 30.
  const stage = getEnumLabel('stage', data.stage) ?? '';
  const stageType = getEnumLabel('stageType', data.stageType) ?? '';
  return (
    <OpportunityItem
      data={data}
      labels={{
        stage: stage || DEFAULT_TEXT,
        stageType,
        source: getEnumLabel('source', data.source) ?? '',
      }}
      budgetText={dealTenThousand(data.budget)}
      mark={<PercentMark percent={percentOf(stage)} />}
      onPress={() => onPress(transformNewOpportunity({...data, stageName: stage, stageTypeName: stageType}))}
      {...row}
    />
  );
}
