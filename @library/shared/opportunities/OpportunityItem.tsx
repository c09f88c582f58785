import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {writeDate} from '../dates';
import {InfoRows} from '../ui';
import {OpportunitySourceTag} from './OpportunitySourceTag';
import {OpportunityStageName} from './OpportunityStageName';
import {PickerCard} from './PickerCard';
import type {OpportunityRow} from './row';

export type OpportunityItemProps = {
  data: OpportunityRow;
  /** The texts for the opportunity's codes. */
  labels: {readonly source: string; readonly stage: string; readonly stageType: string};
  budgetText: string;
  /** Stands before the stage and shows the chance to win. */
  mark: ReactNode;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  highlightText?: string;
  isSelected?: boolean;
};

/** An opportunity in lists and pickers. */
export function OpportunityItem({data, labels, budgetText, mark, ...card}: OpportunityItemProps) {
  const looks = useTheme(rowLooks);
  const {source, stageType, budgetStartTime, budgetEndTime} = data;
  const period =
    budgetStartTime && budgetEndTime ? `${writeDate(budgetStartTime)} ~ ${writeDate(budgetEndTime)}` : '';
  const stage = (
    <View style={looks.stage}>
      {mark}
      <Text style={looks.text}>{labels.stage}</Text>
    </View>
  );
  return (
    <PickerCard
      name={data.opportunityName}
      badges={
        <>
          <OpportunitySourceTag source={source} name={labels.source} />
          <OpportunityStageName id={stageType} name={labels.stageType} />
        </>
      }
      {...card}
    >
      <InfoRows
        labelWidth={72}
        selectable={false}
        lines={2}
        valueStyle={looks.value}
        rows={[
          {label: '客户', value: data.customerName},
          {label: '商机阶段', value: stage},
          {label: '总预算', value: budgetText},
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
