import appEventBus from '@library/core/eventBus';
import type {Id} from '@library/core/id';
import {call} from '@library/shared/http';
import {useEffect, useEffectEvent} from 'react';
import type {OperateAction} from '../api/records';
import {strategyApi} from '../api/strategies';

/** Tells open lists of an action on a strategy. */
export const OPERATE_ACTION_EVENT_NAME = 'strategy_app_user_operate_action_event_name';
export type StrategyOperateEvent = {
  /** Missing if the user has emptied his whole collection. */
  strategyId?: Id;
  actionType: OperateAction;
};

export function useOperateEvents(onAction: (event: StrategyOperateEvent) => void) {
  const hear = useEffectEvent(onAction);
  useEffect(() => {
    const listening = appEventBus.addEventListener(OPERATE_ACTION_EVENT_NAME, (event: StrategyOperateEvent) =>
      hear(event),
    );
    return () => listening.remove();
  }, []);
}

export const tellOperated = (event: StrategyOperateEvent) =>
  appEventBus.emit(OPERATE_ACTION_EVENT_NAME, event);

/** Records an action on a strategy, and then tells open lists. */
export async function operate(event: Required<StrategyOperateEvent>) {
  await call(strategyApi.recordUserAction, event);
  tellOperated(event);
}
