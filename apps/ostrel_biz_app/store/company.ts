import {type Action, reducerMirror} from '@library/core/store';

/** Restricts the cards to a company or a business group. */
export type CompanySelection = {
  readonly company_id?: number | string;
  readonly company_name?: string;
  readonly group_name?: string;
};

export const SearchEnumType = {group: 2, customer: 3} as const;
export const COMPANY_SEARCH_DATA_TYPE = [
  {label: '业务集团', value: SearchEnumType.group},
  {label: '公司', value: SearchEnumType.customer},
] as const;

const everyone: CompanySelection = {};

export const {actions: companyActions, reducer: companyReducer} = reducerMirror(
  ['updateCompanyId', 'updateGroupName', 'resetCompanySelector'],
  'OSTREL_COMPANY_SELECTOR',
  types => ({
    [types.updateCompanyId]: (
      _state,
      {payload: {company_id, company_name}}: Action<{company_id: number | string; company_name: string}>,
    ) => ({company_id, company_name}),
    [types.updateGroupName]: (_state, {payload}: Action<string>) => ({group_name: payload}),
    [types.resetCompanySelector]: () => everyone,
  }),
  everyone,
);
