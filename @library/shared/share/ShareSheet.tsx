import {safeBottom} from '@platform/screen/safeArea';
import {useOpenSheet} from '@library/core/navigation';
import type {ReactNode} from 'react';
import {
  Image,
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {Drawer, type DrawerProps, fonts, Text, type Theme, useTheme, View} from 'vantel';

export type ShareTarget = {label: string; icon: ImageSourcePropType; onPress: () => void};

export type ShareSheetProps = Pick<
  DrawerProps,
  'zIndex' | 'fullScreen' | 'maskOpacity' | 'animationDuration' | 'onAnimationEnd'
> & {
  visible: boolean;
  /** Called by 取消, a press beside the sheet, the back key, and another page that opens. */
  onClose: () => void;
  targets: readonly ShareTarget[];
  title?: string;
  /** "drawer" is a white sheet at the bottom of the screen, "cards" floats above it. */
  frame?: 'drawer' | 'cards';
  /** Stands over the sheet, such as a hint at one of the targets. */
  above?: ReactNode;
  /** The style of the area with the targets. */
  contentStyle?: StyleProp<ViewStyle>;
  /** The style of the targets' names. */
  labelStyle?: StyleProp<TextStyle>;
  /** Stands between the title and the targets. */
  children?: ReactNode;
};

/** A sheet with the targets that something can be shared to, five in a row. A press doesn't close it. */
export function ShareSheet({
  visible,
  onClose,
  targets,
  title,
  frame = 'drawer',
  fullScreen = true,
  above,
  contentStyle,
  labelStyle,
  children,
  ...drawer
}: ShareSheetProps) {
  const looks = useTheme(sheetLooks);
  // Without `fullScreen` the sheet is a part of its page: it is covered with the page and is still open when the user
  // comes back.
  useOpenSheet(visible && fullScreen, onClose);
  const isCards = frame === 'cards';
  return (
    <Drawer
      aria-label={title || '分享'}
      {...drawer}
      fullScreen={fullScreen}
      visible={visible}
      drawerPosition="bottom"
      style={[looks.place, !!above && looks.whole]}
      onMaskPress={onClose}
    >
      {!!above && <View style={looks.above}>{above}</View>}
      <View style={isCards ? looks.card : looks.sheet}>
        {!!title && <Text style={looks.title}>{title}</Text>}
        {children}
        <View style={[looks.targets, contentStyle]}>
          {targets.map(({label, icon, onPress}) => (
            <Pressable key={label} accessibilityRole="button" style={looks.target} onPress={onPress}>
              <Image source={icon} style={looks.icon} />
              <Text style={[looks.label, isCards && looks.closeLabel, labelStyle]} numberOfLines={1}>
                {label}
              </Text>
            </Pressable>
          ))}
        </View>
        {!isCards && <View style={looks.line} />}
        {!isCards && <Cancel onPress={onClose} style={looks.cancelRow} textStyle={looks.cancel} />}
        {!isCards && <View style={looks.below} />}
      </View>
      {isCards && (
        <Cancel
          onPress={onClose}
          style={[looks.card, looks.cancelCard]}
          textStyle={[looks.cancel, looks.smallCancel]}
        />
      )}
    </Drawer>
  );
}

type CancelProps = {
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  textStyle: Parameters<typeof Text>[0]['style'];
};

const Cancel = ({onPress, style, textStyle}: CancelProps) => (
  <Pressable accessibilityRole="button" style={style} onPress={onPress}>
    <Text style={textStyle}>取消</Text>
  </Pressable>
);

/** Free space below the sheet, also on phones without a bar there. */
const BELOW = 20;

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    // The presses beside the sheet go to the mask behind it.
    place: {backgroundColor: 'transparent', pointerEvents: 'box-none'},
    whole: {height: '100%'},
    above: {flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none'},
    sheet: {
      borderTopLeftRadius: theme.border_radius_xxl,
      borderTopRightRadius: theme.border_radius_xxl,
      backgroundColor: theme.color_bg_white,
    },
    card: {
      marginHorizontal: 16,
      borderRadius: theme.border_radius_xxl,
      backgroundColor: theme.color_bg_white,
    },
    title: {
      paddingTop: 16,
      ...fonts.h3,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
      textAlign: 'center',
    },
    targets: {flexDirection: 'row', flexWrap: 'wrap', minHeight: 90, paddingBottom: 24, paddingHorizontal: 8},
    target: {width: '20%', alignItems: 'center', marginTop: 24},
    icon: {width: 50, height: 50},
    label: {marginTop: 8, fontSize: 12, lineHeight: 17, color: theme.color_text_placeholder},
    closeLabel: {marginTop: 6},
    line: {height: StyleSheet.hairlineWidth, backgroundColor: theme.color_divider_line},
    cancelRow: {alignItems: 'center', paddingTop: 14, paddingBottom: 14},
    below: {height: safeBottom(), minHeight: BELOW},
    cancel: {...fonts.h3, color: theme.color_text_title},
    cancelCard: {
      alignItems: 'center',
      marginTop: 10,
      marginBottom: safeBottom(BELOW),
      paddingVertical: 14,
    },
    smallCancel: fonts.h5,
  });
