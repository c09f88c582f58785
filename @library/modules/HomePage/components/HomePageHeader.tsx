import {
  HOME_PAGE_DEPARTMENT_PICKER_CODE,
  HOME_PAGE_HEADER_AUTH_CODES,
} from '@library/common/constants/homePage';
import type {HomeLayoutScope} from '@library/common/session';
import {collectEditButtonPress} from '@library/components/ConfigurableView';
import {PageRouteEnum, useAsyncLoadComponent} from '@library/core/embedManager';
import appEventBus, {routeFromOutside} from '@library/core/eventBus';
import {safeTop} from '@platform/screen/safeArea';
import {useCallback, useRef, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Icon, type IconName, Text, View} from 'vantel';
import {hasUnread, useUnread} from '../../Message/unread/useUnread';
import {collectMessageNoticeClick, collectSearchInputPress} from '../tracking';
import {Background} from './Background';
import {getHomePageConfigurableViewModuleId} from './quickActions';

const rights = HOME_PAGE_HEADER_AUTH_CODES;

export type HomePageHeaderProps = {
  authCodes?: readonly string[];
  moduleLoading?: boolean;
  showBanner?: boolean;
  /** For the home page of the channel business, where another layout belongs to another department. */
  isChannel?: boolean;
  prmSwitchParams?: HomeLayoutScope;
  prmSwitchText?: string;
  style?: StyleProp<ViewStyle>;
};

/** The functions of the lent department picker that the header uses. */
type DepartmentPicker = {setDepartment?: (id: unknown) => Promise<boolean>};

type Action = {
  right: string;
  label: string;
  icon: IconName;
  appKey: string;
  routeName: string;
  params?: () => object;
  record?: () => void;
};

const actions: readonly Action[] = [
  {
    right: rights.search,
    label: '搜索',
    icon: 'search',
    appKey: 'ostrel_biz_app',
    routeName: 'OstrelSearch',
    record: collectSearchInputPress,
  },
  {right: rights.scan, label: '扫一扫', icon: 'scan', appKey: 'ostrel_app', routeName: 'OstrelScan'},
  {
    right: rights.message,
    label: '消息',
    icon: 'message-circle',
    appKey: 'ostrel_app',
    routeName: 'MessagePageNew',
    record: collectMessageNoticeClick,
  },
  {
    right: rights.customHomeCard,
    label: '卡片配置',
    icon: 'un-order',
    appKey: 'ostrel_biz_app',
    routeName: 'CustomComponentPage',
    params: () => ({moduleId: getHomePageConfigurableViewModuleId()}),
    record: collectEditButtonPress,
  },
];

const LENDERS = ['ostrel_biz_app'];

/** The header of the newer home pages: the department whose figures are shown, and buttons for other pages. */
export function HomePageHeader({
  authCodes = [rights.search, rights.message, rights.customHomeCard],
  moduleLoading = false,
  showBanner = false,
  isChannel = false,
  prmSwitchParams,
  prmSwitchText = '',
  style,
}: HomePageHeaderProps) {
  const {components} = useAsyncLoadComponent(LENDERS, PageRouteEnum.HomePage);
  const Picker = components[HOME_PAGE_DEPARTMENT_PICKER_CODE];
  const picker = useRef<DepartmentPicker>(null);
  const [isPickerKnown, setPickerKnown] = useState(false);
  const keepPicker = useCallback((given: DepartmentPicker | null) => {
    picker.current = given;
    if (given) setPickerKnown(true);
  }, []);
  const withNews = hasUnread(useUnread()) ? rights.message : undefined;
  const may = (right: string) => authCodes.includes(right);
  const hasSettings = getHomePageConfigurableViewModuleId() !== undefined;
  // The channel's department picker selects a department as soon as it is loaded, which would undo an earlier switch.
  const canSwitch = may(rights.prmSwitch) && prmSwitchText !== '' && (!isChannel || isPickerKnown);
  const shown = actions.filter(({right}) => may(right) && (right !== rights.customHomeCard || hasSettings));

  async function handleVersionChange() {
    if (isChannel && picker.current?.setDepartment && prmSwitchParams && 'deptId' in prmSwitchParams) {
      // The picker loads the layout of the new department itself.
      if (await picker.current.setDepartment(prmSwitchParams.deptId)) return;
    }
    appEventBus.updateHomePageLayout(prmSwitchParams);
  }

  return (
    <View style={style}>
      <Background showBanner={showBanner} />
      <View style={styles.row}>
        <View style={styles.left}>
          {Picker && (
            <Picker
              whileLoading={null}
              moduleLoading={moduleLoading}
              showCompanySelector={false}
              // The picker is there even if it is hidden, because it sets the department for the cards.
              style={may(rights.departmentPicker) ? styles.picker : styles.hidden}
              departmentPickerProps={{
                ref: keepPicker,
                prefix: <Icon name="client-single" size={20} />,
                downIconName: 'down-filled',
                textStyle: styles.department,
                style: styles.inner,
              }}
            />
          )}
          {canSwitch && (
            <Pressable accessibilityRole="button" style={styles.switch} onPress={handleVersionChange}>
              <Icon name="refresh" size={14} color={colors.primary_6} />
              <Text style={styles.switchText}>{prmSwitchText}</Text>
            </Pressable>
          )}
        </View>
        {shown.map(({right, label, icon, appKey, routeName, params, record}) => (
          <Pressable
            key={right}
            accessibilityRole="button"
            accessibilityLabel={right === withNews ? '有未读消息' : label}
            hitSlop={8}
            onPress={() => {
              record?.();
              appEventBus.appNavigate(routeFromOutside({appKey, routeName, params: params?.()}));
            }}
          >
            <Icon name={icon} size={20} />
            {right === withNews && <View style={styles.dot} />}
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: 16,
    marginTop: safeTop(12),
    paddingBottom: 8,
    minHeight: 32,
  },
  left: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8},
  picker: {flexShrink: 1, paddingBottom: 0},
  hidden: {display: 'none'},
  inner: {paddingHorizontal: 0, backgroundColor: 'transparent'},
  department: {fontSize: 15, fontWeight: '500'},
  switch: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  switchText: {color: colors.primary_6, fontSize: 12},
  dot: {
    position: 'absolute',
    top: -1,
    right: -1,
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: colors.danger_6,
  },
});
