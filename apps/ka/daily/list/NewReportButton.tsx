import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useEffect} from 'react';
import {Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {Icon, type Theme, useTheme} from 'vantel';
import {reportListEvents} from './events';

/** In milliseconds: by then the lists have been asked for. */
const UNTIL_QUIET = 1000;

const SIZE = 54;
const bottomOf = (screenHeight: number) => screenHeight * 0.126;

/** The room at the end of a list, so that the button covers no card for good. */
export const roomForButton = (screenHeight: number) => bottomOf(screenHeight) + SIZE + 12;

/** Floats over the lists, and below the opened calendar. */
export function NewReportButton() {
  const looks = useTheme(buttonLooks);
  const {width, height} = useWindowDimensions();
  const {navigateNext} = usePageNavigation<'ka'>();
  const {check: isInFront} = usePageInFront();
  // Loads the code of the page for new reports ahead of time. If that fails, the page loads it itself.
  useEffect(() => {
    const loadPage = () => {
      import('../../pages/DailyReportCreate/DailyReportCreate').catch(() => {});
      import('../cards/containers').catch(() => {});
    };
    const timer = setTimeout(loadPage, UNTIL_QUIET);
    return () => clearTimeout(timer);
  }, []);
  const write = () => {
    if (!isInFront()) return;
    reportListEvents.collectCreateNewReport();
    navigateNext({routeName: 'DailyReportCreate'});
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="新建日报"
      style={[looks.button, {right: width * 0.064, bottom: bottomOf(height)}]}
      onPress={write}
    >
      <Icon name="plus" size={24} color={looks.plus.color} />
    </Pressable>
  );
}

const buttonLooks = (theme: Theme) =>
  StyleSheet.create({
    button: {
      position: 'absolute',
      zIndex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      width: SIZE,
      height: SIZE,
      borderRadius: SIZE / 2,
      backgroundColor: theme.color_brand_primary,
      boxShadow: '0 4px 12px rgba(76, 47, 251, 0.3)',
    },
    plus: {color: theme.color_text_white},
  });
