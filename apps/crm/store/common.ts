import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import type {PageName} from '@library/core/navigation';
import type {Option} from '@library/shared/pickers';

/** What several pages share. */
type Common = {
  /** What the list's filters offer. */
  readonly customerStatusList: readonly Option[];
  readonly customerTypeList: readonly Option[];
  /** How often each page was asked to load anew. */
  readonly refreshInfo: {readonly [Page in PageName<'crm'>]?: number};
};

const field = fieldsOf<Common>();

export const {actions: commonActions, reducer: commonReducer} = reducerMirror(
  ['receiveCustomerStatusList', 'receiveCustomerTypeList', 'updatePageRefreshInfo'],
  'COMMON',
  types => ({
    [types.receiveCustomerStatusList]: field('customerStatusList'),
    [types.receiveCustomerTypeList]: field('customerTypeList'),
    /** Whoever changes a customer names the pages that show him: each loads when the user sees it again. */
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
