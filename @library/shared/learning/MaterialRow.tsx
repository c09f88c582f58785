/*
 * Lays materials out two to a row, with the tags of both in a separate line under the cards. A
 * list is first cut into pairs with `inPairs`, and each pair is then given to a row as its `data`.
 * Cards and tags are drawn from the same pair in the same order, which keeps each material's tags
 * in its own column.
 */
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Tag, View} from 'vantel';
import {CARD_COVER_WIDTH, MaterialCard, type MaterialCardProps, type MaterialSummary} from './MaterialCard';

/** Rows of two materials; the last row may hold one. */
export const inPairs = <Material,>(materials: readonly Material[]): readonly (readonly Material[])[] =>
  materials.flatMap((_material, at) => (at % 2 === 0 ? [materials.slice(at, at + 2)] : []));

/**
 * Takes a list where a single card takes one material; the remaining card props are passed
 * unchanged to both cards.
 */
export type MaterialRowProps<Material extends MaterialSummary> = Omit<MaterialCardProps<Material>, 'data'> & {
  data: readonly Material[];
  containerStyle?: StyleProp<ViewStyle>;
};

/** Two cards side by side, and the tags of both on the line below. */
export function MaterialRow<Material extends MaterialSummary>({
  data,
  containerStyle,
  ...card
}: MaterialRowProps<Material>) {
  // Materials after the second are ignored, so longer lists have to be split beforehand.
  const pair = data.slice(0, 2);
  return (
    <View style={containerStyle}>
      <View style={styles.row}>
        {pair.map(material => (
          <MaterialCard key={material.id} data={material} {...card} />
        ))}
      </View>
      <MaterialCardTags data={pair} />
    </View>
  );
}

/** Tags that don't fit are cut off. */
export const MaterialCardTags = ({data}: {data: readonly MaterialSummary[]}) => (
  <View style={styles.row}>
    {data.slice(0, 2).map(({id, operationTags}) => (
      <View key={id} style={styles.tags}>
        {operationTags?.map((tag, at) => (
          <Tag key={at} color={colors.grey_9} style={styles.tag}>
            {tag}
          </Tag>
        ))}
      </View>
    ))}
  </View>
);

/**
 * Both lines share `row`, and each group of tags has the cover's width, so a lone material stays
 * at the left. `flexShrink: 0` keeps a tag at its full width, so it is clipped and not squeezed.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between'},
  tags: {flexDirection: 'row', gap: 6, width: CARD_COVER_WIDTH, overflow: 'hidden'},
  tag: {flexShrink: 0, backgroundColor: colors.grey_1},
});
