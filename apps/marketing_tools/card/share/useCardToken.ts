import type {Id} from '@library/core/id';
import {useShareToken} from '@library/shared/share';
import {cardApi} from '../../api';

/** By which the links to his card tell who shared them. */
export const useCardToken = (employeeId: Id) =>
  useShareToken(() => cardApi.getShareUrl({targetId: employeeId, shareType: 'BIZ_CARD_SHARE'}));
