import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {writeDate} from '@library/shared/dates';
import {InfoRows} from '@library/shared/ui';
import {Text, type Theme, useTheme, View} from 'vantel';
import {useCommonContext} from '../context';
import {getEnumLabel} from '../enums';
import {dealTenThousand, stagePercent} from '../look/format';
import type {OpportunityRow} from '../opportunity/model';
import {OpportunitySourceTag} from './OpportunitySourceTag';
import {OpportunityStageName} from './OpportunityStageName';
import {PickerCard} from './PickerCard';
import {Precent} from './Precent';

export type OpportunityItemProps = {
  data: OpportunityRow;
  onPress?: (opportunity: OpportunityRow) => void;
  containerStyle?: StyleProp<ViewStyle>;
  highlightText?: string;
  isSelected?: boolean;
};

/** An opportunity in the lists and pickers. */
export function OpportunityItem({data, onPress, ...card}: OpportunityItemProps) {
  const looks = useTheme(rowLooks);
  const {enumMap} = useCommonContext();
  const {source, stageType, budget, budgetStartTime, budgetEndTime} = data;
  const stage = getEnumLabel(enumMap.stage, data.stage);
  const period =
    budgetStartTime && budgetEndTime ? `${writeDate(budgetStartTime)} ~ ${writeDate(budgetEndTime)}` : '';
  return (
    <PickerCard
      name={data.opportunityName}
      badges={
        <>
          <OpportunitySourceTag source={source} name={getEnumLabel(enumMap.source, source)} />
          <OpportunityStageName id={stageType} name={getEnumLabel(enumMap.stageType, stageType)} />
        </>
      }
      onPress={() => onPress?.(data)}
      {...card}
    >
      <InfoRows
        labelWidth={72}
        selectable={false}
        lines={2}
        valueStyle={looks.value}
        rows={[
          {label: '客户', value: data.customerName},
          {
            label: '商机阶段',
            value: (
              <View style={looks.stage}>
                <Precent precent={stagePercent(stage)} />
                <Text style={looks.text}>{stage}</Text>
              </View>
            ),
          },
          {label: '总预算', value: dealTenThousand(budget)},
          {label: '投放时间', value: period},
        ]}
      />
    </PickerCard>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    stage: {flexDirection: 'row', alignItems: 'center'},
    value: {color: theme.color_text_content},
    text: {
      color: theme.color_text_content,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
    },
  });
