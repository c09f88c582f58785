import {userInstance} from '@library/common/session';
import {useRequest} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {API, type BusinessCard} from '../../api';
import {loadOwnCard} from '../../card/loadOwnCard';
import {cardPicture} from '../../card/model';
import type {ProposalAdviser, ProposalCodes} from '../../proposal/model';

const adviserOf = (card: BusinessCard) => ({
  employeeName: card.employeeName,
  position: card.position,
  company: card.company,
  email: card.email,
  peopleAvatar: cardPicture(card) || userInstance.getUserAvatar(),
});

const blank = {
  adviser: {peopleAvatar: ''} as ProposalAdviser,
  pictures: [] as readonly string[],
  questions: [] as readonly string[],
};

/** The pictures and questions for an industry and a purpose, and the employee who sends the proposal. */
export function useProposal(codes: ProposalCodes) {
  return useRequest({
    request: async () => {
      const [card, pictures, questions] = await Promise.all([
        loadOwnCard(),
        call(API.requestProposalImage, codes),
        call(API.requestProposalQuestion, {industryId: codes.industry1}),
      ]);
      return {
        adviser: adviserOf(card),
        pictures: listOf<{img?: string}>(pictures).flatMap(({img}) => img || []),
        questions: listOf<{name?: string}>(questions).flatMap(({name}) => name || []),
      };
    },
    defaultData: blank,
    trigger: [],
  });
}
