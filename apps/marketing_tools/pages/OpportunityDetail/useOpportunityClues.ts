import type {Id} from '@library/core/id';
import {type Requested, useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {API} from '../../api';
import type {ToolkitClue} from '../../customers/types';
import {useChangesOf} from '../../store/changes';

export type OpportunityClues = {
  /** The clues, the default one first. */
  contactsList: readonly ToolkitClue[];
  /** The full data of the default clue. */
  clueDetailObj?: ToolkitClue | undefined;
};

/** The clues of an opportunity. If there is no newer answer, or an empty one, the former ones stay. */
export const useOpportunityClues = (opportunityId: Id, skip: boolean): Requested<OpportunityClues> =>
  useRequest<OpportunityClues>({
    async request(signal) {
      const clues = listOf<ToolkitClue>(await call(API.getOpportunityClues, {opportunityId}, {signal}));
      const main = clues.find(({isDefault}) => isDefault);
      if (!main) return clues.length > 0 ? {contactsList: clues} : undefined;
      const clueDetailObj = await call(API.getClueDetail, {clueId: main.clueId}, {signal});
      return {contactsList: [main, ...clues.filter(clue => clue !== main)], clueDetailObj};
    },
    defaultData: {contactsList: []},
    trigger: [opportunityId],
    refresh: useChangesOf('clues'),
    skip,
    keepData: true,
  });

/** Whether a clue has become the default one although the answer was lost. */
export async function isDefaultNow(opportunityId: Id, clueId: Id): Promise<boolean> {
  const clues = listOf<ToolkitClue>(await call(API.getOpportunityClues, {opportunityId}));
  return clues.some(clue => clue.clueId === clueId && clue.isDefault);
}
