import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import type {PageName} from '@library/core/navigation';
import type {Option} from '@library/shared/pickers';

type Common = {
  /** The choices of the list's filters. */
  readonly customerStatusList: readonly Option[];
  readonly customerTypeList: readonly Option[];
  /** The number of changes for which each page has to load again. */
  readonly refreshInfo: {readonly [Page in PageName<'crm'>]?: number};
};

const field = fieldsOf<Common>();

export const {actions: commonActions, reducer: commonReducer} = reducerMirror(
  ['receiveCustomerStatusList', 'receiveCustomerTypeList', 'updatePageRefreshInfo'],
  'COMMON',
  types => ({
    [types.receiveCustomerStatusList]: field('customerStatusList'),
    [types.receiveCustomerTypeList]: field('customerTypeList'),
    /** Counts a change for the pages that show it. Each loads again when the user sees it next. */
    [types.updatePageRefreshInfo]: (state, {payload: pages}: Action<readonly PageName<'crm'>[]>) => ({
      ...state,
      refreshInfo: {
        ...state.refreshInfo,
        ...Object.fromEntries(pages.map(page => [page, (state.refreshInfo[page] ?? 0) + 1])),
      },
    }),
  }),
  {customerStatusList: [], customerTypeList: [], refreshInfo: {}} as Common,
);
