import type {Id} from '@library/core/id';
import {fetchShareToken, useShareToken} from '@library/shared/share';
import {cardApi} from '../../api';

const askForLink = (employeeId: Id) => () =>
  cardApi.getShareUrl({targetId: employeeId, shareType: 'BIZ_CARD_SHARE'});

/** The token by which links to the card tell who shared them. */
export const fetchCardToken = (employeeId: Id) => fetchShareToken(askForLink(employeeId));

/** Gives the same token, which is asked for as soon as the page opens. */
export const useCardToken = (employeeId: Id, options?: {isOptional?: boolean}) =>
  useShareToken(askForLink(employeeId), options);
