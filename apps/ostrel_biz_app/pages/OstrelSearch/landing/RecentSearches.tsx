import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';
import type {SearchHistoryItem} from '../searchApi';
import {Section} from './Section';

const LINE = 44;
/** Two lines of chips. */
const FOLDED = 2 * LINE;

type RecentSearchesProps = {
  searches: readonly SearchHistoryItem[];
  onItemPress: (searchKey: string) => void;
  onForget: (search: SearchHistoryItem) => Promise<void>;
  onForgetAll: () => Promise<void>;
};

/** A refused deletion changes nothing. */
const quietly = (deletion: Promise<void>) => deletion.catch(() => {});

export function RecentSearches({searches, onItemPress, onForget, onForgetAll}: RecentSearchesProps) {
  const [height, setHeight] = useState(0);
  const [isUnfolded, setUnfolded] = useState(false);
  const [isClearing, setClearing] = useState(false);
  const clear = async () => {
    setClearing(true);
    await quietly(onForgetAll());
    setClearing(false);
  };
  return (
    <Section
      title="最近搜索"
      right={
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="清空最近搜索"
          hitSlop={12}
          onPress={() => void clear()}
        >
          <Icon name="trash" size={16} color={colors.grey_9} />
        </Pressable>
      }
    >
      <View style={[styles.area, !isUnfolded && styles.folded]}>
        <View style={styles.chips} onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}>
          {searches.map(search => (
            <View key={search.id} style={styles.chip}>
              <Pressable
                accessibilityRole="button"
                style={styles.word}
                onPress={() => onItemPress(search.searchKey)}
              >
                <Text numberOfLines={1} style={styles.text}>
                  {search.searchKey}
                </Text>
              </Pressable>
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={`删除${search.searchKey}`}
                hitSlop={8}
                onPress={() => void quietly(onForget(search))}
              >
                <Icon name="close" size={10} color={colors.grey_9} />
              </Pressable>
            </View>
          ))}
        </View>
        {height > FOLDED && !isClearing && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={isUnfolded ? '收起' : '展开'}
            style={styles.fold}
            onPress={() => setUnfolded(!isUnfolded)}
          >
            <Icon name={isUnfolded ? 'up' : 'down'} size={14} color={colors.grey_10} />
          </Pressable>
        )}
      </View>
    </Section>
  );
}

const box = {height: 30, borderRadius: 4, backgroundColor: colors.grey_2};

const styles = StyleSheet.create({
  area: {overflow: 'hidden'},
  folded: {maxHeight: FOLDED},
  // Room for the button that unfolds, also while there is none: the lines must not depend on it.
  chips: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, marginRight: 32},
  chip: {
    ...box,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '45%',
    marginBottom: LINE - box.height,
    paddingHorizontal: 10,
  },
  word: {flexShrink: 1},
  text: {lineHeight: 30, fontSize: 13, color: colors.grey_11},
  fold: {
    ...box,
    position: 'absolute',
    right: 0,
    bottom: LINE - box.height,
    width: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
