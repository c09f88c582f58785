import {useOpenSheet} from '@library/core/navigation';
import {type ComponentType, type ReactNode, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Drawer, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {CaseFilterConfig} from './config';
import {ALL} from './options';
import {reportFilters} from './reportFilters';
import {
  CaseIndustrySelect,
  CaseMoreFilters,
  CaseRegionSelect,
  CaseSortOptions,
  type SheetProps,
} from './sheets';

type FilterType = 'REGION' | 'BIZ' | 'SORT' | 'FILTER';

type Header = {
  type: FilterType;
  /** Reads the name of the choice, and whether it differs from the default. */
  read: (config: CaseFilterConfig) => readonly [name: string, isChanged: boolean];
  Sheet: ComponentType<SheetProps>;
  height?: number;
};

const SHEET_HEIGHT = 387;

const hasOthers = ({filter}: CaseFilterConfig) =>
  [filter.caseType, filter.caseStyle, filter.adLandingType, filter.externalAction].some(
    ([first]) => first !== ALL,
  );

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
  {type: 'FILTER', read: config => ['更多', hasOthers(config)], Sheet: CaseMoreFilters},
];

export type CaseFilterBoardProps = {
  config: CaseFilterConfig;
  updateConfig: (config: CaseFilterConfig) => void;
  /** Opens the page's own drawer with the filters behind "更多", which then have no sheet. */
  onMore?: () => void;
  /** The list, over which the sheets open. */
  children: ReactNode;
};

/** The filters above a list of cases: a row of headers, each of which opens a sheet. */
export function CaseFilterBoard({config, updateConfig, onMore, children}: CaseFilterBoardProps) {
  const looks = useTheme(boardLooks);
  // The last sheet stays mounted while it closes.
  const [{isOpen, type: last}, show] = useState<{isOpen: boolean; type?: FilterType}>({isOpen: false});
  const close = () => show({isOpen: false, type: last});
  useOpenSheet(isOpen, close);
  const opened = isOpen ? last : undefined;
  const press = (type: FilterType) => {
    if (type !== 'FILTER' || !onMore) return show({isOpen: type !== opened, type});
    close();
    onMore();
  };
  const header = headers.find(({type}) => type === last);

  return (
    <View style={looks.frame}>
      <View style={looks.row}>
        {headers.map(({type, read}) => {
          const [name, isChanged] = read(config);
          const isOwn = type === opened;
          return (
            <Pressable
              key={type}
              accessibilityRole="button"
              aria-expanded={isOwn}
              style={looks.header}
              onPress={() => press(type)}
            >
              <Text numberOfLines={1} style={[looks.name, (isOwn || isChanged) && looks.marked]}>
                {name}
              </Text>
              {type !== 'FILTER' && (
                <Icon
                  name={isOwn ? 'up-filled' : 'down-filled'}
                  size={10}
                  color={isOwn ? looks.marked.color : '#111111'}
                />
              )}
            </Pressable>
          );
        })}
      </View>
      <View style={looks.content}>
        {children}
        <Drawer
          aria-label="筛选"
          visible={isOpen}
          drawerPosition="top"
          drawerHeight={header?.height}
          maskOpacity={0.4}
          animationDuration={200}
          style={looks.sheet}
          onMaskPress={close}
        >
          {header && (
            <header.Sheet
              key={header.type}
              config={config}
              onClose={close}
              onChosen={change => {
                reportFilters(change, config);
                updateConfig({...config, ...change});
                close();
              }}
            />
          )}
        </Drawer>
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
    name: {flexShrink: 1, fontSize: 14, color: '#757779'},
    marked: {color: theme.color_brand_primary},
    content: {flex: 1},
    sheet: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
  });
