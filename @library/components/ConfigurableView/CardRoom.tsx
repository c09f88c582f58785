import {onUserReset} from '@library/core/userReset';
import {type ReactNode, useEffect, useEffectEvent, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';

/** By then also a slow network has brought the cards: one that has less to show than the last time gives its room back. */
const LONGEST = 6000;

/** How high each card was last: the home page is built anew when the user comes back to it. */
const heights = new Map<string, number>();
onUserReset(() => heights.clear());

export type CardRoomProps = {
  /** Tells the card from all others, also from itself in another department. */
  place: string;
  /** The card's distance from the one above it. */
  gap: number;
  /** No card is seen above it: its distance isn't either. */
  isFirst: boolean;
  /** A card that shows nothing is 0 high. */
  onHeight: (height: number) => void;
  children: ReactNode;
};

/** Holds the height that the card had last until the card is there: what lies below it doesn't jump. */
export function CardRoom({place, gap, isFirst, onHeight, children}: CardRoomProps) {
  const looks = useTheme(roomLooks);
  const [held, setHeld] = useState(() => heights.get(place) ?? 0);
  const height = useRef(0);
  const end = () => {
    heights.set(place, height.current);
    setHeld(0);
  };

  const giveBack = useEffectEvent(end);
  useEffect(() => {
    const timer = setTimeout(giveBack, LONGEST);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View
      style={{minHeight: held, marginTop: isFirst ? -gap : 0}}
      onLayout={({nativeEvent}) => onHeight(nativeEvent.layout.height)}
    >
      {held > gap && <View style={[looks.ground, {top: gap}]} />}
      <View
        onLayout={({nativeEvent}) => {
          height.current = nativeEvent.layout.height;
          if (height.current >= held) end();
        }}
      >
        {children}
      </View>
    </View>
  );
}

const roomLooks = (theme: Theme) =>
  StyleSheet.create({
    ground: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      left: 0,
      borderRadius: theme.border_radius_md,
      backgroundColor: theme.white,
    },
  });
