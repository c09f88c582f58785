import {Container} from '@library/components';
import {usePageInFront} from '@library/core/navigation';
import {useHostSelector, useHostStore} from '@library/core/store';
import {useEffect, useEffectEvent, useState} from 'react';
import {SwitchRows} from '../SwitchRows';
import {listed} from './lists';
import {collectToggle, toggle} from './settings';
import {actions, messagePageOf} from './slice';
import type {SettingChange} from './types';

/** The conversation from which the page was opened, even if a push message has opened another one above it since. */
function useOwnConversation() {
  const {dispatch} = useHostStore();
  const {isInFront} = usePageInFront();
  const {activeMessageClient: active, ...lists} = useHostSelector(messagePageOf);
  const [own, setOwn] = useState(active);
  const isOwn = active.clientId === own.clientId;
  if (isOwn && active !== own) setOwn(active);

  const takeBack = useEffectEvent(() => {
    if (isOwn) return;
    dispatch(actions.updateActiveMessageClient(own));
    dispatch(actions.updateMessageChatLink(''));
  });
  useEffect(() => {
    if (isInFront) takeBack();
  }, [isInFront]);
  // A conversation that a push message has opened lacks some fields, which the lists have.
  return {...listed(lists, own.clientId), ...own};
}

/**
 * The settings of the open conversation: pinned and muted. A switch moves when the back end has accepted the change.
 */
export function MessageSettingPage() {
  const store = useHostStore();
  const conversation = useOwnConversation();
  const change = (setType: SettingChange['setType']) => {
    collectToggle(conversation, setType);
    toggle(store, conversation, setType);
  };
  return (
    <Container title="消息设置">
      <SwitchRows
        rows={[
          {label: '置顶', value: !!conversation.isTop, onChange: () => change('top')},
          {label: '消息免打扰', value: !!conversation.isNoDisturb, onChange: () => change('ignore')},
        ]}
      />
    </Container>
  );
}
