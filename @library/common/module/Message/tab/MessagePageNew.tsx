import {Container} from '@library/components';
import {asyncLoadComponent, type ComponentMap, PageRouteEnum} from '@library/core/embedManager';
import {useEffect, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Placeholder, Text, type Theme, useTheme, View} from 'vantel';
import {useUnread} from '../unread/useUnread';
import {ConversionListPage} from './ConversionListPage';

const tabs = [
  {key: 'messageNotice', title: '消息通知'},
  {key: 'customerTrends', title: '客户雷达'},
] as const;
type TabKey = (typeof tabs)[number]['key'];

/** Messages, and beside them what a micro-app tells of customers. */
export function MessagePageNew(props: object) {
  const looks = useTheme(pageLooks);
  const {unreadIM, unreadSysMsg, unreadTrack} = useUnread();
  const badges: Record<TabKey, number> = {
    messageNotice: unreadIM + unreadSysMsg,
    customerTrends: unreadTrack ?? 0,
  };
  const [active, setActive] = useState<TabKey>('messageNotice');
  const [lent, setLent] = useState<ComponentMap>();
  useEffect(() => {
    if (lent) return;
    let isHere = true;
    void asyncLoadComponent(['marketing_tools'], PageRouteEnum.MessagePage).then(
      components => isHere && setLent(components),
    );
    return () => {
      isHere = false;
    };
  }, [lent]);
  const contents: ComponentMap = {messageNotice: ConversionListPage, ...lent};
  const Content = contents[active];

  const tabBar = (
    <View style={looks.tabs} accessibilityRole="tablist">
      {tabs.map(({key, title}) => (
        <Pressable
          key={key}
          accessibilityRole="tab"
          aria-selected={key === active}
          style={looks.tab}
          onPress={() => setActive(key)}
        >
          <Text style={[looks.title, key === active && looks.activeTitle]}>{title}</Text>
          {key === active && <View style={looks.line} />}
          {badges[key] !== 0 && (
            <View style={[looks.badge, badges[key] >= 10 && looks.wideBadge]}>
              <Text style={looks.count}>{badges[key] >= 100 ? '99+' : badges[key]}</Text>
            </View>
          )}
        </Pressable>
      ))}
    </View>
  );
  return (
    <Container useBackHeader headerProps={{title: tabBar}}>
      {Content && <Content {...props} />}
      {!Content && !lent && (
        <View style={looks.middle}>
          <Icon name="loading" size="lg" />
        </View>
      )}
      {!Content && lent && (
        <Placeholder title="暂无内容" buttonText="刷新" onPress={() => setLent(undefined)} />
      )}
    </Container>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    middle: {flex: 1, alignItems: 'center', justifyContent: 'center'},
    tabs: {flexDirection: 'row', justifyContent: 'center', gap: 24},
    tab: {height: 44, justifyContent: 'center', alignItems: 'center'},
    title: {color: theme.color_text_content, fontSize: theme.font_size_subTitle},
    activeTitle: {color: theme.color_text_title, fontWeight: theme.font_weight_medium},
    line: {
      position: 'absolute',
      bottom: 4,
      width: 20,
      height: 3,
      borderRadius: 2,
      backgroundColor: theme.color_brand_primary,
    },
    badge: {
      position: 'absolute',
      top: 3,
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
