import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View} from 'react-native';
import {Text} from '../basics/Text';
import {TextNode} from '../core/children';
import type {Theme} from '../theme/tokens';
import type {Kit} from '../core/kit';

export type StatisticProps = {
  className?: string;
  arrange?: 'vertical' | 'horizontal';
  title?: ReactNode;
  prefix?: ReactNode;
  suffix?: ReactNode;
  value?: number | string;
  /** Gives the text for the value. */
  formatter?: (value: number | string | undefined) => ReactNode;
  /** How many decimals a number shows. */
  precision?: number;
  valueStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

function figureOf({value, formatter, precision}: StatisticProps): ReactNode {
  if (formatter) return formatter(value);
  const isNumber = value !== '' && Number.isFinite(Number(value ?? Number.NaN));
  return precision !== undefined && isNumber ? Number(value).toFixed(precision) : value;
}

/** One figure with its title. */
export const makeStatistic = ({useTheme, classOf}: Kit) =>
  function Statistic(props: StatisticProps) {
    const {arrange = 'vertical', title, prefix, suffix, valueStyle, titleStyle, className} = props;
    const looks = useTheme(statisticLooks);
    const besideOf = (side: string) => [
      classOf(`statistic-value-${side}`),
      classOf(`statistic-value-${side}-text`),
      looks.beside,
    ];
    return (
      <View style={[classOf('statistic', className), looks[arrange]]}>
        <TextNode
          style={[classOf('statistic-title'), classOf('statistic-title-text'), looks.title, titleStyle]}
        >
          {title}
        </TextNode>
        <View style={[classOf('statistic-value'), looks.row]}>
          <TextNode style={besideOf('prefix')}>{prefix}</TextNode>
          <Text style={[looks.figure, valueStyle]}>{figureOf(props)}</Text>
          <TextNode style={besideOf('suffix')}>{suffix}</TextNode>
        </View>
      </View>
    );
  };

const statisticLooks = (theme: Theme) =>
  StyleSheet.create({
    vertical: {gap: theme.padding_xxs},
    horizontal: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm},
    title: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
    row: {flexDirection: 'row', alignItems: 'baseline', gap: 2},
    figure: {
      color: theme.color_text_title,
      fontSize: theme.font_size_h1,
      lineHeight: theme.line_height_h1,
      fontWeight: theme.font_weight_medium,
    },
    beside: {color: theme.color_text_content, fontSize: theme.font_size_tip},
  });
