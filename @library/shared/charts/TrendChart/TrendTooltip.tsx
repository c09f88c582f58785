import type {ReactNode} from 'react';
import {type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {fonts, Text, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import type {TrendData, TrendTooltipData} from './data';

export type TrendTooltipProps = {
  data: TrendTooltipData;
  trendData: TrendData;
  renderContent?: (data: TrendTooltipData, trendData: TrendData) => ReactNode;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
};

const asText = (content: ReactNode) =>
  typeof content === 'string' || typeof content === 'number' ? (
    <Text style={styles.text}>{content}</Text>
  ) : (
    content
  );

export const TrendTooltip = ({data, trendData, renderContent, style, onLayout}: TrendTooltipProps) => (
  <View style={[styles.box, style]} onLayout={onLayout}>
    {renderContent?.(data, trendData) || (
      <>
        <Text style={styles.text}>{data.title}</Text>
        {data.items.map(({key, color, displayName, displayValue}) => (
          <View key={key} style={styles.row}>
            <View style={[styles.line, {backgroundColor: color}]} />
            <View style={styles.name}>{asText(displayName)}</View>
            {asText(displayValue)}
          </View>
        ))}
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: webStyle({
    position: 'absolute',
    top: 5,
    zIndex: 99,
    gap: 4,
    padding: 8,
    borderRadius: 4,
    backgroundColor: 'rgba(255, 255, 255, 0.95)',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.15)',
    pointerEvents: 'none',
  }),
  row: {flexDirection: 'row', alignItems: 'center'},
  line: {width: 10, height: 3, marginRight: 4},
  name: {flexGrow: 1, marginRight: 12},
  text: webStyle({...fonts.h7, color: '#323335', whiteSpace: 'nowrap'}),
});
