import {useShareToken} from '@library/shared/share';
import {cardApi} from '../../api';
import type {Id} from '../../cases/model';

/** By which the links to his card tell who shared them. */
export const useCardToken = (employeeId: Id) =>
  useShareToken(() => cardApi.getShareUrl({targetId: employeeId, shareType: 'BIZ_CARD_SHARE'}));
