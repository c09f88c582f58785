import {getObjectItem, rememberObject} from '@library/common/session';
import {type Ref, useEffect, useImperativeHandle, useState} from 'react';
import {Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {colors, Icon, type IconName, Text, View} from 'vantel';
import {isoDay} from 'vantel/inner';

export type PopTipHandle = {close(): void};

export type PopTipProps = {
  ref?: Ref<PopTipHandle>;
  text: string;
  /** The key under which the phone remembers that the user has closed the tip. */
  storageKey: string;
  /** First and last day, as "YYYY-MM-DD". Without them the tip doesn't show. */
  effectTime?: readonly [string, string];
  showCloseIcon?: boolean;
  /** Called after the tip has closed. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  arrowIconStyle?: StyleProp<ViewStyle>;
  arrowIconName?: IconName;
  arrowIconColor?: string;
};

/** Whether today is one of the days; without days it isn't. */
export function isWithin([first, last]: readonly (string | undefined)[]): boolean {
  const today = isoDay(new Date());
  return first !== undefined && last !== undefined && first <= today && today <= last;
}

/** Announces something above its parent for some days, until the user closes it. */
export function PopTip({
  ref,
  text,
  storageKey,
  effectTime,
  showCloseIcon = true,
  onPress,
  style,
  textStyle,
  arrowIconStyle,
  arrowIconName = 'down-filled',
  arrowIconColor = '#3d3d3d',
}: PopTipProps) {
  const [isVisible, setVisible] = useState(false);
  const [first, last] = effectTime ?? [];
  useEffect(() => {
    let isCurrent = true;
    const look = async () => {
      const {closed} = await getObjectItem(storageKey, {closed: 0});
      if (isCurrent) setVisible(!closed && isWithin([first, last]));
    };
    void look();
    return () => {
      isCurrent = false;
    };
  }, [storageKey, first, last]);

  const close = () => {
    setVisible(false);
    rememberObject(storageKey, {closed: 1});
  };
  useImperativeHandle(ref, () => ({close}));

  if (!isVisible) return null;
  return (
    <Pressable
      accessibilityRole="button"
      style={[styles.place, style]}
      onPress={() => {
        close();
        onPress?.();
      }}
    >
      <View style={styles.bubble}>
        <Text style={[styles.text, textStyle]}>{text}</Text>
        {showCloseIcon && <Icon name="close" size={14} color={colors.white} />}
      </View>
      <Icon name={arrowIconName} size={20} color={arrowIconColor} style={[styles.arrow, arrowIconStyle]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The tip may be wider than its parent.
  place: {
    position: 'absolute',
    bottom: '100%',
    zIndex: 1,
    width: 'max-content' as ViewStyle['width'],
    alignItems: 'center',
  },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 6,
    backgroundColor: '#3d3d3d',
  },
  text: {fontSize: 12, color: colors.white},
  arrow: {marginTop: -9},
});
