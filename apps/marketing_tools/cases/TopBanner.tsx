import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';

export type TopBannerProps = {
  text: string;
  onPress?: () => void;
  /** Draws a cross that hides the banner for good. No page uses it yet. */
  onCancel?: () => void;
};

/** A line above a list, and a link if it leads somewhere. */
export function TopBanner({text, onPress, onCancel}: TopBannerProps) {
  const looks = useTheme(bannerLooks);
  const [isShown, setShown] = useState(true);
  const cancel = () => {
    setShown(false);
    onCancel?.();
  };
  if (!isShown) return null;
  return (
    <View>
      <Pressable
        accessibilityRole={onPress && 'link'}
        disabled={!onPress}
        style={[looks.banner, onCancel && looks.spread]}
        onPress={onPress}
      >
        <Text style={looks.text}>{text}</Text>
      </Pressable>
      {onCancel && (
        <Pressable accessibilityRole="button" accessibilityLabel="关闭" style={looks.cross} onPress={cancel}>
          <Icon name="close" size={16} color={looks.text.color} />
        </Pressable>
      )}
    </View>
  );
}

const bannerLooks = (theme: Theme) =>
  StyleSheet.create({
    banner: {alignItems: 'center', padding: 12, backgroundColor: theme.primary_1},
    spread: {alignItems: 'flex-start', paddingRight: 40},
    text: {fontSize: 14, color: theme.color_brand_primary},
    cross: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      right: 0,
      justifyContent: 'center',
      paddingHorizontal: 12,
    },
  });
