import {onUserReset} from '@library/core/userReset';
import {type ReactNode, useEffect, useEffectEvent, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';

/**
 * Milliseconds after which a card that hasn't loaded gives its place back. By then it has loaded even on a slow
 * network, or has less to show than the last time.
 */
const LONGEST = 6000;

/**
 * The last height of each card, less what a press has opened in it: the home page is built anew when the user comes back
 * to it, and then most of that is closed. What he has closed may stay so.
 */
const heights = new Map<string, number>();
onUserReset(() => heights.clear());

/** By how much the white ground lies below the card, whose corners are round. */
const CORNER = 8;

export type CardRoomProps = {
  /** Identifies the card, also by its department. */
  place: string;
  /** The card's distance from the one above it. */
  gap: number;
  /** There is no visible card above this one, so it has no gap. */
  isFirst: boolean;
  /** Gets the card's height; 0 if it shows nothing. */
  onHeight: (height: number) => void;
  children: ReactNode;
};

/** Keeps a card's place at its last height until it has loaded, so that the cards below don't jump. */
export function CardRoom({place, gap, isFirst, onHeight, children}: CardRoomProps) {
  const looks = useTheme(roomLooks);
  const [held, setHeld] = useState(() => heights.get(place) ?? 0);
  const [filled, setFilled] = useState(0);
  const height = useRef(0);
  const wasPressed = useRef(false);
  const end = () => {
    if (!wasPressed.current) heights.set(place, height.current);
    setHeld(0);
  };
  useEffect(
    () => () => {
      // Only now, because a card is also lower while it loads what a press has asked for.
      if (wasPressed.current) heights.set(place, Math.min(heights.get(place) ?? Infinity, height.current));
    },
    [place],
  );

  const giveBack = useEffectEvent(end);
  useEffect(() => {
    const timer = setTimeout(giveBack, LONGEST);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View
      style={{minHeight: held, marginTop: isFirst ? -gap : 0}}
      onLayout={({nativeEvent}) => onHeight(nativeEvent.layout.height)}
      // Scrolling cancels the pointer instead.
      onPointerUp={() => (wasPressed.current = true)}
    >
      {held > gap && <View style={[looks.ground, {top: Math.max(gap, filled - CORNER)}]} />}
      <View
        onLayout={({nativeEvent}) => {
          height.current = nativeEvent.layout.height;
          if (height.current >= held) end();
          else setFilled(height.current);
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
