import {Highlight, StatusTag} from '@library/shared/ui';
import type {SearchResultPressInfo} from '@library/shared/search';
import {Image, StyleSheet, TouchableOpacity} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';
import type {EntityType} from '../api';
import {type CardContent, contentOf} from './kinds';
import {logoText, UNKNOWN} from './logoText';
import {PotentialBadge} from './PotentialBadge';
import {RelationTags} from './RelationTags';

type Props = {
  type: EntityType;
  record: object;
  keyword: string;
  index: number;
  onOpen: (id: string, press: SearchResultPressInfo) => void;
};

const Logo = ({picture, name}: {picture?: string; name?: string}) => (
  <View style={styles.logo}>
    {picture ? (
      <Image source={{uri: picture}} style={styles.picture} />
    ) : (
      <Text numberOfLines={2} style={styles.logoText}>
        {logoText(name)}
      </Text>
    )}
  </View>
);

const Details = ({details}: Pick<CardContent, 'details'>) => (
  <View style={[styles.row, styles.details]}>
    {details.map(({label, value, isWide}) => (
      <View key={label} style={[styles.row, isWide ? styles.wide : styles.narrow]}>
        <Text style={styles.label}>{label}</Text>
        <Text numberOfLines={1} style={styles.value}>
          {value || UNKNOWN}
        </Text>
      </View>
    ))}
  </View>
);

const Counts = ({counts = []}: Pick<CardContent, 'counts'>) => (
  <View style={[styles.row, styles.counts]}>
    {counts.map(
      ({label, count, dot}) =>
        !!count && (
          <View key={label} style={[styles.row, styles.count]}>
            <View style={[styles.dot, {backgroundColor: dot}]} />
            <Text style={styles.value}>{`${label}${count > 999 ? '999+' : count}`}</Text>
          </View>
        ),
    )}
  </View>
);

/** A company, shop or user among the search results. */
export function EntityCard({type, record, keyword, index, onOpen}: Props) {
  const {id = '', title, logo, score, tags, details, withoutTags, counts} = contentOf[type](record);
  const written = tags.filter(({text}) => text);
  const open = () => {
    if (!id) return;
    // A company's id is its name, that of a shop or user a number.
    onOpen(id, {searchText: keyword, name: id, index, channel: type, title, id});
  };
  return (
    <TouchableOpacity accessibilityRole="button" onPress={open} style={styles.card}>
      {logo && <Logo picture={logo.picture} name={title} />}
      <View style={styles.column}>
        <View style={styles.row}>
          <Highlight
            text={title || UNKNOWN}
            word={title ? keyword : ''}
            match="characters"
            numberOfLines={1}
            style={styles.title}
          />
          {!!score && <PotentialBadge score={score} />}
          <Icon name="right" size="sm" color={colors.grey_9} />
        </View>
        {written.length > 0 && (
          <View style={[styles.row, styles.tags]}>
            {written.map(({text, ...look}) => (
              <StatusTag
                key={text}
                text={text}
                fallback={look}
                style={styles.tag}
                textStyle={styles.tagText}
              />
            ))}
          </View>
        )}
        <Details details={details} />
        <RelationTags record={record} leftOut={withoutTags} />
        {counts && <Counts counts={counts} />}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 10,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderColor: colors.primary_1,
  },
  column: {flex: 1, minWidth: 0, gap: 6},
  row: {flexDirection: 'row', alignItems: 'center', minWidth: 0},
  logo: {
    width: 42,
    height: 42,
    borderRadius: 6,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.grey_1,
  },
  picture: {width: 42, height: 42},
  logoText: {width: 28, fontSize: 12, lineHeight: 16, textAlign: 'center', color: colors.grey_10},
  title: {flexShrink: 1, fontSize: 15, lineHeight: 22, fontWeight: '500', color: colors.grey_11},
  tags: {gap: 6},
  tag: {paddingVertical: 2},
  tagText: {fontSize: 11, lineHeight: 16},
  // On a narrow phone details wrap: a figure that is cut off would be read as another one.
  details: {flexWrap: 'wrap', columnGap: 10, rowGap: 6},
  narrow: {flexShrink: 1, maxWidth: '100%'},
  wide: {flex: 1},
  label: {fontSize: 12, color: colors.grey_9},
  value: {flexShrink: 1, fontSize: 12, color: colors.grey_10},
  counts: {flexWrap: 'wrap', columnGap: 16, rowGap: 6},
  count: {gap: 4},
  dot: {width: 5, height: 5, borderRadius: 3},
});
