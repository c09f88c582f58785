import {Collapse} from '@library/shared/ui';
import {useEffect, useState} from 'react';
import {Easing, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';

const WAIT = 1000;
const SHOWN = 2100;

/** Shows the result of each refresh for a while. */
export function RefreshHint({refreshes, hasFailed}: {refreshes: number; hasFailed: boolean}) {
  const looks = useTheme(hintLooks);
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    if (refreshes === 0) return undefined;
    const timers = [setTimeout(() => setOpen(true), WAIT), setTimeout(() => setOpen(false), WAIT + SHOWN)];
    return () => timers.forEach(clearTimeout);
  }, [refreshes]);

  return (
    <Collapse isOpen={isOpen} dropsContent duration={100} easing={Easing.linear}>
      <View style={looks.hint}>
        <Icon name={hasFailed ? 'close' : 'check'} size={24} color={looks.icon.color} />
        <Text style={looks.text}>{hasFailed ? '刷新失败' : '刷新成功'}</Text>
      </View>
    </Collapse>
  );
}

const hintLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    hint: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, height: 56},
    text: {fontSize: 14, color: theme.color_text_content},
  }),
  icon: {color: theme.color_brand_primary},
});
