import {Container} from '@library/components';
import {useValues} from '@library/shared/forms';
import {useKeyboard} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {Button, Text, TextInput, type Theme, useTheme, View} from 'vantel';
import type {RoiResult} from '../../app/api';
import {CustomLabel} from './CustomLabel';
import {type Figures, inputs, takeFigure} from './inputs';
import {useCalculation} from './useCalculation';

const results: readonly {name: keyof RoiResult; title: string; unit: string}[] = [
  {name: 'roi', title: 'ROI', unit: ''},
  {name: 'take_rate', title: 'Take Rate', unit: '%'},
  {name: 'product_profit_rate', title: '产品利润率', unit: '%'},
];

const written = (value: number | string | undefined, unit: string) =>
  value === undefined || value === null || value === '' ? '--' : `${value}${unit}`;

/** Calculates what advertising for a product brings, from its price, its costs and the commissions. */
export function ROICalculator() {
  const looks = useTheme(pageLooks);
  const {keyboardHeight} = useKeyboard();
  const [figures, change] = useValues<Figures>({});
  const {result, calculate, isCalculating} = useCalculation(figures);
  return (
    <Container title="ROI计算器">
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[looks.page, {paddingBottom: keyboardHeight + 24}]}
      >
        <View style={looks.inputs}>
          {inputs.map(({name, unit, ...label}) => (
            <View key={name} style={looks.row}>
              <CustomLabel {...label} />
              <TextInput
                accessibilityLabel={label.label}
                keyboardType="numeric"
                placeholder="请输入"
                value={figures[name] ?? ''}
                style={looks.input}
                onChange={typed => {
                  const text = takeFigure(typed);
                  if (text !== undefined) change({[name]: text});
                }}
              />
              <Text style={looks.unit}>{unit}</Text>
            </View>
          ))}
        </View>
        <Button title="计算" disabled={isCalculating} style={looks.button} onPress={() => void calculate()} />
        <View style={looks.card}>
          <Text style={looks.title}>计算结果</Text>
          <View style={looks.blocks}>
            {results.map(({name, title, unit}) => (
              <View key={name} style={looks.block}>
                <Text style={looks.name}>{title}</Text>
                <Text style={looks.value}>{written(result[name], unit)}</Text>
              </View>
            ))}
          </View>
        </View>
      </ScrollView>
    </Container>
  );
}

const pageLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_base, lineHeight: theme.line_height_base};
  return StyleSheet.create({
    page: {gap: theme.padding_lg},
    inputs: {paddingHorizontal: theme.padding_lg, backgroundColor: theme.color_bg_white},
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_sm,
      minHeight: 52,
      borderBottomWidth: theme.border_width_light,
      borderColor: theme.color_divider_line,
    },
    input: {flex: 1, minWidth: 0, textAlign: 'right'},
    unit: {...text, width: 16, textAlign: 'right', color: theme.color_text_placeholder},
    button: {marginHorizontal: theme.padding_lg},
    card: {
      gap: theme.padding_md,
      marginHorizontal: theme.padding_lg,
      padding: theme.padding_lg,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_white,
    },
    title: {...text, color: theme.color_text_title, fontWeight: theme.font_weight_medium},
    blocks: {flexDirection: 'row', flexWrap: 'wrap', gap: theme.padding_sm},
    block: {
      flexGrow: 1,
      flexBasis: '40%',
      padding: theme.padding_md,
      borderRadius: theme.border_radius_lg,
      backgroundColor: theme.color_bg_base,
    },
    name: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
    value: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: '700',
    },
  });
};
