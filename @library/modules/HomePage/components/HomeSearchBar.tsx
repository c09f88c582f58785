import {HOME_PAGE_HEADER_AUTH_CODES} from '@library/common/constants/homePage';
import {PopupMenu} from '@library/components';
import appEventBus, {routeFromOutside} from '@library/core/eventBus';
import {safeTop} from '@platform/screen/safeArea';
import {useEffect, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';
import {hasUnread, useUnread} from '../../Message/unread/useUnread';
import {
  collectMessageNoticeClick,
  collectPlusBtnPress,
  collectPlusItemPress,
  collectSearchInputPress,
} from '../tracking';
import {Background} from './Background';
import {popupConfigNew, type QuickAction} from './quickActions';

const {search, scan, message, addButton} = HOME_PAGE_HEADER_AUTH_CODES;

/** Milliseconds for which the bar is hidden while the search page opens. If that fails, the bar comes back. */
const HIDDEN_FOR = 300;

export type HomeSearchBarProps = {
  authCodes?: readonly string[];
  /** The codes of the quick actions behind the plus, in their order. */
  popupMenuCodes?: readonly string[];
  showBanner?: boolean;
  style?: StyleProp<ViewStyle>;
};

const open = ({appKey, routeName, params}: QuickAction) =>
  appEventBus.appNavigate(routeFromOutside({appKey, routeName, params: params?.()}));

export function HomeSearchBar({
  authCodes = [search, scan, message, addButton],
  popupMenuCodes = ['scan', 'customHomeCard'],
  showBanner = false,
  style,
}: HomeSearchBarProps) {
  const unread = useUnread();
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  useEffect(() => {
    if (!isLeaving) return;
    const timer = setTimeout(() => setLeaving(false), HIDDEN_FOR);
    return () => clearTimeout(timer);
  }, [isLeaving]);
  const may = (right: string) => authCodes.includes(right);
  const actions = popupMenuCodes.flatMap(code =>
    Object.hasOwn(popupConfigNew, code) ? (popupConfigNew[code] ?? []) : [],
  );

  const goSearching = () => {
    collectSearchInputPress();
    setLeaving(true);
    appEventBus.appNavigate({appKey: 'ostrel_biz_app', routeName: 'OstrelSearch'});
  };
  return (
    <View style={[style, isLeaving && styles.leaving]}>
      <Background showBanner={showBanner} />
      <View style={styles.row}>
        <Pressable accessibilityRole="search" style={styles.field} onPress={goSearching}>
          <Icon name="search" size={16} color={colors.grey_9} />
          <Text style={styles.hint} numberOfLines={1}>
            客户搜索惊喜升级
          </Text>
          {may(scan) ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="扫一扫"
              hitSlop={10}
              onPress={() => appEventBus.appNavigate({appKey: 'ostrel_app', routeName: 'OstrelScan'})}
            >
              <Icon name="scan" size={18} />
            </Pressable>
          ) : (
            <Text style={styles.word}>搜索</Text>
          )}
        </Pressable>
        {may(message) && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={hasUnread(unread) ? '有未读消息' : '消息'}
            hitSlop={8}
            onPress={() => {
              collectMessageNoticeClick();
              appEventBus.appNavigate({appKey: 'ostrel_app', routeName: 'MessagePageNew'});
            }}
          >
            <Icon name="message" />
            {hasUnread(unread) && <View style={styles.dot} />}
          </Pressable>
        )}
        {may(addButton) && actions.length > 0 && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="更多操作"
            hitSlop={8}
            onPress={() => {
              collectPlusBtnPress();
              setMenuOpen(true);
            }}
          >
            <Icon name="plus" />
          </Pressable>
        )}
      </View>
      <PopupMenu
        isOpen={isMenuOpen}
        items={actions}
        onClose={() => setMenuOpen(false)}
        onChosen={action => {
          collectPlusItemPress(action.text);
          open(action);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  leaving: {opacity: 0},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 12,
    marginTop: safeTop(4),
    paddingVertical: 6,
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 36,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.info_6,
    borderRadius: 18,
    backgroundColor: colors.white,
  },
  hint: {flex: 1, color: colors.grey_9, fontSize: 14},
  word: {color: colors.info_6, fontSize: 14},
  dot: {
    position: 'absolute',
    top: -2,
    right: -2,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.danger_6,
  },
});
