import {View} from 'react-native';
import {Avatar, type AvatarSize, AvatarSizeEnum} from './Avatar';

export const states = () => (
  <View style={{flexDirection: 'row', gap: 8, alignItems: 'center'}}>
    {(Object.keys(AvatarSizeEnum) as AvatarSize[]).map(size => (
      <Avatar key={size} size={size} />
    ))}
    <Avatar type="square" size="sm" source={{uri: '/icon.svg'}} />
    <Avatar size="sm" source={{uri: '/icon.svg?broken'.replace('icon', 'nowhere')}} />
  </View>
);
