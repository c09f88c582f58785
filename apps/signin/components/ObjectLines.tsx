import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Tag, View} from 'vantel';
import {Path, Svg} from 'vantel/inner';
import type {VisitObject} from '../api';

const PERSON = 'M19 18.5a5 5 0 1 0 0-10 5 5 0 0 0 0 10ZM8.5 29a10.5 8.5 0 0 1 21 0Z';

const CustomerPicture = () => (
  <Svg name="customer" width={38} height={38} viewBox="0 0 38 38">
    <Path
      d="M6 0h26a6 6 0 0 1 6 6v26a6 6 0 0 1-6 6H6a6 6 0 0 1-6-6V6a6 6 0 0 1 6-6Z"
      fill={colors.primary_3}
    />
    <Path d={PERSON} fill={colors.white} />
  </Svg>
);

type Props = {object: VisitObject; name: ReactNode; address: ReactNode; hasPicture?: boolean};

/** The object of a visit with its name, tags and address, beside a picture. */
export function ObjectLines({object, name, address, hasPicture = !!object.entityName}: Props) {
  const {entityAddress, tagNames} = object;
  const isTall = !!tagNames && !!entityAddress;
  return (
    <View style={[styles.object, isTall && styles.tall]}>
      {hasPicture && (
        <View style={isTall && styles.lower}>
          <CustomerPicture />
        </View>
      )}
      <View style={styles.lines}>
        {name}
        {tagNames && (
          <View style={styles.tags}>
            {[...new Set(tagNames)].filter(Boolean).map(tag => (
              <Tag key={tag} color="green">
                {tag}
              </Tag>
            ))}
          </View>
        )}
        {!!entityAddress && address}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  object: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minWidth: 0},
  tall: {alignItems: 'flex-start'},
  lower: {marginTop: 5},
  lines: {flex: 1, gap: 4, minWidth: 0},
  tags: {flexDirection: 'row', flexWrap: 'wrap', gap: 5},
});
