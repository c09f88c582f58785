/*
 * Draws the sub-tabs, buttons and menu that belong to the open footer tab, and offers the forms
 * for a new opportunity. On each render, the footer items and the page in front go through
 * `findHeaderTabs`, whose result decides what is drawn. Titles, badges and a style set from
 * elsewhere arrive through `marks$`. The selected tab isn't stored: a press navigates, and the new
 * page then marks its tab.
 */
import {type FooterItem, pageInstance} from '@library/common/session';
import appEventBus, {routeFromOutside} from '@library/core/eventBus';
import {getCurrentApp, useNav} from '@library/core/navigation';
import type {LooseRouteRequest} from '@library/core/navigation/types';
import {useEmitterState} from '@library/core/store';
import {safeTop} from '@platform/screen/safeArea';
import {useState, useSyncExternalStore} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {ActionSheet, Icon, type IconName, Text, type Theme, Toast, useTheme, View} from 'vantel';
import {PopupMenu} from '../PopupMenu/PopupMenu';
import {type Badge, headerMarks, marks$} from './marks';
import {fetchOpportunityModes} from './salesCrm';
import {findHeaderTabs, type HeaderAction} from './tabs';

/**
 * What a caller may add to a route. The address is left out because `open` sets it.
 */
type Target = Omit<LooseRouteRequest, 'appKey' | 'routeName'>;

/**
 * The address comes after the spread, so nothing in `target` can replace it.
 */
const open = (appKey: string, routeName: string, target?: Target) =>
  appEventBus.appNavigate(routeFromOutside({...target, appKey, routeName}));

/**
 * The sheet reports a choice by its position in this list, so the options shown and the pages
 * opened must come from the same array.
 */
const opportunityPages = [
  {text: 'KA/LA', routeName: 'OpportunityCreate'},
  {text: '汽车', routeName: 'OpportunityCreateForCar'},
];

const chooseOpportunity = (target?: Target) =>
  ActionSheet.show({
    title: '创建商机',
    options: opportunityPages,
    cancelText: '取消',
    // `at` decides and the text is ignored, so labels can change freely: 1 opens
    // `OpportunityCreateForCar`.
    onChange: (_text, at) => open('ka', opportunityPages[at]?.routeName ?? '', target),
  });

/**
 * `OpportunityAdd` stands for a choice between two forms and isn't opened as a page here. This way
 * doesn't fetch the user's modes first, as `saleCoreCreateOpportunity` does.
 */
function add({appKey, routeName}: HeaderAction) {
  if (appKey === 'ka' && routeName === 'OpportunityAdd') chooseOpportunity();
  else open(appKey, routeName);
}

/**
 * Opens the page for a new opportunity. If the user may create several kinds, he chooses one first. `entry` adds its
 * parameters.
 */
async function saleCoreCreateOpportunity(entry?: Target) {
  // Nothing opens before the modes have arrived. If fetching them rejects, the rejection goes on
  // to the caller.
  const {hasNewModes, hasCarModes} = await fetchOpportunityModes();
  // Must be tested first, since each of the single tests below would also match a user who has
  // both.
  if (hasNewModes && hasCarModes) chooseOpportunity(entry);
  else if (hasCarModes) open('ka', 'OpportunityCreateForCar', entry);
  else if (hasNewModes) open('ka', 'OpportunityCreate', entry);
  else Toast.info('暂无创建商机权限, 请联系管理员');
}

/**
 * No badge and 0 draw nothing, and a truthy value that isn't a number draws a dot. Numbers get a
 * red pill: 9 fits the small one, 10 takes the wide one, and from 100 on the text is "99+".
 */
function BadgeView({badge}: {badge: Badge}) {
  const looks = useTheme(headerLooks);
  if (!badge) return null;
  if (typeof badge !== 'number') return <View style={looks.dot} />;
  return (
    <View style={[looks.count, badge >= 10 && looks.wideCount]}>
      <Text style={looks.countText}>{badge >= 100 ? '99+' : badge}</Text>
    </View>
  );
}

/** The sub-tabs of the open footer tab. On other pages there is no header bar. */
export function HeaderBar() {
  const footer = useSyncExternalStore(pageInstance.subscribeFooter, pageInstance.getAppLayoutPage);
  const marks = useEmitterState(marks$);
  const nav = useNav();
  const looks = useTheme(headerLooks);
  const here = {appKey: getCurrentApp(nav).routeName, routeName: nav.currentName};
  const [isMenuOpen, setMenuOpen] = useState(false);
  const {tabs, buttons, additions} = findHeaderTabs(footer, here);
  // Stands below the hooks, which have to run in the same order even on pages without tabs.
  if (tabs.length === 0) return null;

  // The first addition lends its icon and text to the button. If it is the only one, a press runs
  // it at once; with more, the press opens the menu.
  const [first] = additions;
  // Unlike `open`, this asks for a reset without animation, so moving between sub-tabs is a switch
  // and not a further step.
  const press = ({appKey, routeName}: FooterItem) =>
    appEventBus.appNavigate(routeFromOutside({appKey, routeName, isReset: true, animationed: false}));
  // The row uses this list twice: as empty nodes on the left and as buttons on the right. Two
  // buttons take 72 on each side, so the tabs stay centred. `text` is the key in both places and
  // must be unique.
  const nodes = [
    ...buttons.map(button => ({...button, press: () => open(button.appKey, button.routeName)})),
    ...(first ? [{...first, press: () => (additions.length > 1 ? setMenuOpen(true) : add(first))}] : []),
  ];

  return (
    <View style={looks.header}>
      <View style={[{height: safeTop()}, marks.style]} />
      <View style={[looks.row, marks.style]}>
        {nodes.map(({text}) => (
          <View key={text} style={looks.node} />
        ))}
        <View style={looks.tabs} accessibilityRole="tablist">
          {tabs.map(tab => {
            // Both parts are compared, because two apps may use the same page name. Titles and
            // badges are looked up by `routeName` alone, so they apply to that name in any app.
            const isOpen = tab.routeName === here.routeName && tab.appKey === here.appKey;
            return (
              <Pressable
                key={tab.key}
                accessibilityRole="tab"
                accessibilityState={{selected: isOpen}}
                style={looks.tab}
                onPress={() => press(tab)}
              >
                <Text style={[looks.title, isOpen && looks.openTitle]}>
                  {marks.titles[tab.routeName] ?? tab.title}
                </Text>
                {isOpen && tabs.length > 1 && <View style={looks.line} />}
                <BadgeView badge={marks.badges[tab.routeName]} />
              </Pressable>
            );
          })}
        </View>
        {nodes.map(node => (
          <Pressable
            key={node.text}
            accessibilityRole="button"
            accessibilityLabel={node.text}
            style={looks.node}
            onPress={node.press}
          >
            <Icon name={node.iconType as IconName} size={24} />
          </Pressable>
        ))}
      </View>
      <PopupMenu
        isOpen={isMenuOpen}
        items={additions.map(action => ({
          ...action,
          ...(action.prefixIconType && {icon: {name: action.prefixIconType as IconName}}),
        }))}
        onClose={() => setMenuOpen(false)}
        onChosen={add}
      />
    </View>
  );
}

// Hung on the component, so callers reach these without a ref to a header on the screen.
HeaderBar.setStyle = headerMarks.setStyle;
HeaderBar.setBadge = headerMarks.setBadge;
HeaderBar.setTitle = headerMarks.setTitle;
HeaderBar.saleCoreCreateOpportunity = saleCoreCreateOpportunity;

/**
 * `node` has a fixed width so that the empty nodes balance the buttons. `count` starts 14 before
 * the tab's right edge, so a longer number grows to the right and not over the title.
 */
const headerLooks = (theme: Theme) =>
  StyleSheet.create({
    header: {backgroundColor: theme.color_bg_white},
    row: {flexDirection: 'row', alignItems: 'center', height: 48, paddingHorizontal: theme.padding_sm},
    node: {width: 36, alignItems: 'center'},
    tabs: {flex: 1, flexDirection: 'row', justifyContent: 'center'},
    tab: {height: 48, paddingHorizontal: theme.padding_md, justifyContent: 'center', alignItems: 'center'},
    title: {color: theme.color_text_content, fontSize: theme.font_size_base},
    openTitle: {
      color: theme.color_text_title,
      fontSize: theme.font_size_title,
      fontWeight: theme.font_weight_medium,
    },
    line: {
      position: 'absolute',
      bottom: 5,
      width: 20,
      height: 3,
      borderRadius: 2,
      backgroundColor: theme.color_brand_primary,
    },
    dot: {
      position: 'absolute',
      top: 10,
      right: 4,
      width: 8,
      height: 8,
      borderRadius: 4,
      backgroundColor: theme.color_brand_danger,
    },
    count: {
      position: 'absolute',
      top: 5,
      left: '100%',
      marginLeft: -14,
      minWidth: 16,
      height: 16,
      alignItems: 'center',
      borderRadius: 8,
      backgroundColor: theme.color_brand_danger,
    },
    wideCount: {minWidth: 24, paddingHorizontal: 4},
    countText: {color: theme.white, fontSize: 10, lineHeight: 16},
  });
