import {Container} from '@library/components';
import {Loading, LoadState} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {useOwnCard} from '../../card/useOwnCard';
import {CARD_FORM_GROUND, CardForm} from './CardForm';

/** The page on which the user changes his own business card. */
export function BusinessCardInfoEdit() {
  const {card, state} = useOwnCard();
  if (card) return <CardForm card={card} />;
  return (
    <Container
      title="编辑名片信息"
      // A card that isn't loaded can't be saved: the button loads it again.
      headerProps={{rightNode: [{text: '保存', handler: state.onRetry}]}}
      style={styles.page}
    >
      {state.isLoading ? <Loading size={36} style={styles.loading} /> : <LoadState {...state} />}
    </Container>
  );
}

const styles = StyleSheet.create({
  page: {backgroundColor: CARD_FORM_GROUND},
  loading: {marginTop: 100},
});
