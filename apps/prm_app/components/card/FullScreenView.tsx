import {LandscapeScreen} from '@library/shared/ui/landscape';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {FullScreenContext} from './fullScreen';

export type FullScreenViewProps = {name: string; onExitFullScreen: () => void; children: ReactNode};

/** A card's table over the whole screen, on its side. */
export function FullScreenView({name, onExitFullScreen, children}: FullScreenViewProps) {
  const looks = useTheme(viewLooks);
  return (
    <LandscapeScreen name={name} onLeave={onExitFullScreen}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="退出全屏"
        hitSlop={8}
        style={looks.close}
        onPress={onExitFullScreen}
      >
        <Icon name="close" size={14} color={looks.sign.color} />
      </Pressable>
      <FullScreenContext value>
        <View style={looks.content}>{children}</View>
      </FullScreenContext>
    </LandscapeScreen>
  );
}

const viewLooks = (theme: Theme) =>
  StyleSheet.create({
    close: {
      alignSelf: 'flex-end',
      margin: 8,
      paddingHorizontal: 12,
      paddingVertical: 4,
      borderRadius: 12,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.grey_5,
    },
    sign: {color: theme.grey_11},
    content: {flex: 1},
  });
