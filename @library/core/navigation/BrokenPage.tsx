import {safeTop} from '@platform/screen/safeArea';
import {StyleSheet} from 'react-native';
import {Header, Placeholder, type Theme, useTheme, View} from 'vantel';
import appEventBus from '../eventBus';

type Props = {onBack?: () => void; onRetry: () => void};

/** Replaces a page that can't be drawn, with buttons to go back and to try again. */
export function BrokenPage({onBack = () => appEventBus.navigateBack(), onRetry}: Props) {
  const looks = useTheme(brokenLooks);
  return (
    <View style={looks.page}>
      <Header title="" leftNode={[{iconType: 'back', handler: onBack}]} style={looks.header} />
      <Placeholder title="页面出错" buttonText="重试" onPress={onRetry} />
    </View>
  );
}

const brokenLooks = (theme: Theme) =>
  StyleSheet.create({
    page: {flex: 1, backgroundColor: theme.color_bg_base},
    header: {marginTop: safeTop()},
  });
