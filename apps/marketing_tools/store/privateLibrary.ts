import type {Id} from '@library/core/id';
import {type Action, fieldsOf, reducerMirror} from '@library/core/store';
import type {ToolkitClue, ToolkitOpportunity} from '../customers/types';

export type PrivateLibrary = {
  /** The lists as they were last shown. */
  readonly clueList: readonly ToolkitClue[];
  readonly opportunityList: readonly ToolkitOpportunity[];
};

const initial: PrivateLibrary = {
  clueList: [],
  opportunityList: [],
};

const field = fieldsOf<PrivateLibrary>();

/** The fields of an opportunity's row that change with the customer data of its clue. */
const rowOf = (clue: ToolkitClue) => ({
  phone: clue.phone,
  companyName: clue.companyName,
  industryName: [clue.firstIndustryName, clue.secondIndustryName].filter(Boolean).join('|'),
  region: [clue.provinceName, clue.cityName].filter(Boolean).join('-'),
});

export const {actions: PrivateLibraryActions, reducer: privateLibrary} = reducerMirror(
  ['receiveClueList', 'receiveOpportunityList', 'updateOpportunity'],
  'PrivateLibrary',
  types => ({
    [types.receiveClueList]: field('clueList'),
    [types.receiveOpportunityList]: field('opportunityList'),
    [types.updateOpportunity]: (
      state: PrivateLibrary,
      {payload: {opportunityId, clue}}: Action<{opportunityId: Id; clue: ToolkitClue}>,
    ) => ({
      ...state,
      opportunityList: state.opportunityList.map(row =>
        row.opportunityId === opportunityId ? {...row, ...rowOf(clue)} : row,
      ),
    }),
  }),
  initial,
);
