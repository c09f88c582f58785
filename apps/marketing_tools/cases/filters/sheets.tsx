import {useRequest} from '@library/shared/data';
import {call, failureText, listOf} from '@library/shared/http';
import {OptionRow, TwoLevelList} from '@library/shared/pickers';
import {LoadState} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {useSelector} from 'react-redux';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {API, type IndustryNode} from '../../api';
import type {ToolkitState} from '../../store';
import {initFilterSheet} from '../../store/filters';
import {CaseFilterPanel} from './CaseFilterPanel';
import {type CaseFilterConfig, initialFilterConfig, type Region} from './config';
import {ALL, sortOrders} from './options';

export type SheetProps = {
  config: CaseFilterConfig;
  /** Changes the configuration by the new choice. */
  onChosen: (change: Partial<CaseFilterConfig>) => void;
  onClose: () => void;
};

const holds = ({children}: Region, value: string | undefined) =>
  !!children?.some(child => child.value === value);

/** Chooses a city: the provinces stand on the left, the cities of the open one on the right. */
export function CaseRegionSelect({config: {city}, onChosen}: SheetProps) {
  const looks = useTheme(sheetLooks);
  const regions = useSelector((state: ToolkitState) => state.cantleCaseManage.regions);
  const [chosen] = city.value;
  const [pressed, open] = useState<string>();
  const opened = pressed ?? regions.find(region => holds(region, chosen))?.value;
  const {state} = useRequest({
    request: initFilterSheet,
    defaultData: [],
    trigger: [],
    skip: regions.length > 0,
  });
  const cities = regions.find(({value}) => value === opened)?.children ?? [];

  const choose = ({label, value}: Region) => {
    const values = value.includes('全部') ? cities.map(one => one.value) : [value];
    onChosen({city: {name: label, value: values}});
  };
  return (
    <LoadState {...(regions.length === 0 && state)}>
      <View style={looks.columns}>
        <ScrollView style={looks.provinces}>
          {regions.map(region => (
            <Pressable
              key={region.value}
              accessibilityRole="button"
              style={[looks.cell, region.value === opened && looks.opened]}
              onPress={() => open(region.value)}
            >
              <Text numberOfLines={1} style={[looks.text, holds(region, chosen) && looks.chosen]}>
                {region.label}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
        <ScrollView style={looks.cities}>
          {cities.map(one => (
            <Pressable
              key={one.value}
              accessibilityRole="radio"
              aria-checked={one.value === chosen}
              style={looks.cell}
              onPress={() => choose(one)}
            >
              <Text numberOfLines={1} style={[looks.text, one.value === chosen && looks.chosen]}>
                {one.label}
              </Text>
              {one.value === chosen && <Icon name="check" size={20} color={looks.chosen.color} />}
            </Pressable>
          ))}
        </ScrollView>
      </View>
    </LoadState>
  );
}

type Trade = {id: number | string; name: string; children: readonly Trade[]};
const tradeOf = ({label, value, children}: IndustryNode): Trade => ({
  id: value,
  name: label,
  children: listOf<IndustryNode>(children).map(tradeOf),
});

const everyTrade = initialFilterConfig.biz;

export function CaseIndustrySelect({config: {biz}, onChosen}: SheetProps) {
  const {data, error, state} = useRequest<readonly Trade[]>({
    request: async () => listOf<IndustryNode>(await call(API.getAdIndustryTree)).map(tradeOf),
    defaultData: [],
    trigger: [],
  });
  return (
    <LoadState {...state} failedText={failureText(error)}>
      <OptionRow
        label={everyTrade.name}
        textStyle={styles.trade}
        style={styles.row}
        isChosen={biz.value === everyTrade.value}
        onPress={() => onChosen({biz: everyTrade})}
      />
      <TwoLevelList
        groups={data}
        value={biz.value}
        onChosen={(_group, {id, name}) => onChosen({biz: {name, value: id}})}
      />
    </LoadState>
  );
}

export const CaseSortOptions = ({config: {sort}, onChosen}: SheetProps) => (
  <>
    {sortOrders.map(({label, subLabel, value}) => (
      <OptionRow
        key={value}
        label={label + subLabel}
        textStyle={styles.text}
        style={styles.row}
        isChosen={value === sort.value}
        onPress={() => onChosen({sort: {name: label, value}})}
      />
    ))}
  </>
);

/** The filters without a header, for pages that have no drawer for them. */
export const CaseMoreFilters = ({config: {filter}, onChosen, onClose}: SheetProps) => (
  <CaseFilterPanel
    filter={filter}
    reset={draft => ({
      ...draft,
      caseType: [ALL],
      caseStyle: [ALL],
      precision: initialFilterConfig.filter.precision,
    })}
    onClose={onClose}
    onConfirm={chosen => onChosen({filter: chosen})}
  />
);

/** Set in this way because a scroll view always grows, whatever its `flex` says. */
const column = {flexShrink: 1, flexBasis: 0};

const styles = StyleSheet.create({
  row: {minHeight: 48},
  text: fonts.h5,
  trade: {fontSize: 15},
});

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    columns: {flex: 1, flexDirection: 'row'},
    provinces: {...column, flexGrow: 2, borderRightWidth: 1, borderColor: theme.color_divider_line},
    cities: {...column, flexGrow: 3},
    cell: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingLeft: 16,
      paddingRight: 8,
      paddingVertical: 13,
    },
    opened: {backgroundColor: theme.color_bg_base},
    text: {...fonts.h5, color: theme.color_text_title},
    chosen: {color: theme.color_brand_primary},
  });
