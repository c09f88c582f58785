import {Container, type ContainerProps} from '@library/components';
import {useDeepEffect} from '@library/shared/data';
import {Loading} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {Placeholder, View} from '@norrvik-tesk/vantel';
import {collectPv} from '../events';
import {useApp} from './startUp';

export type StrategyPageContainerProps = ContainerProps & {
  routeName: string;
  loading?: boolean;
  hasEmpty?: boolean;
  emptyDescription?: string;
  noAuth?: boolean;
  noAuthDescription?: string;
  pvExtInfo?: Readonly<Record<string, unknown>>;
  children: ReactNode;
};

/** The frame of the library's pages. Shows a page once `startUp.ts` has loaded, and only to users with an industry. */
export function StrategyPageContainer({
  loading = false,
  hasEmpty = false,
  emptyDescription = '暂无数据',
  noAuth = false,
  noAuthDescription = '暂无权限, 请联系管理员~',
  pvExtInfo,
  children,
  ...container
}: StrategyPageContainerProps) {
  const app = useApp();
  const {routeName} = container;
  useDeepEffect(() => collectPv({pageName: routeName, extInfo: pvExtInfo}), [routeName, pvExtInfo]);

  const notice = () => {
    if (app.isLoading || loading) return <Loading style={styles.centre} />;
    if (app.hasFailed) return <Placeholder title="加载失败" buttonText="刷新" onPress={app.reload} />;
    if (hasEmpty) return <Placeholder title="" description={emptyDescription} />;
    if (noAuth || app.industryTree.length === 0)
      return <Placeholder type="noAuth" title="" description={noAuthDescription} />;
    return undefined;
  };
  const shown = notice();
  return (
    // While a notice stands in its place, a page can't draw its own way back.
    <Container useBackHeader={shown ? true : undefined} {...container}>
      <View style={styles.body}>{shown ?? children}</View>
    </Container>
  );
}

const styles = StyleSheet.create({body: {flex: 1}, centre: {flex: 1}});
