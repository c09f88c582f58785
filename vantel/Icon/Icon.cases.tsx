import {StyleSheet, View} from 'react-native';
import {Text} from '../basics/Text';
import {type IconName, kitIconSet} from './iconSet';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Icon} = useKit();
  return (
    <View style={styles.set}>
      {(Object.keys(kitIconSet) as IconName[]).map(name => (
        <View key={name} style={styles.icon}>
          <Icon name={name} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </View>
  );
};

export const sizesAndColours = () => {
  const {Icon} = useKit();
  return (
    <View style={styles.set}>
      <Icon name="search" size="sm" />
      <Icon name="search" size="md" color="#4C2FFB" />
      <Icon name="search" size="lg" strokeColor="#F44F52" />
      <Icon name="location-filled" size={40} fillColor="#2BAF3D" />
      <Icon name="loading" size={40} />
      <Icon name={'nowhere' as IconName} style={styles.box} />
    </View>
  );
};

const styles = StyleSheet.create({
  set: {flexDirection: 'row', flexWrap: 'wrap'},
  icon: {width: 70, height: 56, alignItems: 'center'},
  name: {fontSize: 9},
  box: {width: 40, height: 40, backgroundColor: '#F5F5F5'},
});
