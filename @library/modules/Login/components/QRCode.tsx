import {qrCodePicture} from '@library/shared/share/qrCode';
import {useMemo} from 'react';
import {Image, StyleSheet} from 'react-native';

export function QRCode({text, color}: {text: string; color: string}) {
  const picture = useMemo(() => qrCodePicture(text, {color, level: 'L', edge: 0}), [text, color]);
  return <Image source={picture} style={styles.code} accessibilityLabel="二维码" />;
}

const styles = StyleSheet.create({code: {alignSelf: 'center', width: 160, height: 160}});
