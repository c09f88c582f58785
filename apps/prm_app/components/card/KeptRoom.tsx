import {type ReactNode, useState} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {View} from '@norrvik-tesk/vantel';

export type KeptRoomProps = {
  loading: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Keeps its height while its content loads, so that what lies below doesn't jump. */
export function KeptRoom({loading, style, children}: KeptRoomProps) {
  const [height, setHeight] = useState(0);
  return (
    <View
      style={[style, loading && {minHeight: height}]}
      onLayout={({nativeEvent}) => {
        if (!loading) setHeight(nativeEvent.layout.height);
      }}
    >
      {children}
    </View>
  );
}
