import {MESSAGE_DETAIL_PAGE_TIMER} from '@library/common/analytics/usageRecord';
import {usePageNavigation} from '@library/core/navigation';
import {useEffect, useMemo, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Icon, Placeholder, useTheme, View} from 'vantel';
import {MessageRouteKey} from '../constants';
import {useImService} from '../im/ImService';
import type {ImConversation} from '../im/protocol';
import {useEmitterState} from '@library/core/store';
import {CancelTopIcon, IgnoreIcon, TipIcon, TopIcon} from '../rowIcons';
import {tryChange} from '../service/useToggle';
import {type RowAction, SwipeActionList} from '../SwipeActionList';
import {collectSysMessageItemClick} from '../tracking';
import {ConversationItem, describe} from './ConversationItem';

const OPEN_WIDTH = 158;
const TIME_TO_START = 15_000;

/** The conversations. Those that are being muted or unmuted have the new state already. */
function useConversations(list: readonly ImConversation[]) {
  const [muting, setMuting] = useState<ReadonlyMap<string, boolean>>(new Map());
  const rows = useMemo(
    () =>
      muting.size === 0
        ? list
        : list.map(one => (muting.has(one.id) ? {...one, isMuted: muting.get(one.id)} : one)),
    [list, muting],
  );
  /** Shows the new state until the change has succeeded or failed. */
  const whileMuting = async (id: string, mute: boolean, change: () => Promise<unknown>) => {
    setMuting(old => new Map(old).set(id, mute));
    await change();
    setMuting(old => new Map([...old].filter(([one]) => one !== id)));
  };
  return {rows, whileMuting};
}

/** True for a while after the start of the app, in which the connection to the IM cloud may still be coming. */
function useTimeToStart() {
  const [isPatient, setPatient] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setPatient(false), TIME_TO_START);
    return () => clearTimeout(timer);
  }, []);
  return isPatient;
}

/** The conversations with service accounts. */
export function ConversationList() {
  const service = useImService();
  const isLoading = useEmitterState(service.loading$);
  const isSignedIn = useEmitterState(service.signedIn$);
  const isPatient = useTimeToStart();
  const {rows, whileMuting} = useConversations(useEmitterState(service.conversationList$));
  const {navigateNext} = usePageNavigation<'ostrel_app'>();
  const colors = useTheme(theme => ({pin: theme.color_brand_primary, mute: theme.color_brand_warning}));
  const refresh = () => void service.refreshConversationList();

  const pin = (id: string, isPinned: boolean) =>
    tryChange(
      {
        change: isOn => service.stickConversation(id, isOn),
        failure: '会话置顶状态设置失败',
        position: 'ConversationList.stickConversation',
      },
      isPinned,
    );
  const mute = (id: string, isMuted: boolean) => {
    const change = {
      change: (isOn: boolean) => service.muteConversation(id, isOn),
      failure: '免打扰状态设置失败',
      position: 'ConversationList.muteConversation',
    };
    return whileMuting(id, isMuted, () => tryChange(change, isMuted));
  };
  const actionsOf = ({id, isStickOnTop, isMuted}: ImConversation): RowAction[] => [
    {
      ...(isStickOnTop ? {text: '取消置顶', icon: <CancelTopIcon />} : {text: '置顶', icon: <TopIcon />}),
      color: colors.pin,
      onPress: () => void pin(id, !isStickOnTop),
    },
    {
      ...(isMuted ? {text: '开启提醒', icon: <TipIcon />} : {text: '免打扰', icon: <IgnoreIcon />}),
      color: colors.mute,
      onPress: () => void mute(id, !isMuted),
    },
  ];

  // If the web page is ready and nothing is loading, the sign-in has failed.
  const isStarting = !isSignedIn && isPatient && !service.chatSdkBridge.bridgeReady;
  if (rows.length === 0 && (isLoading || isStarting)) {
    return (
      <View style={styles.middle}>
        <Icon name="loading" size="lg" />
      </View>
    );
  }
  if (rows.length === 0) return <Placeholder buttonText="刷新" onPress={refresh} />;
  return (
    <SwipeActionList
      rows={rows}
      keyOf={({id}) => id}
      renderRow={conversation => <ConversationItem conversation={conversation} />}
      actionsOf={actionsOf}
      openWidth={OPEN_WIDTH}
      onRowPress={conversation => {
        collectSysMessageItemClick(
          ...describe(conversation, service.getServiceAccountByConversation(conversation)),
        );
        MESSAGE_DETAIL_PAGE_TIMER.start();
        const routeName = 'SystemMessagePage';
        navigateNext({routeName, key: MessageRouteKey[routeName], params: conversation});
      }}
      isRefreshing={isLoading}
      onRefresh={refresh}
    />
  );
}

const styles = StyleSheet.create({middle: {flex: 1, alignItems: 'center', justifyContent: 'center'}});
