import {failureText} from '@library/shared/http';
import {useShareToken} from '@library/shared/share';
import {Toast} from 'vantel';
import {cardApi} from '../../api';
import type {Id} from '../../cases/model';

const NO_RIGHTS = '权限校验失败';

/** By which the links to his card tell who shared them. Whoever gets none lacks the rights, as far as he is told. */
export const useCardToken = (employeeId: Id) =>
  useShareToken({
    request: () =>
      cardApi.getShareUrl({targetId: employeeId, shareType: 'BIZ_CARD_SHARE'}).catch(error => {
        if (failureText(error) === NO_RIGHTS) throw error;
        return undefined;
      }),
    onMissing: () => Toast.show('您没有工具包权限，请联系管理员。'),
  });
