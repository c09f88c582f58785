import {Container} from '@library/components';
import {asyncLoadComponent, PageRouteEnum} from '@library/core/embedManager';
import {useRequest} from '@library/shared/data';
import {LoadState, TabStrip} from '@library/shared/ui';
import {type ComponentType, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {useUnread} from '../unread/useUnread';
import {ConversionListPage} from './ConversionListPage';

const tabs = [
  {key: 'messageNotice', label: '消息通知'},
  {key: 'customerTrends', label: '客户雷达'},
] as const;
type TabKey = (typeof tabs)[number]['key'];

/** The tab with messages and, beside them, a micro-app's news about customers. */
export function MessagePageNew(props: object) {
  const looks = useTheme(pageLooks);
  const {unreadIM, unreadSysMsg, unreadTrack} = useUnread();
  const badges: Record<TabKey, number> = {
    messageNotice: unreadIM + unreadSysMsg,
    customerTrends: unreadTrack ?? 0,
  };
  const [active, setActive] = useState<TabKey>('messageNotice');
  const {data: CustomerTrends, state} = useRequest<ComponentType>({
    request: async () =>
      (await asyncLoadComponent(['marketing_tools'], PageRouteEnum.MessagePage))['customerTrends'],
    trigger: [],
  });
  const Content = active === 'messageNotice' ? ConversionListPage : CustomerTrends;

  const badgeOf = (count: number) =>
    count !== 0 && (
      <View style={[looks.badge, count >= 10 && looks.wideBadge]}>
        <Text style={looks.count}>{count >= 100 ? '99+' : count}</Text>
      </View>
    );
  const tabBar = (
    <TabStrip
      tabs={tabs.map(tab => ({...tab, badge: badgeOf(badges[tab.key])}))}
      value={active}
      onChange={setActive}
      style={looks.tabs}
      textStyle={looks.title}
      openTextStyle={looks.openTitle}
      lineStyle={looks.line}
    />
  );
  return (
    <Container useBackHeader headerProps={{title: tabBar}}>
      {Content ? (
        <Content {...props} />
      ) : (
        <LoadState {...state} hasFailed retryText="刷新" style={looks.middle} />
      )}
    </Container>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    middle: {flex: 1},
    tabs: {justifyContent: 'center', height: 44},
    title: {color: theme.color_text_content, fontSize: theme.font_size_subTitle},
    openTitle: {color: theme.color_text_title, fontWeight: '700'},
    line: {bottom: 4, height: 3, borderRadius: 2},
    badge: {
      position: 'absolute',
      top: -8,
      left: '92%',
      minWidth: 16,
      height: 16,
      borderRadius: 8,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.color_brand_danger,
    },
    wideBadge: {minWidth: 24},
    count: {color: theme.white, fontSize: 11, lineHeight: 14},
  });
