import {userInstance} from '@library/common/session';
import {useRequest} from '@library/shared/data';
import {useState} from 'react';
import {type BusinessCard, cardApi} from '../../api';
import {useCompanies} from '../companies';
import {BusinessCardRow} from './BusinessCardRow';
import {useCardPoster} from '../share/useCardPoster';
import {useCardToken} from '../share/useCardToken';

const noCard: BusinessCard = {};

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
  const shareToken = useCardToken(employeeId);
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
