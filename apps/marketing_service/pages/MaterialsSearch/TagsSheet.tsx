import {BottomSheet} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, Icon, Text} from 'vantel';

export type TagsSheetProps = {visible: boolean; tags: readonly string[]; onClose: () => void};

/** All tags of a material, as its card has no room for them. */
export const TagsSheet = ({visible, tags, onClose}: TagsSheetProps) => (
  <BottomSheet
    visible={visible}
    title="文件标签"
    cancelText=""
    confirmText={<Icon name="close" size="md" color={colors.grey_9} />}
    height={276}
    onConfirm={onClose}
    onClose={onClose}
  >
    <ScrollView contentContainerStyle={styles.tags}>
      {tags.map(tag => (
        <Text key={tag} style={styles.tag}>
          {tag}
        </Text>
      ))}
    </ScrollView>
  </BottomSheet>
);

const styles = StyleSheet.create({
  tags: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 16},
  tag: {
    paddingHorizontal: 10,
    borderRadius: 4,
    fontSize: 13,
    lineHeight: 28,
    color: colors.primary_6,
    backgroundColor: colors.primary_1,
  },
});
