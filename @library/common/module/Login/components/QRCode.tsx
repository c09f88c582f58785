import {Path, Svg} from '@platform/svg';
import createCode from 'qrcode-generator';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';

const SIDE = 160;

export function QRCode({text, color}: {text: string; color: string}) {
  const code = createCode(0, 'L');
  code.addData(text);
  code.make();
  const count = code.getModuleCount();
  const places = Array.from({length: count}, (_, at) => at);
  const dots = places.flatMap(y => places.filter(x => code.isDark(y, x)).map(x => `M${x} ${y}h1v1h-1z`));
  return (
    <View style={styles.code}>
      <Svg width={SIDE} height={SIDE} viewBox={`0 0 ${count} ${count}`}>
        <Path d={dots.join('')} fill={color} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({code: {alignSelf: 'center'}});
