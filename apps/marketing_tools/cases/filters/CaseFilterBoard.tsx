import {useOpenSheet} from '@library/shared/ui';
import {type ComponentType, type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {caseEvents} from '../../analytics/caseEvents';
import type {CaseFilterConfig} from './config';
import {ALL} from './options';
import {CaseIndustrySelect, CaseRegionSelect, CaseSortOptions, type SheetProps} from './sheets';

type FilterType = 'REGION' | 'BIZ' | 'SORT';

type Header = {
  type: FilterType;
  /** Of the choice, and whether it differs from the first one. */
  read: (config: CaseFilterConfig) => readonly [name: string, isChanged: boolean];
  Sheet: ComponentType<SheetProps>;
  height?: number;
};

const SHEET_HEIGHT = 387;

const headers: readonly Header[] = [
  {
    type: 'REGION',
    read: ({city}) => [city.name, city.name !== '全国'],
    Sheet: CaseRegionSelect,
    height: SHEET_HEIGHT,
  },
  {
    type: 'BIZ',
    read: ({biz}) => [biz.value === 'all' ? '全部行业' : biz.name, biz.value !== 'all'],
    Sheet: CaseIndustrySelect,
    height: SHEET_HEIGHT,
  },
  {type: 'SORT', read: ({sort}) => [sort.name, sort.value !== 0], Sheet: CaseSortOptions},
];

const hasMore = ({filter}: CaseFilterConfig) =>
  [filter.caseType, filter.caseStyle, filter.adLandingType, filter.externalAction].some(
    ([first]) => first !== ALL,
  );

function report({city, sort}: Partial<CaseFilterConfig>) {
  if (city) caseEvents.collectCitySelect(city.value);
  if (sort) caseEvents.collectChangeCaseHubListOrder(sort.name);
}

export type CaseFilterBoardProps = {
  config: CaseFilterConfig;
  updateConfig: (config: CaseFilterConfig) => void;
  /** Opens the panel with all other filters. */
  onMore: () => void;
  /** The list, over which a sheet opens. */
  children: ReactNode;
};

/** The filters above a list of cases: a row of headers, each with its sheet below. */
export function CaseFilterBoard({config, updateConfig, onMore, children}: CaseFilterBoardProps) {
  const looks = useTheme(boardLooks);
  const [opened, open] = useState<FilterType>();
  const close = () => open(undefined);
  useOpenSheet(!!opened, close);
  const header = headers.find(({type}) => type === opened);

  return (
    <View style={looks.frame}>
      <View style={looks.row}>
        {headers.map(({type, read}) => {
          const [name, isChanged] = read(config);
          const isOpen = type === opened;
          return (
            <Pressable
              key={type}
              accessibilityRole="button"
              aria-expanded={isOpen}
              style={looks.header}
              onPress={() => open(isOpen ? undefined : type)}
            >
              <Text numberOfLines={1} style={[looks.name, (isOpen || isChanged) && looks.marked]}>
                {name}
              </Text>
              <Icon name={isOpen ? 'up-filled' : 'down-filled'} size={10} />
            </Pressable>
          );
        })}
        <Pressable
          accessibilityRole="button"
          style={looks.header}
          onPress={() => {
            close();
            onMore();
          }}
        >
          <Text style={[looks.name, hasMore(config) && looks.marked]}>更多</Text>
        </Pressable>
      </View>
      <View style={looks.content}>
        {children}
        {header && (
          <>
            <Pressable accessibilityLabel="收起筛选" style={looks.mask} onPress={close} />
            <View style={[looks.sheet, {height: header.height}]}>
              <header.Sheet
                config={config}
                onChosen={change => {
                  report(change);
                  updateConfig({...config, ...change});
                  close();
                }}
              />
            </View>
          </>
        )}
      </View>
    </View>
  );
}

const boardLooks = (theme: Theme) =>
  StyleSheet.create({
    frame: {flex: 1},
    row: {flexDirection: 'row', paddingVertical: 13, backgroundColor: theme.color_bg_white},
    header: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 4,
      paddingHorizontal: 5,
    },
    name: {flexShrink: 1, fontSize: 14, color: theme.color_text_placeholder},
    marked: {color: theme.color_brand_primary},
    content: {flex: 1},
    mask: {...StyleSheet.absoluteFillObject, backgroundColor: 'rgba(0, 0, 0, 0.4)'},
    sheet: {
      position: 'absolute',
      left: 0,
      right: 0,
      top: 0,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
  });
