import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Divider, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {settings} from '../../settings';

const contacts = [
  ['业务一部：', settings.firstUnitContact],
  ['业务二部：', settings.secondUnitContact],
  ['业务三部：', settings.thirdUnitContact],
  ['业务四部：', settings.fourthUnitContact],
] as const;

/** How the brands' figures are made, and the contacts for questions. */
export function BrandHelp({onGuide}: {onGuide: () => void}) {
  const looks = useTheme(helpLooks);
  const row = (sign: ReactNode, text: string) => (
    <View style={looks.row}>
      <View style={looks.sign}>{sign}</View>
      <Text style={[looks.text, looks.fill]}>{text}</Text>
    </View>
  );
  return (
    <View style={looks.content}>
      <Text style={looks.heading}>解释说明：</Text>
      {row(<Text style={looks.label}>未维护店铺</Text>, '没有维护客户或账户的店铺信息')}
      {row(<Icon name="client-single" size={18} />, '部分头部客户通过账户维护的品牌或店铺关系')}
      <Text style={looks.text}>
        {'详情请见：'}
        <Text accessibilityRole="link" style={looks.link} onPress={onGuide}>
          功能介绍
        </Text>
      </Text>
      <Divider />
      <Text style={looks.text}>
        品牌数据是基于中台同学维护的客户-品牌-店铺关系展示的数据。若品牌消耗不准确、外部电商数据不准确请联系对应接口同学。
      </Text>
      {contacts.map(([unit, name]) => (
        <Text key={unit} style={looks.text}>
          {unit}
          {name}
        </Text>
      ))}
    </View>
  );
}

const helpLooks = (theme: Theme) =>
  StyleSheet.create({
    content: {gap: theme.padding_sm, paddingHorizontal: theme.padding_lg, paddingBottom: theme.padding_lg},
    heading: {
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      fontWeight: theme.font_weight_medium,
    },
    row: {flexDirection: 'row', alignItems: 'flex-start'},
    sign: {width: 73, alignItems: 'flex-start'},
    fill: {flex: 1},
    label: {
      paddingHorizontal: 4,
      borderRadius: 4,
      overflow: 'hidden',
      backgroundColor: theme.grey_2,
      color: theme.color_text_placeholder,
      fontSize: 11,
      lineHeight: 18,
    },
    text: {
      color: theme.color_text_content,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
    link: {color: theme.color_brand_primary},
  });
