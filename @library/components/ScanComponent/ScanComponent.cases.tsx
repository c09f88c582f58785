/*
 * Shows the scanner with a tip in a box 620 high, and logs the codes it reads and the switching of
 * its lamp.
 */
import {View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {StyleSheet} from 'react-native';
import {ScanComponent} from '.';

export const scanning = ({log}: CaseProps) => (
  <View style={styles.screen}>
    <ScanComponent
      tips="请对准二维码"
      onScanCodeRead={result => log('onScanCodeRead', result)}
      onFlashLightClick={isLit => log('onFlashLightClick', isLit)}
    />
  </View>
);

const styles = StyleSheet.create({screen: {height: 620}});
