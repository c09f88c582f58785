import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {checkSignType, getColorStyle, QuestionMark, SignedNumberText} from '../../kit';
import {type Change, type MetricRow, writeRatio} from './metricRows';

function ChangeText({value, unit}: Change) {
  const looks = useTheme(rowLooks);
  const color = getColorStyle(checkSignType(value)) ?? looks.label;
  if (unit === '%') return <Text style={[looks.change, color]}>{writeRatio(value)}</Text>;
  return (
    <SignedNumberText type="text" value={value} unit={unit} showSigns textStyle={[looks.change, color]} />
  );
}

export function MetricRows({rows}: {rows: readonly MetricRow[]}) {
  const looks = useTheme(rowLooks);
  return rows.map(({label, value, share, isRemark, change, tip}, at) => (
    <View key={at} style={looks.row}>
      <QuestionMark type="underline" helpInfo={tip} disabled={!tip}>
        <Text style={looks.label}>{label}</Text>
      </QuestionMark>
      <View style={looks.figures}>
        <Text style={isRemark ? looks.label : looks.value}>
          {value}
          {share !== undefined && <Text style={looks.label}>{` ${share}`}</Text>}
        </Text>
        {change && <ChangeText {...change} />}
      </View>
    </View>
  ));
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    // Figures that are too long for the rest of the line stand below the label.
    row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4},
    label: {fontSize: 11, lineHeight: 16, color: theme.color_text_placeholder},
    figures: {flexDirection: 'row', alignItems: 'baseline', gap: 4, marginLeft: 'auto'},
    value: {fontSize: 11, lineHeight: 16, fontWeight: theme.font_weight_medium, color: theme.grey_11},
    change: {fontSize: 11, lineHeight: 16},
  });
