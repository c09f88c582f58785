import {ICON_FONT} from '@platform/components/iconFont';
import {Video, type VideoProps} from '@platform/media/Video';
import {Image, type StyleProp, Text, type TextStyle, View, type ViewProps} from 'react-native';
import {webStyle} from 'vantel/inner';

/** A plain image, because browsers cache pictures themselves. */
export const FastImage = Image;

export type MaterialIconsProps = {
  /** The name of an icon in the font Material Design: "play-arrow". */
  name: string;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
};

/** Nothing uses it yet. */
export const MaterialIcons = ({name, size = 24, color, style}: MaterialIconsProps) => (
  <Text aria-hidden style={[{fontFamily: ICON_FONT, fontSize: size, lineHeight: size, color}, style]}>
    {name.replaceAll('-', '_')}
  </Text>
);

export type BlurProps = ViewProps & {
  /** The radius in points by which the background is blurred. */
  blurAmount?: number;
};

/** Nothing uses it yet. */
export const Blur = ({blurAmount = 10, style, ...props}: BlurProps) => (
  <View {...props} style={[webStyle({backdropFilter: `blur(${blurAmount}px)`}), style]} />
);

export const VideoPlayer = (props: VideoProps) => <Video paused controls {...props} />;
