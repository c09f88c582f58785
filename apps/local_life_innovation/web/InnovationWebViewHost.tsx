import {environment} from '@library/common/config';
import {useInnerNet} from '@library/common/innerNet';
import {HeaderWithBack, SafeHeader} from '@library/components';
import {InnerNetWrapper} from '@library/components/InnerNetWrapper';
import {BridgeWebView} from '@library/components/Webview';
import {callGiven, usePageInFront, usePageNavigation, useRouteParams} from '@library/core/navigation';
import {LoadState} from '@library/shared/ui';
import {type ReactNode, useState} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {isWebPage, pageAddress} from './address';
import {DevEnvSwitch} from './DevEnvSwitch';
import {laneHeaders} from './lane';
import {useSignedInPage} from './useSignedInPage';

export type WebPageParams = {
  /** Entries for the page's query. */
  data?: Readonly<Record<string, unknown>>;
  /** Called when the page closes. */
  confirm?: () => void;
};

type HostProps = {
  url: string;
  /** Stands above the page. */
  children?: ReactNode;
};

/** Shows a web page of the local services, with the user signed in. */
export function InnovationWebViewHost({url, children}: HostProps) {
  const looks = useTheme(hostLooks);
  // Links can open these pages, too, so the parameters may have any type.
  const params: {readonly [Name in keyof WebPageParams]: unknown} = useRouteParams<
    'local_life_innovation',
    'NoticeList'
  >();
  const [address] = useState(() => pageAddress(url, params.data));
  const {isReady, lane, changeLane} = useSignedInPage(url);
  const {isInnerNet} = useInnerNet();
  const [isLoaded, setLoaded] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const {check} = usePageInFront();
  const {navigatePrev} = usePageNavigation<'local_life_innovation'>();
  const close = () => {
    if (!check()) return;
    callGiven(params.confirm as WebPageParams['confirm']);
    navigatePrev(-1);
  };

  return (
    <View style={looks.page}>
      {isWebPage(url) ? (
        <LoadState isLoading={!isReady} loadingText="正在加载">
          <InnerNetWrapper keepContent={!hasFailed}>
            <BridgeWebView
              source={{uri: address, headers: laneHeaders(lane)}}
              sharedCookiesEnabled
              mixedContentMode="always"
              startInLoadingState
              renderLoading={() => <LoadState isLoading loadingText="正在加载" />}
              onLoadStart={() => setFailed(false)}
              onLoad={() => setLoaded(true)}
              onError={() => setFailed(true)}
              onHttpError={() => setFailed(true)}
              onRequestClose={close}
            />
          </InnerNetWrapper>
        </LoadState>
      ) : (
        <LoadState isEmpty emptyText="页面地址不正确" />
      )}
      {/* The web pages have a back button of their own. This header is for the time until they are shown. */}
      {!(isLoaded && isInnerNet && !hasFailed) && (
        <View style={looks.header}>
          <SafeHeader />
          <HeaderWithBack leftNode={[{iconType: 'back', handler: close}]} />
        </View>
      )}
      {children}
      {environment !== 'production' && <DevEnvSwitch onEnvChange={changeLane} />}
    </View>
  );
}

const hostLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, paddingTop: 44, backgroundColor: theme.color_bg_white},
    header: {position: 'absolute', top: 0, left: 0, right: 0},
  });
