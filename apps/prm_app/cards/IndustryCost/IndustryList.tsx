import {Pressable, StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import type {IndustryNames, IndustryPerformance, IndustryRow} from '../../api';
import {formatMoney} from '../../components/card/figures';
import {lightBox} from '../../components/card/lightBox';
import {MoneyText} from '../../components/card/MoneyText';
import {RatioText} from '../../components/card/RatioText';
import {colorAt} from '../../components/charts/colors';

export const idOf = ({firstIndustryId, secondIndustryId}: IndustryNames): number =>
  secondIndustryId || firstIndustryId || 0;

export const nameOf = ({firstIndustryName, secondIndustryName}: IndustryNames): string =>
  secondIndustryName || firstIndustryName || '-';

/** The sums come from the rows of the table. */
export type ListedIndustry = IndustryPerformance & Pick<IndustryRow, 'performanceCost' | 'performanceRatio'>;

export type IndustryListProps = {
  industries: readonly ListedIndustry[];
  /** The industry that is compared with other departments; without it none can be chosen. */
  chosen: ListedIndustry | undefined;
  onChosen: (industry: ListedIndustry) => void;
};

/** The sum of each industry, in the colours of the chart. */
export function IndustryList({industries, chosen, onChosen}: IndustryListProps) {
  const looks = useTheme(listLooks);
  return (
    <View style={looks.box}>
      <View style={looks.row}>
        <Text style={[looks.name, looks.faint]}>行业</Text>
        <Text style={[looks.figure, looks.faint]}>消耗</Text>
        <Text style={[looks.figure, looks.faint]}>环比</Text>
      </View>
      {industries.map((industry, at) => {
        const isChosen = industry === chosen;
        return (
          <Pressable
            key={idOf(industry)}
            accessibilityRole={chosen && 'radio'}
            aria-checked={chosen && isChosen}
            disabled={!chosen}
            style={[looks.row, isChosen && looks.chosen]}
            onPress={() => onChosen(industry)}
          >
            <View style={looks.name}>
              {!chosen && <View style={[looks.bar, {backgroundColor: colorAt(at)}]} />}
              <Text numberOfLines={1} style={[looks.text, isChosen && looks.chosenText]}>
                {nameOf(industry)}
              </Text>
            </View>
            <View style={looks.figure}>
              <MoneyText value={industry.performanceCost} />
            </View>
            <View style={looks.figure}>
              <RatioText value={industry.performanceRatio} />
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

/** The sum of the industry that is compared. */
export function IndustrySum({industry}: {industry: ListedIndustry}) {
  const looks = useTheme(listLooks);
  const {value, unit} = formatMoney(industry.performanceCost);
  return (
    <View style={[looks.box, looks.sum]}>
      <Text style={looks.text}>{nameOf(industry)}</Text>
      <Text style={looks.amount}>
        {value}
        <Text style={looks.text}>{unit}</Text>
      </Text>
      <View style={looks.ratio}>
        <Text style={looks.faint}>环比</Text>
        <RatioText value={industry.performanceRatio} />
      </View>
    </View>
  );
}

const listLooks = (theme: Theme) => {
  const small = fonts.h7;
  return StyleSheet.create({
    box: {
      marginBottom: 8,
      paddingVertical: 6,
      ...lightBox,
    },
    row: {flexDirection: 'row', alignItems: 'center', minHeight: 28, paddingHorizontal: 12},
    chosen: {backgroundColor: theme.primary_1},
    name: {width: '50%', flexDirection: 'row', alignItems: 'center', gap: 6},
    figure: {width: '25%', alignItems: 'flex-end', textAlign: 'right'},
    bar: {width: 10, height: 3, borderRadius: 1.5},
    text: {...small, color: theme.grey_11},
    chosenText: {color: theme.color_brand_primary},
    faint: {...small, color: theme.color_text_placeholder},
    sum: {flexDirection: 'row', alignItems: 'baseline', gap: 8, paddingHorizontal: 12},
    amount: {fontSize: 18, lineHeight: 26, fontWeight: 'bold', color: theme.grey_11},
    ratio: {flexDirection: 'row', gap: 4, marginLeft: 'auto'},
  });
};
