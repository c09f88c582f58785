import {latest} from '@library/core/latest';
import {sharedWork} from '@library/core/sharedWork';
import {watch} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {call, type Operation} from '@library/shared/http';
import {sameContent} from 'vantel/inner';
import type {CompanyFields, Scope} from '../api/operations';
import {store} from '.';
import type {CompanySelection} from './company';
import {isWithoutScope, mapContextStateToProps} from './context';
import {todayOf} from './dataBoard';
import {type DepartmentParams, scopeOf} from './departments';

type CostFields = Scope & CompanyFields;
/** Whose consumption: that of the scope, or of one company or group in it. */
export const costFieldsOf = (
  scope: DepartmentParams,
  {company_id, group_name}: CompanySelection,
): CostFields => ({...scopeOf(scope), company_id, group_name});

type CostLoad<Answer> = {
  operation: Operation<CostFields, Answer>;
  /** Not for what is loaded once more: that changes without a loading state. */
  startLoading: () => void;
  /** Without an answer when there is none, or nobody to ask for. */
  show: (answer?: Answer) => void;
  onFailed?: () => void;
};

/** Something about the consumption of whoever is chosen: loaded at each change and each tick. */
export function keepCosts<Answer>({operation, startLoading, show, onFailed}: CostLoad<Answer>) {
  const loads = latest();
  let asked: {fields: CostFields; today: string} | undefined;
  function forget() {
    loads.cancel();
    asked = undefined;
  }
  onUserReset(forget);

  async function load() {
    const isLatest = loads.start();
    const state = store.getState();
    const context = mapContextStateToProps(state);
    if (context.contextLoading) return;
    if (isWithoutScope(context)) return show();

    const fields = costFieldsOf(context.contextVal, state.CompanySelector);
    const wanted = {fields, today: todayOf(state)};
    if (!sameContent(wanted, asked)) startLoading();
    asked = wanted;
    const answer = await call(operation, fields).catch(() => undefined);
    if (!isLatest()) return;
    show(answer);
    if (!answer) onFailed?.();
  }

  return sharedWork(() => {
    const leave = watch(
      store,
      ({CommonContext, CompanySelector, DataBoard}) => [
        CommonContext.contextVal,
        CommonContext.contextLoading,
        CompanySelector,
        DataBoard.refreshTag.consumeBoard,
      ],
      () => void load(),
    );
    return () => {
      leave();
      forget();
    };
  });
}
