import {View} from 'react-native';
import {Text} from '../basics/Text';
import {useKit} from '../../tools/gallery/kits';
import type {Theme} from './tokens';

const everything = (theme: Theme) => Object.entries(theme);

const isColor = (value: unknown): value is string => typeof value === 'string' && /^(#|rgba?\()/.test(value);

/** Every colour and type size by its name, to look up. */
export function states() {
  const {useTheme} = useKit();
  const tokens = useTheme(everything);
  return (
    <View style={{flexDirection: 'row', flexWrap: 'wrap', gap: 6}}>
      {tokens.map(([name, value]) => {
        if (isColor(value)) {
          return (
            <View key={name} style={{width: 108}}>
              <View style={{height: 24, borderWidth: 0.5, borderColor: '#DAD9E1', backgroundColor: value}} />
              <Text style={{fontSize: 9}}>{name}</Text>
              <Text style={{fontSize: 9, color: '#96959D'}}>{value}</Text>
            </View>
          );
        }
        if (!name.startsWith('font_size') || typeof value !== 'number') return null;
        return (
          <Text key={name} style={{width: '100%', fontSize: value}}>
            {`${name} ${value} 今日消耗 212.35万`}
          </Text>
        );
      })}
    </View>
  );
}
