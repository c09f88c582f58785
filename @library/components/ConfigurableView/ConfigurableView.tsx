import {VeskCollector, getCurrentPageId} from '@library/common/analytics';
import {HOME_PAGE_DEPARTMENT_PICKER_CODE} from '@library/common/constants/homePage';
import {logger} from '@library/common/monitoring';
import {pageInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import type {Id} from '@library/core/id';
import {useNav} from '@library/core/navigation';
import {FailureBoundary} from '@platform/components/FailureBoundary';
import {createContext, type ErrorInfo, useEffect, useMemo, useRef, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Icon, LoadingStatus, Text, type Theme, useTheme, View} from 'vantel';
import {EndNotice} from 'vantel/inner';
import {getRenderConfig} from './renderConfig';
import type {AreaScope, Frame, LayoutInfo} from './types';
import {type AreaState, type OnConfigUpdate, useAreaConfig} from './useAreaConfig';

const FILE = 'common_bundle: /@library/components/ConfigurableView/index';
const AFTER_LAYOUT = 32;

export type ConfigurableViewState = AreaState & {readonly layoutInfo: LayoutInfo};

/** The state of an area for its cards. */
export const ConfigurableViewContext = createContext<ConfigurableViewState>({
  loading: true,
  componentMap: {},
  layoutInfo: {},
});

export type ConfigurableViewProps = {
  moduleId: Id;
  /** The department or salesperson to whom the cards belong. */
  reqParams?: AreaScope;
  isAuditorRole?: boolean;
  /** Called with each new configuration. If it gives another one, the area uses that. */
  onConfigUpdate?: OnConfigUpdate;
  onLayout?: (frame: Frame) => void;
  moduleLoading?: boolean;
  appKey?: string;
  style?: StyleProp<ViewStyle>;
};

/** Measures a view shortly after its layout. */
function useFrame(onFrame: (frame: Frame) => void) {
  const view = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const onLayout = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      view.current?.measure((x, y, width, height, pageX, pageY) =>
        onFrame({x, y, width, height, pageX, pageY}),
      );
    }, AFTER_LAYOUT);
  };
  return {ref: view, onLayout};
}

export const collectEditButtonPress = () =>
  VeskCollector.collectEvent('func_operation', {
    params: {
      source: '首页',
      func_type: '自定义首页卡片',
      func_type_id: 'FO0001025',
      current_page_id: getCurrentPageId(),
    },
  });

/** An area of cards that the back end chooses and micro-apps lend. */
export function ConfigurableView({
  moduleId,
  reqParams,
  isAuditorRole = false,
  onConfigUpdate,
  onLayout,
  moduleLoading = false,
  appKey,
  style,
}: ConfigurableViewProps) {
  const looks = useTheme(areaLooks);
  const {currentName} = useNav();
  const {loading, config, componentMap, lacksCards, retry} = useAreaConfig({
    moduleId,
    scope: reqParams,
    moduleLoading,
    onConfigUpdate,
  });
  const [layoutInfo, setLayoutInfo] = useState<LayoutInfo>({});
  const container = useFrame(frame => {
    setLayoutInfo(old => ({...old, container: frame}));
    onLayout?.(frame);
  });
  const editButton = useFrame(frame => setLayoutInfo(old => ({...old, editButton: frame})));
  const context = useMemo(
    () => ({loading, config, componentMap, layoutInfo}),
    [loading, config, componentMap, layoutInfo],
  );

  const {authCodes} = pageInstance.getHomePageLayout();
  const {cards, pickerAt, edit} = getRenderConfig(config, componentMap, {
    isAuditorRole,
    currentName,
    authCodes: authCodes ?? [],
  });
  const Picker = componentMap[HOME_PAGE_DEPARTMENT_PICKER_CODE] ?? componentMap['dataBoard'];
  const report = (error: unknown, info: ErrorInfo) =>
    logger.error(error, {position: 'ConfigurationView', ...info, moduleId, file: FILE});

  const openSettings = () => {
    collectEditButtonPress();
    appEventBus.appNavigate({appKey: 'ostrel_biz_app', routeName: 'CustomComponentPage', params: {moduleId}});
  };
  const notice = (
    <EndNotice status={loading ? LoadingStatus.Loading : LoadingStatus.LoadedFailure} onRetry={retry} />
  );
  return (
    <ConfigurableViewContext value={context}>
      <View {...container} style={[looks.area, style]}>
        {!config && notice}
        {cards.flatMap((card, at) => {
          const Card = componentMap[card.code];
          const hasPicker = at === pickerAt && Picker !== undefined;
          return [
            // Stays the same above another card: the user may be choosing in it.
            hasPicker && (
              <FailureBoundary key="picker" onFailure={report}>
                <Picker whileLoading={null} moduleLoading={moduleLoading} appKey={appKey} />
              </FailureBoundary>
            ),
            <FailureBoundary key={card.id} onFailure={report}>
              {Card && (
                <Card
                  style={{marginTop: at === 0 || hasPicker ? 0 : 10}}
                  config={card}
                  appKey={appKey}
                  layoutInfo={layoutInfo}
                  moduleLoading={loading}
                  // Nobody misses a card that shows nothing.
                  {...(card.order < 0 && {whileLoading: null})}
                />
              )}
            </FailureBoundary>,
          ];
        })}
        {config && lacksCards && notice}
        {edit.show && (
          <View {...editButton} style={looks.edit}>
            <Pressable accessibilityRole="button" style={looks.editButton} onPress={openSettings}>
              {edit.isFirst ? (
                <Icon name="plus-filled" size={16} color={colors.success_6} />
              ) : (
                <Icon name="edit-pan" size={16} color={colors.grey_9} />
              )}
              <Text style={looks.editText}>{edit.title}</Text>
            </Pressable>
          </View>
        )}
      </View>
    </ConfigurableViewContext>
  );
}

const areaLooks = (theme: Theme) =>
  StyleSheet.create({
    area: {flexDirection: 'column'},
    edit: {alignSelf: 'center', marginVertical: theme.margin_xs},
    editButton: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: theme.padding_lg,
      paddingVertical: theme.padding_sm,
      borderRadius: 20,
      backgroundColor: theme.color_bg_white,
    },
    editText: {color: theme.color_text_content, fontSize: theme.font_size_tip},
  });
