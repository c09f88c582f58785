import {PageLayout} from '@library/components/PageLayout';
import {type ReactNode, useState} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';
import {type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {type DeptPath, readNode} from '../home/departments';
import {ScopePicker} from '../home/ScopePicker';
import {usePageReport} from '../usePageReport';

/** Whose figures a page shows: it begins with its card's department or salesperson, and leads down from there. */
export function usePageScope(dept: unknown) {
  const [roots] = useState<DeptPath>(() => {
    const node = readNode(dept);
    return node ? [node] : [];
  });
  const [path, setPath] = useState(roots);
  return {roots, path, setPath};
}

const PADDING = 12;

/** How much room a page has for its content. */
export const useContentWidth = () => useWindowDimensions().width - 2 * PADDING;

export type ScopePageProps = {
  page: {cardName: string; cardCode: string};
  scope: ReturnType<typeof usePageScope>;
  /** Beside the department. */
  filter?: ReactNode;
  /** In the header. */
  right?: ReactNode;
  /** For how long it is seen, too. */
  reportsStay?: boolean | undefined;
  children: ReactNode;
};

/** A page that breaks a card's figures down, for a part of the card's department if the user wants. */
export function ScopePage({page, scope, filter, right, reportsStay, children}: ScopePageProps) {
  const looks = useTheme(pageLooks);
  usePageReport(page.cardName, page.cardCode, reportsStay);
  return (
    <PageLayout title={page.cardName} right={right}>
      <View style={looks.page}>
        {(scope.roots.length > 0 || filter) && (
          <View style={looks.filters}>
            {scope.roots.length > 0 && (
              <View style={looks.scopePlace}>
                <ScopePicker
                  roots={scope.roots}
                  value={scope.path}
                  onChosen={scope.setPath}
                  place={page}
                  iconColor={looks.scope.color}
                  textStyle={looks.scope}
                />
              </View>
            )}
            {filter}
          </View>
        )}
        {children}
      </View>
    </PageLayout>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, padding: PADDING, gap: 12, backgroundColor: theme.white},
    filters: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      minHeight: 24,
    },
    scopePlace: {flexShrink: 1},
    scope: {fontSize: 12, fontWeight: theme.font_weight_medium, color: theme.color_brand_primary},
  });
