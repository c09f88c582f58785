import {latest} from '@library/core/latest';
import {sharedWork} from '@library/core/sharedWork';
import {watch} from '@library/core/store';
import {onUserReset} from '@library/core/userReset';
import {BackendFailure, call, type Operation} from '@library/shared/http';
import {sameContent} from 'vantel/inner';
import type {CompanyFields, Scope} from '../api/operations';
import {store} from '.';
import type {CompanySelection} from './company';
import {isWithoutScope, mapContextStateToProps} from './context';
import {dataBoardActions, todayOf} from './dataBoard';
import {type DepartmentParams, scopeOf} from './departments';

type CostFields = Scope & CompanyFields;
/** The request's fields: the scope, or one company or group in it. */
export const costFieldsOf = (
  scope: DepartmentParams,
  {company_id, group_name}: CompanySelection,
): CostFields => ({...scopeOf(scope), company_id, group_name});

type CostLoad<Answer> = {
  operation: Operation<CostFields, Answer>;
  /** Called when other figures are asked for, but not when the same load again, which happens silently. */
  startLoading: () => void;
  /** Gets `undefined` after a failure, or if there is no scope. */
  show: (answer?: Answer) => void;
  /** Called when the same figures couldn't be loaded again: those that are shown stay, with the time of their load. */
  keep: (since: number) => void;
  onFailed?: () => void;
};

const running = new Set<Promise<void>>();

/** Loads all that is kept again, as the next tick would. Ends with the loads. */
export function renewCosts() {
  store.dispatch(dataBoardActions.updateRefreshTag());
  return Promise.all(running);
}

/** Keeps figures about the scope's consumption up to date: they load at each change and at each tick. */
export function keepCosts<Answer>({operation, startLoading, show, keep, onFailed}: CostLoad<Answer>) {
  const loads = latest();
  type Question = {fields: CostFields; today: string};
  let asked: Question | undefined;
  /** What is shown answers this question. */
  let answered: {question: Question; at: number} | undefined;
  function forget() {
    loads.cancel();
    asked = undefined;
    answered = undefined;
  }
  onUserReset(forget);

  async function load() {
    const isLatest = loads.start();
    const state = store.getState();
    const context = mapContextStateToProps(state);
    if (context.contextLoading) return;
    if (isWithoutScope(context)) {
      answered = undefined;
      return show();
    }

    const fields = costFieldsOf(context.contextVal, state.CompanySelector);
    const wanted = {fields, today: todayOf(state)};
    if (!sameContent(wanted, asked)) startLoading();
    asked = wanted;
    let isRefused = false;
    const answer = await call(operation, fields).catch(
      error => void (isRefused = error instanceof BackendFailure && error.isFinal),
    );
    if (!isLatest()) return;
    if (!answer && !isRefused && answered && sameContent(answered.question, wanted)) keep(answered.at);
    else {
      answered = answer ? {question: wanted, at: Date.now()} : undefined;
      show(answer || undefined);
    }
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
      () => {
        const own = load();
        running.add(own);
        void own.then(() => running.delete(own));
      },
    );
    return () => {
      leave();
      forget();
    };
  });
}
