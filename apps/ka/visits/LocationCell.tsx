import {Loading} from '@library/shared/ui';
import type {ReactNode} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {VisitLocation} from './model';

type LocationCellProps = {
  /** The user's place; `undefined` while the phone looks for it. */
  place: VisitLocation | undefined;
  /** Stands below the address. */
  description?: ReactNode;
  onPress?: () => void;
};

export function LocationCell({place, description, onPress}: LocationCellProps) {
  const looks = useTheme(cellLooks);
  const isLocating = place === undefined;
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      style={looks.cell}
      onPress={onPress}
    >
      <View style={looks.line}>
        {isLocating ? <Loading size={20} /> : <Icon name="location" size={16} color={looks.brand.color} />}
        <Text numberOfLines={1} style={[looks.text, isLocating && looks.faint]}>
          {isLocating ? '正在获取当前位置' : place.address || '已获取当前位置'}
        </Text>
        {onPress && <Icon name="right" size={18} color={looks.faint.color} />}
      </View>
      {description}
    </Pressable>
  );
}

const cellLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    cell: {
      marginBottom: 10,
      paddingVertical: 16,
      paddingHorizontal: 16,
      backgroundColor: theme.color_bg_white,
    },
    line: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm, minHeight: 24},
    text: {
      flex: 1,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_title,
    },
    faint: {color: theme.grey_7},
  }),
  brand: {color: theme.color_brand_primary},
});
