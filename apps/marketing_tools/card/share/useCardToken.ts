import {useShareToken} from '@library/shared/share';
import {Toast} from 'vantel';
import {cardApi} from '../../api';
import type {Id} from '../../cases/model';

/** By which the links to his card tell who shared them. Whoever gets an answer without one lacks the rights. */
export const useCardToken = (employeeId: Id) =>
  useShareToken({
    request: () => cardApi.getShareUrl({targetId: employeeId, shareType: 'BIZ_CARD_SHARE'}),
    onMissing: () => Toast.show('您没有工具包权限，请联系管理员。'),
  });
