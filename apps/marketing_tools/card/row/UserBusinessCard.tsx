import {useCardPoster} from '../share/useCardPoster';
import {useCardToken} from '../share/useCardToken';
import {useOwnCard} from '../useOwnCard';
import {BusinessCardRow} from './BusinessCardRow';

/** The user's business card on the host's page "My page". */
export function UserBusinessCard() {
  const {employeeId, card, state, reload} = useOwnCard();
  const shareToken = useCardToken(employeeId);
  const {view, offer, forget, prepare} = useCardPoster(employeeId, shareToken);
  return (
    <>
      <BusinessCardRow
        cardDetail={card}
        hasFailed={state.hasFailed}
        employeeId={employeeId}
        shareToken={shareToken}
        getCardDetail={() => {
          forget();
          void reload({isSilent: true});
        }}
        onRetry={state.onRetry}
        onOpenShare={prepare}
        capture={offer}
        share={offer}
        reloadPoster={forget}
      />
      {view}
    </>
  );
}
