import {View} from 'react-native';
import {type AvatarSize, AvatarSizeEnum} from './Avatar';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Avatar} = useKit();
  return (
    <View style={{flexDirection: 'row', gap: 8, alignItems: 'center'}}>
      {(Object.keys(AvatarSizeEnum) as AvatarSize[]).map(size => (
        <Avatar key={size} size={size} />
      ))}
      <Avatar type="square" size="sm" source={{uri: '/icon.svg'}} />
      <Avatar size="sm" source={{uri: '/icon.svg?broken'.replace('icon', 'nowhere')}} />
    </View>
  );
};
