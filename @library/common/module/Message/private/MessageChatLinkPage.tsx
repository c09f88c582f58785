import {DeviceUtils} from '@library/common/nativeServices';
import {userInstance} from '@library/common/session';
import {Container} from '@library/components';
import {WebView, type WebViewHandle} from '@library/components/Webview';
import {
  getCurrentRouteName,
  type NavState,
  usePageInFront,
  usePageNavigation,
  useRouteParams,
} from '@library/core/navigation';
import {useHostSelector, useHostStore} from '@library/core/store';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {ActivityIndicator, KeyboardAvoidingView, Platform, StyleSheet} from 'react-native';
import {colors, Placeholder} from 'vantel';
import {MessageRouteKey} from '../constants';
import {NoConversation} from '../NoConversation';
import {messageApi} from './api';
import {listed} from './lists';
import {activate} from './openConversation';
import {pageErrorReport} from './sagas';
import {actions, messagePageOf} from './slice';
import type {PrivateConversation} from './types';

const counters: Readonly<Record<string, (id: string) => Promise<unknown>>> = {
  im_card_show: messageApi.countShown,
  im_card_click: messageApi.countClicked,
};

type PageMessage = {method?: string; params?: {event?: string; messagePackageId?: string}};

/** Handles messages of the web page: which cards were seen and pressed. */
function hear(text: string) {
  let message: PageMessage | null;
  try {
    message = JSON.parse(text);
  } catch (error) {
    console.warn('A conversation sent no JSON', error);
    return;
  }
  const {event = '', messagePackageId} = message?.params ?? {};
  if (message?.method !== 'veskTrack' || !messagePackageId || !Object.hasOwn(counters, event)) return;
  counters[event]?.(messagePackageId).catch(error => pageErrorReport(error, `chatLinkPage_${event}`));
}

/** The user and the device, for the events that the web page records. */
async function trackingContext() {
  const device = await DeviceUtils.getDeviceInfo();
  return {
    ...userInstance.getInfo(),
    os_type: Platform.OS,
    os_version: device.os_version || String(Platform.Version),
    device_model: device.device_type,
    device_id: device.device_id,
    app_version: DeviceUtils.getAppVersion(),
    internet_status: device.ac,
    package_channel: device.package_channel || '',
  };
}

const plain = (url: string) => url.replace(/^https/, 'http');

/** The conversation with a customer. A link may open the page without one. */
export function MessageChatLinkPage() {
  const conversation = useRouteParams<'ostrel_app', 'MessageChatLinkPage'>();
  return conversation?.clientId ? <Conversation conversation={conversation} /> : <NoConversation />;
}

/** The conversation itself is a web page. */
function Conversation({conversation}: {conversation: PrivateConversation}) {
  const {dispatch, getState} = useHostStore();
  const {navigateNext} = usePageNavigation<'ostrel_app'>();
  const {isInFront} = usePageInFront();
  const {messageChatLink, activeMessageClient} = useHostSelector(messagePageOf);
  const webView = useRef<WebViewHandle>(null);
  const isActive = activeMessageClient.clientId === conversation.clientId;
  const given = isActive ? messageChatLink : '';
  // Held, because another conversation may open above this one, and what is being written here would go with the page.
  const [held, hold] = useState('');
  if (given && !held) hold(given);
  const link = held || given;

  // It may have been pinned or muted since the page was opened.
  const newest = () => listed(messagePageOf(getState()), conversation.clientId) ?? conversation;
  const askAgain = () => activate(dispatch, newest());
  // The code that opens this page has also loaded the web page's link. The same conversation may have been opened above,
  // and has taken it along.
  const wasCovered = useRef(false);
  const comeToFront = useEffectEvent(() => {
    if (held && !isActive) {
      dispatch(actions.updateActiveMessageClient(newest()));
      dispatch(actions.updateMessageChatLink(held));
    } else if (!isActive || (wasCovered.current && link === '')) void askAgain();
  });
  useEffect(() => {
    if (isInFront) comeToFront();
    else wasCovered.current = true;
  }, [isInFront]);

  const close = useEffectEvent(() => {
    const {nav} = getState() as {nav: NavState};
    if (getCurrentRouteName(nav) !== 'MessageChatLinkPage') dispatch(actions.updateMessageChatLink(''));
    setTimeout(() => {
      if (userInstance.getToken()) dispatch(actions.getMessageList('held'));
    }, 300);
  });
  useEffect(() => () => close(), []);

  const giveContext = async () => {
    const context = JSON.stringify(await trackingContext());
    webView.current?.injectJavaScript(`window.webviewVeskParams = ${context}; true;`);
  };
  const mayLoad = (url = '') => {
    if (url === 'about:blank') return false;
    if (!link || plain(url) === plain(link)) return true;
    const routeName = 'OstrelCommonWebViewPage';
    const params = {url, useBackHeader: true, useSafeHeader: true, webViewHeaders: {}};
    navigateNext({routeName, key: routeName, params});
    return false;
  };

  const failed = (retry: () => void) => (
    <Placeholder
      title="请求失败"
      description="请求失败, 请再次尝试"
      buttonText="点击重试"
      onPress={retry}
      style={styles.page}
    />
  );
  const openSettings = () =>
    navigateNext({routeName: 'MessageSettingPage', key: MessageRouteKey.MessageSettingPage});

  return (
    <Container
      title={conversation.name || '消息详情'}
      headerProps={{rightNode: [{iconType: 'more', text: '消息设置', handler: openSettings}]}}
    >
      <KeyboardAvoidingView style={styles.page} behavior="height" keyboardVerticalOffset={70}>
        {link === null && failed(() => void askAgain())}
        {link === '' && <ActivityIndicator style={styles.page} />}
        {!!link && (
          <WebView
            ref={webView}
            source={{uri: link}}
            startInLoadingState
            javaScriptEnabled
            mixedContentMode="always"
            onShouldStartLoadWithRequest={({url}) => mayLoad(url)}
            onLoadEnd={() => void giveContext()}
            onMessage={({nativeEvent}) => hear(nativeEvent.data)}
            renderError={() => failed(() => webView.current?.reload())}
          />
        )}
      </KeyboardAvoidingView>
    </Container>
  );
}

const styles = StyleSheet.create({page: {flex: 1, backgroundColor: colors.white}});
