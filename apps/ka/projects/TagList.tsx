import {Image, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Text, View} from 'vantel';
import {TAG_STATUS_MAP, type TagItem} from './tags';

type TagListProps = {tags?: readonly TagItem[]; style?: StyleProp<ViewStyle>};

/** Small coloured texts side by side. */
export function TagList({tags = [], style}: TagListProps) {
  const shown = tags.filter(({label}) => label !== '');
  if (shown.length === 0) return null;
  return (
    <View style={[styles.row, style]}>
      {shown.map(({label, status, bgColor, color, prefixIcon}, at) => {
        const look = status && TAG_STATUS_MAP[status];
        return (
          <View key={at} style={[styles.tag, {backgroundColor: bgColor ?? look?.backgroundColor}]}>
            {prefixIcon && <Image source={{uri: prefixIcon}} style={styles.icon} />}
            <Text style={[styles.label, {color: color ?? look?.color}]} numberOfLines={1}>
              {label}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: 6},
  tag: {flexDirection: 'row', alignItems: 'center', maxWidth: '100%', borderRadius: 4, paddingHorizontal: 6},
  icon: {width: 12, height: 12, marginRight: 2},
  label: {flexShrink: 1, fontSize: 11, lineHeight: 18},
});
