import {useIsPageStill} from '@library/core/navigation';
import {StyleSheet} from 'react-native';
import {Icon, type Theme, useTheme, View} from 'vantel';

/**
 * Covers the content of a page, by default while the page is being sent. The header and the back key still work, because
 * that may take long on a weak network. Draw it as the last child of the page.
 */
export function WaitingCover({visible}: {visible?: boolean}) {
  const looks = useTheme(coverLooks);
  const isStill = useIsPageStill();
  if (!(visible ?? isStill)) return null;
  return (
    <View role="status" aria-label="加载中" style={looks.cover}>
      <Icon name="loading" size="lg" color={looks.icon.color} />
    </View>
  );
}

const coverLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    cover: {
      ...StyleSheet.absoluteFillObject,
      alignItems: 'center',
      paddingTop: 160,
      backgroundColor: 'rgba(0, 0, 0, 0.3)',
    },
  }),
  icon: {color: theme.grey_6},
});
