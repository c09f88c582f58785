import {StyleSheet} from 'react-native';
import {colors, Tag, View} from 'vantel';
import {CARD_COVER_WIDTH, type CardPlace, MaterialCard} from './MaterialCard';
import type {MaterialItem} from './materialApi';

type MaterialRowProps = {data: readonly MaterialItem[]; place: CardPlace};

/** Two cards side by side, and their tags on one line. */
export const MaterialRow = ({data, place}: MaterialRowProps) => (
  <View>
    <View style={styles.row}>
      {data.map(material => (
        <MaterialCard key={material.id} data={material} place={place} />
      ))}
    </View>
    <View style={styles.row}>
      {data.map(({id, operationTags}) => (
        <View key={id} style={styles.tags}>
          {operationTags?.map(tag => (
            <Tag key={tag} color={colors.grey_9}>
              {tag}
            </Tag>
          ))}
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between'},
  tags: {flexDirection: 'row', gap: 6, width: CARD_COVER_WIDTH, marginTop: 6, overflow: 'hidden'},
});
