import {Container} from '@library/components';
import {LoadState} from '@library/shared/ui';
import {useOwnCard} from '../../card/useOwnCard';
import {CardForm} from './CardForm';

/** The user changes his own business card. */
export function BusinessCardInfoEdit() {
  const {card, state} = useOwnCard();
  if (card) return <CardForm card={card} />;
  return (
    // What isn't known can't be saved.
    <Container title="编辑名片信息" headerProps={{rightNode: [{text: '保存', handler: state.onRetry}]}}>
      <LoadState {...state} />
    </Container>
  );
}
