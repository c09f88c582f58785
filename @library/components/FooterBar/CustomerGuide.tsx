/*
 * Lays a dark cover over the window that leaves one tab of the footer visible, with a text, a
 * button and an arrow above it. Three absolute views make the picture: a dark panel down to the
 * footer's top, a view over the footer whose thick borders leave a clear window at the tab, and a
 * white frame around that window. They depend on the same measured frames, so the parts must be
 * changed together.
 */
import {SAFE_AREA_CONSTANTS} from '@library/common/platformUtils';
import {Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {colors, fonts, Icon, Text, View} from 'vantel';
import type {GuideProps} from './guide';

/**
 * Each line is also its own React key, so no two may be equal.
 */
const lines = [
  '【客户】模块全面升级！',
  '看公司、看集团更快一步！',
  '在原有cid粒度列表外，新增集团、公司资质粒度实时数据和快捷筛选。',
];
/**
 * Translucent, so the dark areas must meet without overlapping, or a darker strip would show.
 */
const DIM = 'rgba(0, 0, 0, 0.6)';

/** Darkens the app around the customer tab and explains what is new there. */
export function CustomerGuide({footerLayout, tabLayouts, onRequestClose}: GuideProps) {
  const {width, height} = useWindowDimensions();
  const tab = tabLayouts['customer'];
  // Without a measured frame there is no place to point at.
  if (!tab) return null;
  const {bottom_height: below, header_height: above} = SAFE_AREA_CONSTANTS;
  // The distance from the window's bottom to the footer's top, plus the header inset. It is where
  // the panel ends and the hole begins. In a window 400 wide, a tab at x 150 with width 50 gets
  // side borders of 154 and 204, which leaves 42 clear; the white frame, 4 thick, covers the rest
  // of the tab's 50.
  const footerHeight = height - footerLayout.y + above;
  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={[styles.dim, {bottom: footerHeight}]}>
        {lines.map(line => (
          <Text key={line} style={styles.text}>
            {line}
          </Text>
        ))}
        <Pressable accessibilityRole="button" style={styles.button} onPress={onRequestClose}>
          <Text style={styles.text}>我知道了</Text>
        </Pressable>
        <Icon
          name="down-arrow"
          size={26}
          color={colors.white}
          style={{alignSelf: 'flex-start', marginLeft: tab.x + tab.width / 2 - 13}}
        />
      </View>
      <View
        style={[
          styles.hole,
          {height: footerHeight},
          {
            borderLeftWidth: tab.x + 4,
            borderRightWidth: Math.max(width - tab.x - tab.width + 4, 0),
            borderTopWidth: 4,
            borderBottomWidth: below,
          },
        ]}
      />
      <View
        style={[
          styles.outline,
          {
            left: tab.x,
            width: tab.width,
            bottom: below && below - 8,
            height: footerHeight - (below && below - 8),
          },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  dim: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    justifyContent: 'flex-end',
    alignItems: 'center',
    backgroundColor: DIM,
  },
  text: {color: colors.white, ...fonts.h3, textAlign: 'center', marginHorizontal: 32},
  button: {
    marginVertical: 20,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: 20,
  },
  hole: {position: 'absolute', left: 0, right: 0, bottom: 0, borderColor: DIM},
  outline: {position: 'absolute', borderWidth: 4, borderColor: colors.white, borderRadius: 10},
});
