/*
 * Keeps the visible and the hidden columns of each ranking and changes them through one reducer.
 * An update names its ranking by mode; the reducer finds the entry in `indicatorEntries` and has
 * `changed` work out new lists. A reset puts back what `getIndicatorKey` gives for the mode, which
 * is also the initial state. Lists and state are copied, never changed in place.
 */
import {type Action, reducerMirror} from '@library/core/store';
import {getIndicatorKey, type Indicators} from '../ranking/columns';
import type {RankingMode} from '../ranking/modes';

/** The storage keys for the columns of each ranking. */
export const indicatorEntries = {
  department: 'teamDepIndicator',
  sales: 'teamSalesIndicator',
  company: 'cusCompanyIndicator',
  customer: 'customerIndicator',
} as const satisfies Record<RankingMode, string>;

/** The columns of each ranking, kept until the app ends. */
export type CustomizeListState = Readonly<Record<(typeof indicatorEntries)[RankingMode], Indicators>>;

export type IndicatorChange = {
  type: RankingMode;
  status: 'sort' | 'add' | 'remove';
  /** A position among the hidden columns for "add", among the visible ones for "remove". */
  index?: number;
  /** All visible columns in their new order, for "sort". */
  list?: readonly string[];
};

/**
 * Moves one column from a list to the end of the other. With visible [a, b], hidden [c, d] and
 * "add" at index 1, `rest` is [c] and `grown` is [a, b, d].
 */
function changed({visible, hide}: Indicators, {status, index = 0, list = []}: IndicatorChange): Indicators {
  // The given order replaces the visible columns as it is, so a sort has to carry all of them:
  // without a list none stay visible.
  if (status === 'sort') return {visible: list, hide};
  const isAdded = status === 'add';
  const [from, to] = isAdded ? [hide, visible] : [visible, hide];
  const rest = from.toSpliced(index, 1);
  // A slice, not `from[index]`: past the end it is empty, so nothing moves and no undefined column
  // gets in.
  const grown = [...to, ...from.slice(index, index + 1)];
  return isAdded ? {visible: grown, hide: rest} : {visible: rest, hide: grown};
}

const reset = (mode: RankingMode) => (state: CustomizeListState) => ({
  ...state,
  [indicatorEntries[mode]]: getIndicatorKey(mode),
});

export const {actions: customizeListActions, reducer: customizeListReducer} = reducerMirror(
  [
    'updateVisibleIndicators',
    'resetCustomerIndicator',
    'resetCusCompanyIndicator',
    'resetTeamDepIndicator',
    'resetTeamSalesIndicator',
  ],
  'CUSTOMIZE_LIST_PAGE',
  types => ({
    [types.updateVisibleIndicators]: (state, {payload}: Action<IndicatorChange>) => {
      const entry = indicatorEntries[payload.type];
      return {...state, [entry]: changed(state[entry], payload)};
    },
    [types.resetCustomerIndicator]: reset('customer'),
    [types.resetCusCompanyIndicator]: reset('company'),
    [types.resetTeamDepIndicator]: reset('department'),
    [types.resetTeamSalesIndicator]: reset('sales'),
  }),
  {
    teamDepIndicator: getIndicatorKey('department'),
    teamSalesIndicator: getIndicatorKey('sales'),
    cusCompanyIndicator: getIndicatorKey('company'),
    customerIndicator: getIndicatorKey('customer'),
  } as CustomizeListState,
);

/**
 * Lets a caller pick the reset by mode. A mode without one fails to compile.
 */
export const resetIndicators = {
  customer: customizeListActions.resetCustomerIndicator,
  company: customizeListActions.resetCusCompanyIndicator,
  department: customizeListActions.resetTeamDepIndicator,
  sales: customizeListActions.resetTeamSalesIndicator,
} satisfies Record<RankingMode, unknown>;
