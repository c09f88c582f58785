import {userInstance} from '@library/common/session';
import {useRequest} from '@library/shared/data';
import {failureText} from '@library/shared/http';
import {useShareToken} from '@library/shared/share';
import {useState} from 'react';
import {Toast} from 'vantel';
import {type BusinessCard, cardApi} from '../../api';
import {useCompanies} from '../companies';
import {BusinessCardRow} from './BusinessCardRow';
import {useCardPoster} from './useCardPoster';

const noCard: BusinessCard = {};
const NO_RIGHTS = '权限校验失败';

/** The user's business card on the host's page about him. */
export function UserBusinessCard() {
  const [employeeId] = useState(() => userInstance.getInfo().employeeId ?? '');
  useCompanies();
  const card = useRequest<BusinessCard>({
    request: signal => cardApi.getCardDetail({employeeId}, {signal}),
    defaultData: noCard,
    trigger: [employeeId],
    keepData: true,
  });
  const shareToken = useShareToken({
    request: () =>
      cardApi.getShareUrl({targetId: employeeId, shareType: 'BIZ_CARD_SHARE'}).catch(error => {
        if (failureText(error) === NO_RIGHTS) throw error;
        return undefined;
      }),
    onMissing: () => Toast.show('您没有工具包权限，请联系管理员。'),
  });
  const {view, offer, forget, prepare} = useCardPoster(employeeId, shareToken);
  return (
    <>
      <BusinessCardRow
        cardDetail={card.data === noCard ? undefined : card.data}
        hasFailed={!card.loading && card.data === noCard}
        employeeId={employeeId}
        shareToken={shareToken}
        getCardDetail={() => {
          forget();
          void card.reload({isSilent: true});
        }}
        onRetry={() => void card.reload()}
        onOpenShare={prepare}
        capture={offer}
        share={offer}
        reloadPoster={forget}
      />
      {view}
    </>
  );
}
