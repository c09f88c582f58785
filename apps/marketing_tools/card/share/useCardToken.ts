import type {Id} from '@library/core/id';
import {useShareToken} from '@library/shared/share';
import {cardApi} from '../../api';

/** Gives the token by which links to the card tell who shared them. */
export const useCardToken = (employeeId: Id) =>
  useShareToken(() => cardApi.getShareUrl({targetId: employeeId, shareType: 'BIZ_CARD_SHARE'}));
