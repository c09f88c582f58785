import {Container} from '@library/components';
import {useOpenPage, usePageInFront} from '@library/core/navigation';
import {usePagedRows} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {RefreshList} from '../../LocalLifeKit';
import {ownSide} from '../../salesperson';
import {type LocalMessage, messageApi} from './api';
import {MessageCard} from './MessageCard';
import {isActionable, targetOf} from './targets';

/** The salesperson's messages from the message service. */
export function MessageCenter() {
  const openPage = useOpenPage('local_life');
  const {check: isStillInFront} = usePageInFront();
  const [read, setRead] = useState<ReadonlySet<string>>(new Set());
  const {paging} = usePagedRows<LocalMessage>({
    request: async ({page, limit}) => ({items: await messageApi.list(page, limit)}),
    endsWith: 'shortPage',
    trigger: [],
    limit: 15,
  });
  const isRead = ({message_id, is_read}: LocalMessage) => is_read !== 0 || read.has(String(message_id));
  const press = async (message: LocalMessage) => {
    const id = String(message.message_id);
    if (!isRead(message)) {
      void messageApi.read([id]).then(
        () => setRead(before => new Set([...before, id])),
        () => {},
      );
    }
    try {
      let target = targetOf(message, false);
      const outside = targetOf(message, true);
      // Only pages about merchants need to know the user's staff, which can take long.
      if (outside?.routeName !== target?.routeName && (await ownSide()) === 'OS') target = outside;
      if (target && isStillInFront()) openPage(target);
    } catch (failure) {
      tellFailure(failure);
    }
  };
  return (
    <Container title="消息通知">
      <RefreshList
        paging={paging}
        keyExtractor={({message_id}) => String(message_id)}
        renderItem={message => (
          <MessageCard
            message={message}
            isRead={isRead(message)}
            canOpen={isActionable(message)}
            onPress={() => void press(message)}
          />
        )}
        renderItemSeparator={Gap}
        containerStyle={styles.ground}
        contentStyle={styles.cards}
      />
    </Container>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  ground: {backgroundColor: colors.grey_2},
  cards: {padding: 12},
  gap: {height: 16},
});
