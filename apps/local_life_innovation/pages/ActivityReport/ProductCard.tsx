import {formatThousands} from '@library/shared/format';
import {Image, Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {GroupBuyProduct} from './api';

type ProductCardProps = {data: GroupBuyProduct; isChosen: boolean; onPress: () => void};

export function ProductCard({data, isChosen, onPress}: ProductCardProps) {
  const looks = useTheme(cardLooks);
  const before = formatThousands(data.originAmount);
  return (
    <Pressable accessibilityRole="checkbox" aria-checked={isChosen} style={looks.card} onPress={onPress}>
      <Image source={{uri: data.coverImage ?? ''}} style={looks.cover} />
      <View style={looks.line}>
        <Icon
          name={isChosen ? 'check-filled' : 'circle-outline'}
          size={14}
          color={isChosen ? looks.chosen.color : looks.free.color}
          style={looks.mark}
        />
        <View style={looks.texts}>
          <Text numberOfLines={2} style={looks.name}>
            {data.productName}
          </Text>
          <View style={looks.prices}>
            <Text style={looks.price}>{`¥${formatThousands(data.actualAmount) || '--'}`}</Text>
            {!!before && <Text style={looks.before}>{`¥${before}`}</Text>}
          </View>
        </View>
      </View>
    </Pressable>
  );
}

const cardLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    card: {flex: 1},
    cover: {width: '100%', height: 100, borderRadius: theme.border_radius_sm},
    line: {flexDirection: 'row', gap: theme.padding_xxs, paddingTop: theme.padding_xs},
    mark: {marginTop: 3},
    texts: {flex: 1},
    name: {fontSize: theme.font_size_base, lineHeight: 20, color: theme.color_text_title},
    prices: {flexDirection: 'row', alignItems: 'baseline', gap: theme.padding_xxs},
    price: {fontSize: theme.font_size_base, color: theme.color_brand_danger},
    before: {
      fontSize: theme.font_size_tip,
      color: theme.color_text_placeholder,
      textDecorationLine: 'line-through',
    },
  }),
  chosen: {color: theme.color_brand_primary},
  free: {color: theme.grey_5},
});
