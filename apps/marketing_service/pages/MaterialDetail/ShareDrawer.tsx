import {usePageNavigation} from '@library/core/navigation';
import {ShareSheet} from '@library/shared/share';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme} from 'vantel';
import type {LearningMaterial, ShareCustomer} from '../../api';
import {BUSINESS_LINE_TYPE, CONTENT_TYPE} from '../../content/codes';
import {type LinkChannel, shareConfig} from './channels';
import {SLIDE_TIME} from './waits';

const isOwnVideo = ({uploadType, contextType}: LearningMaterial) =>
  (uploadType ?? BUSINESS_LINE_TYPE.SELF_OWN) === BUSINESS_LINE_TYPE.SELF_OWN &&
  (contextType ?? CONTENT_TYPE.VIDEO) === CONTENT_TYPE.VIDEO;

export type ShareDrawerProps = {
  visible: boolean;
  material: LearningMaterial;
  /** Whether the user may choose the customer for whom he shares. */
  canChooseCustomer: boolean;
  customer: ShareCustomer | undefined;
  onCustomerChosen: (customer: ShareCustomer) => void;
  onShare: (channel: LinkChannel | 'poster') => void;
  onClose: () => void;
};

/** Chooses the way to share a material, and the customer for whom it is shared. */
export function ShareDrawer({
  visible,
  material,
  canChooseCustomer,
  customer,
  onCustomerChosen,
  onShare,
  onClose,
}: ShareDrawerProps) {
  const looks = useTheme(drawerLooks);
  const {navigateNext} = usePageNavigation<'marketing_service'>();
  const selectCustomer = () =>
    navigateNext({routeName: 'CustomerSelectList', params: {onSelect: onCustomerChosen}});
  return (
    <ShareSheet
      visible={visible}
      // Not over the whole screen, as the page on which a customer is chosen has to cover it.
      fullScreen={false}
      animationDuration={SLIDE_TIME}
      targets={(isOwnVideo(material) ? shareConfig.slice(0, -2) : shareConfig).map(
        ({channel, label, icon}) => ({label, icon, onPress: () => onShare(channel)}),
      )}
      labelStyle={looks.label}
      onClose={onClose}
    >
      {canChooseCustomer && (
        <Pressable accessibilityRole="button" style={looks.customer} onPress={selectCustomer}>
          <Text style={[looks.name, !customer && looks.hint]} numberOfLines={1}>
            {customer?.customerName ?? '请选择此次分享的客户'}
          </Text>
          <Icon name="right" size={14} color={looks.hint.color} />
        </Pressable>
      )}
    </ShareSheet>
  );
}

const drawerLooks = (theme: Theme) =>
  StyleSheet.create({
    label: {fontSize: 10},
    customer: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 16,
      paddingVertical: 14,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.color_divider_line,
    },
    name: {flex: 1, ...fonts.h5, color: theme.color_text_title},
    hint: {color: theme.color_text_placeholder},
  });
