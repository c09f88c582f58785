import {gradientColors} from '@library/common/constants/homePage';
import {OstrelCarousel} from '@library/components/obrel';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import {webStyle} from 'vantel/inner';

/** The background at the top of the home page: a plain gradient, or the colour of the visible banner. */
export const Background = ({showBanner}: {showBanner: boolean}) =>
  showBanner ? (
    <>
      <OstrelCarousel.GradientBg />
      <OstrelCarousel.BlurView />
    </>
  ) : (
    <View style={styles.gradient} />
  );

const styles = StyleSheet.create({
  gradient: webStyle({
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 178,
    backgroundImage: `linear-gradient(${gradientColors.join(', ')})`,
    pointerEvents: 'none',
  }),
});
