import {PageLayout} from '@library/components/PageLayout';
import {ClockFace} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {StyleSheet} from 'react-native';
import {fonts, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {type DeptPath, readNode} from '../home/departments';
import {ScopePicker} from '../home/ScopePicker';
import {usePageReport} from '../usePageReport';
import {RefreshButton} from '../widgets/RefreshButton';

/** The scope of a page: at first the card's department or salesperson, from which the user can go down. */
export function usePageScope(dept: unknown) {
  const [roots] = useState<DeptPath>(() => {
    const node = readNode(dept);
    return node ? [node] : [];
  });
  const [path, setPath] = useState(roots);
  return {roots, path, setPath};
}

export type ScopePageProps = {
  page: {cardName: string; cardCode: string};
  scope: ReturnType<typeof usePageScope>;
  /** Stands beside the department. */
  filter?: ReactNode;
  /** Loads the figures again; without it there is no button for that. */
  onRefresh?: (() => void) | undefined;
  /** The time at which the figures were loaded. Stands beside the button that loads them again. */
  time?: Date | undefined;
  /** Stand below the filters. */
  buttons?: ReactNode;
  /** Whether the time spent on the page is reported, too. */
  reportsStay?: boolean | undefined;
  children: ReactNode;
};

/** The frame of a page that breaks a card's figures down. The user can choose a part of the card's department. */
export function ScopePage({
  page,
  scope,
  filter,
  onRefresh,
  time,
  buttons,
  reportsStay,
  children,
}: ScopePageProps) {
  const looks = useTheme(pageLooks);
  usePageReport(page.cardName, page.cardCode, reportsStay);
  const hasScope = scope.roots.length > 0;
  const hasFilters = hasScope || filter || onRefresh;
  return (
    <PageLayout title={page.cardName} style={looks.page} safeFooterStyle={looks.page}>
      {(hasFilters || buttons) && (
        <View style={looks.head}>
          {hasFilters && (
            <View style={looks.filters}>
              {hasScope && (
                <View style={looks.filter}>
                  <ScopePicker
                    roots={scope.roots}
                    value={scope.path}
                    onChosen={scope.setPath}
                    place={page}
                    iconName="down-filled"
                    textStyle={looks.scope}
                  />
                </View>
              )}
              {/* Fills the other half of the row, so that a department without a filter keeps its width. */}
              {(filter || (hasScope && !onRefresh)) && <View style={looks.filter}>{filter}</View>}
              {onRefresh && (
                <View style={looks.refresh}>
                  {time && <ClockFace time={time} />}
                  <RefreshButton onPress={onRefresh} />
                </View>
              )}
            </View>
          )}
          {buttons}
        </View>
      )}
      {children}
    </PageLayout>
  );
}

const pageLooks = (theme: Theme) => {
  const part = {flexDirection: 'row', justifyContent: 'center'} as const;
  return StyleSheet.create({
    page: {backgroundColor: theme.background},
    head: {padding: 13, gap: 12, backgroundColor: theme.white},
    filters: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 24},
    filter: {...part, flex: 3},
    refresh: {...part, flex: 2, gap: 8},
    scope: {...fonts.h7, fontWeight: theme.font_weight_medium, color: theme.color_brand_primary},
  });
};
