import {type FooterItem, pageInstance} from '@library/common/session';
import appEventBus, {routeFromOutside} from '@library/core/eventBus';
import {getCurrentApp, useNav} from '@library/core/navigation';
import {safeArea} from '@platform/safeArea';
import {useSyncExternalStore} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';

const pagesOf = (item: FooterItem) =>
  [item, ...item.children].map(({appKey, routeName}) => `${appKey}&${routeName}`);

/** The tabs at the foot of the app, while one of their pages is in front. */
export function FooterBar() {
  const items = useSyncExternalStore(pageInstance.subscribeFooter, pageInstance.getAppLayoutPage);
  const nav = useNav();
  const looks = useTheme(footerLooks);

  const here = `${getCurrentApp(nav).routeName}&${nav.currentName}`;
  if (!pageInstance.getFooterNames().includes(here)) return null;
  return (
    <View style={looks.bar} accessibilityRole="tablist">
      {items.map(item => {
        const isOpen = pagesOf(item).includes(here);
        const {appKey, routeName} = item;
        return (
          <Pressable
            key={item.key}
            style={looks.tab}
            accessibilityRole="tab"
            accessibilityState={{selected: isOpen}}
            onPress={() => !isOpen && appEventBus.appNavigate(routeFromOutside({appKey, routeName}))}
          >
            <Text style={[looks.label, isOpen && looks.open]}>{item.title}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const footerLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      paddingBottom: safeArea.bottom,
      borderTopWidth: theme.border_width_light,
      borderTopColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
    tab: {flex: 1, alignItems: 'center', paddingVertical: theme.padding_md},
    label: {color: theme.color_text_content, fontSize: theme.font_size_tag},
    open: {color: theme.color_brand_primary, fontWeight: theme.font_weight_medium},
  });
