import {View} from 'react-native';
import {Text} from './Text';

const department = 'Veltrane 商业化 / 中国销售 / 行业一部 / 美妆组 / 晨光集团 / 晨光美妆';

export const states = () => (
  <View style={{gap: 8}}>
    {(['400', '500', '600', '700'] as const).map(fontWeight => (
      <Text key={fontWeight} style={{fontWeight}}>{`${fontWeight} 今日消耗 212.35万`}</Text>
    ))}
    {(['tail', 'middle', 'head'] as const).map(mode => (
      <Text key={mode} numberOfLines={1} ellipsizeMode={mode}>
        {department}
      </Text>
    ))}
    <View style={{flexDirection: 'row', alignItems: 'center', gap: 8}}>
      <Text numberOfLines={1} ellipsizeMode="middle" style={{flexShrink: 1}}>
        {department}
      </Text>
      <Text>12-20</Text>
    </View>
    <Text numberOfLines={1} ellipsizeMode="head">
      晨光美妆
    </Text>
  </View>
);
