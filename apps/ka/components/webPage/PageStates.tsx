import {StyleSheet, useWindowDimensions} from 'react-native';
import {colors, Icon, Placeholder, Text, type Theme, useFailedLoad, useTheme, View} from 'vantel';

/** Over a web page that is still loading. */
export function PageLoading({text, color = colors.grey_9}: {text?: string; color?: string}) {
  const looks = useTheme(pageLooks);
  return (
    <View style={looks.page}>
      <Icon name="loading" color={color} />
      {text && <Text style={looks.text}>{text}</Text>}
    </View>
  );
}

/** Stands in place of a web page that can't be shown, until the network or the VPN is back. */
export function PageFailed({onRetry}: {onRetry: () => void}) {
  useFailedLoad(true, onRetry);
  const looks = useTheme(pageLooks);
  const {width} = useWindowDimensions();
  const scale = width / DESIGN_WIDTH;
  return (
    <Placeholder
      type="offline"
      title="请检查网络状态访问"
      description="本页面需连接公司内网或VPN"
      buttonText="刷新"
      onPress={onRetry}
      style={[looks.page, looks.failed]}
      customerStyle={{
        imageStyle: {width: 144 * scale, height: 99 * scale, marginBottom: 16},
        titleStyle: looks.small,
        descriptionStyle: looks.small,
      }}
    />
  );
}

const DESIGN_WIDTH = 375;

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: theme.padding_sm,
      backgroundColor: theme.color_bg_base,
    },
    // The picture keeps its own distance.
    failed: {gap: 0},
    text: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
    },
    small: {
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      fontWeight: theme.font_weight_regular,
    },
  });
