import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Icon, type Theme, useTheme, View} from 'vantel';

/** Milliseconds before the page is drawn. Most pages are loaded sooner, and a short loading state would flicker. */
const PATIENCE = 300;

/** Replaces a page, or a part that an app lends to one, whose code is being loaded. */
export function ComingPage() {
  const looks = useTheme(comingLooks);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    isLate && (
      <View accessibilityRole="image" accessibilityLabel="加载中" style={looks.page}>
        <Icon name="loading" size="lg" color={looks.icon.color} />
      </View>
    )
  );
}

const comingLooks = (theme: Theme) => ({
  ...StyleSheet.create({page: {flex: 1, minHeight: 56, alignItems: 'center', justifyContent: 'center'}}),
  icon: {color: theme.color_brand_primary},
});
