import {Container} from '@library/components';
import appEventBus from '@library/core/eventBus';
import {OstrelEmbedManager, PageRouteEnum} from '@library/core/microAppSurface';
import type {SearchTabProps} from '@library/shared/search';
import {useState} from 'react';
import {Text} from 'vantel';
import {createNavigator} from '../untyped';

createNavigator('strategy_app', {StrategyDetail: () => <Container title="策略详情" />});

/** Loads once, for the keyword that it is made with. */
function Strategies({keyword}: SearchTabProps) {
  const [name] = useState(`${keyword}的策略`);
  const open = () =>
    appEventBus.appNavigate({appKey: 'strategy_app', routeName: 'StrategyDetail', params: {strategyId: 1}});
  return <Text onPress={open}>{name}</Text>;
}

OstrelEmbedManager.registerComponent(PageRouteEnum.OstrelSearch, {
  appAuthCode: 'strategy_app',
  componentCode: 'STRATEGY_APP_STRATEGY_LIST',
  component: Strategies,
});
