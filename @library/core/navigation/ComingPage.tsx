import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {Icon, type Theme, useTheme, View} from 'vantel';

/** Most pages are there sooner: nothing flickers then. */
const PATIENCE = 300;

/** On a slow line, in the place of a page whose code is on its way. */
export function ComingPage() {
  const looks = useTheme(comingLooks);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    isLate && (
      <View accessibilityLabel="加载中" style={looks.page}>
        <Icon name="loading" size="lg" color={looks.icon.color} />
      </View>
    )
  );
}

const comingLooks = (theme: Theme) => ({
  ...StyleSheet.create({page: {flex: 1, alignItems: 'center', justifyContent: 'center'}}),
  icon: {color: theme.color_brand_primary},
});
