import {Highlight} from '@library/shared/ui';
import {useContext} from 'react';
import {Pressable} from 'react-native';
import {colors, fonts} from '@norrvik-tesk/vantel';
import {FullScreenContext, LandSpaceDialog} from './fullScreen';

export type NameTextProps = {
  name: string;
  title: string;
  /** The search text, which is highlighted. */
  word?: string | undefined;
  /** One line by default. */
  numberOfLines?: number;
  /** Whether the name is a heading. */
  isHeading?: boolean;
  onPress?: () => void;
};

/** A name, cut to the room there is; a press shows all of it. */
export function NameText({name, title, word, numberOfLines = 1, isHeading = false, onPress}: NameTextProps) {
  const isFullScreen = useContext(FullScreenContext);
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={{top: 8, bottom: 8}}
      style={inside}
      onPress={() => {
        LandSpaceDialog.alert({title, content: name, okText: '我知道了'}, isFullScreen);
        onPress?.();
      }}
    >
      <Highlight
        text={name}
        word={word?.trim()}
        style={isHeading ? heading : look}
        numberOfLines={numberOfLines}
      />
    </Pressable>
  );
}

const inside = {maxWidth: '100%'} as const;
const look = {...fonts.h7, color: colors.grey_11};
const heading = {...fonts.h2, fontWeight: '500', color: colors.grey_11} as const;
