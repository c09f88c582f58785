import {StatusTag, type TagColors} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {colors, View} from 'vantel';

const tinted = (red: number, green: number, blue: number): TagColors => ({
  color: `rgb(${red}, ${green}, ${blue})`,
  backgroundColor: `rgba(${red}, ${green}, ${blue}, 0.12)`,
});

const plain: TagColors = {color: colors.grey_11, backgroundColor: 'transparent'};

/** The colours for the source of a phone number. The first row that fits counts. */
const sources: readonly (readonly [fits: (tag: string) => boolean, looks: TagColors])[] = [
  [tag => tag === '自建', {color: '#757575', backgroundColor: '#F4F4F4'}],
  [tag => tag.includes('KQ') && tag.includes('微信授权'), tinted(248, 132, 25)],
  [tag => tag.includes('KQ') && tag.includes('留资'), tinted(117, 89, 232)],
  [tag => tag.includes('工具包') && tag.includes('微信授权'), tinted(56, 115, 255)],
];

export const tagLooksOf = (tag: string): TagColors => sources.find(([fits]) => fits(tag))?.[1] ?? plain;

export const PhoneTags = ({tags}: {tags?: readonly string[] | null | undefined}) => (
  <View style={styles.tags}>
    {tags?.filter(Boolean).map(tag => (
      <StatusTag key={tag} text={tag} fallback={tagLooksOf(tag)} style={styles.tag} textStyle={styles.text} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  tags: {flexDirection: 'row', flexWrap: 'wrap', gap: 4, maxWidth: 180},
  tag: {paddingHorizontal: 4, borderRadius: 3},
  text: {fontSize: 13, lineHeight: 18},
});
