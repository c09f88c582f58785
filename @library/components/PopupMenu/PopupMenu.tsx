import {useOpenSheet} from '@library/core/navigation';
import {safeBottom, safeTop} from '@platform/screen/safeArea';
import {Animated, Pressable, type StyleProp, StyleSheet, type TextStyle} from 'react-native';
import {Icon, type IconProps, Portal, Text, type Theme, useTheme, View} from 'vantel';
import {Mask, usePresence} from 'vantel/inner';

export type PopupItem = {text: string; icon?: IconProps; textStyle?: StyleProp<TextStyle>};

export type PopupMenuProps<Item extends PopupItem> = {
  isOpen: boolean;
  items: readonly Item[];
  /** The place of the menu's button: the last one in the header, or the first one in a footer. */
  from?: 'header' | 'footer';
  /** Called by a press beside the menu, the back key, an item, and another page that opens. */
  onClose: () => void;
  onChosen: (item: Item) => void;
};

const HEADER_HEIGHT = 48;
const FOOTER_HEIGHT = 50;
const DURATION = 100;

/** A menu that unfolds from its button, above a darkened page. */
export function PopupMenu<Item extends PopupItem>({
  isOpen,
  items,
  from = 'header',
  onClose,
  onChosen,
}: PopupMenuProps<Item>) {
  const looks = useTheme(popupLooks);
  const {progress, isPresent} = usePresence(isOpen, DURATION);
  useOpenSheet(isOpen, onClose);

  if (!isPresent) return null;
  const scale = progress.interpolate({inputRange: [0, 1], outputRange: [isOpen ? 0 : 0.7, 1]});
  return (
    <Portal zIndex={100}>
      <Mask isOpen={isOpen} progress={progress} opacity={0.7} onPress={onClose} />
      <Animated.View accessibilityRole="menu" style={[looks.menu, places[from], {transform: [{scale}]}]}>
        {items.map((item, at) => (
          <View key={`${at} ${item.text}`}>
            {at > 0 && <View style={looks.line} />}
            <Pressable
              accessibilityRole="menuitem"
              style={looks.item}
              // While the menu closes, a second press must not choose again.
              disabled={!isOpen}
              onPress={() => {
                onClose();
                onChosen(item);
              }}
            >
              {item.icon && <Icon size={16} {...item.icon} style={looks.icon} />}
              <Text style={[looks.text, item.textStyle]}>{item.text}</Text>
            </Pressable>
          </View>
        ))}
      </Animated.View>
    </Portal>
  );
}

const places = StyleSheet.create({
  header: {top: safeTop(HEADER_HEIGHT), right: 12, transformOrigin: 'top right'},
  footer: {bottom: safeBottom(FOOTER_HEIGHT), left: 12, transformOrigin: 'bottom left'},
});

const popupLooks = (theme: Theme) =>
  StyleSheet.create({
    menu: {
      position: 'absolute',
      minWidth: 120,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.color_bg_white,
      shadowColor: theme.black,
      shadowOpacity: 0.1,
      shadowRadius: 8,
    },
    line: {
      height: StyleSheet.hairlineWidth,
      marginHorizontal: theme.padding_md,
      backgroundColor: theme.color_divider_line,
    },
    item: {flexDirection: 'row', alignItems: 'center', padding: theme.padding_md},
    icon: {marginRight: theme.padding_sm},
    text: {
      color: theme.color_text_title,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
    },
  });
