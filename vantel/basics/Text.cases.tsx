import {View} from 'react-native';
import {Text} from './Text';

const department = '华东大区 / 上海分公司 / 本地生活事业部 / 餐饮行业一组 / 晨光项目';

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
      晨光项目
    </Text>
  </View>
);
