import {Highlight} from '@library/shared/ui';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Tag, Text, type Theme, useTheme} from 'vantel';
import type {Sought} from './loadLeads';

export type Suggestion = Sought & {readonly count?: number};

const kinds = {brandName: '品牌', businessDistrictName: '商圈', poiName: '', keyword: ''} satisfies Record<
  Suggestion['by'],
  string
>;

type SuggestionRowProps = {
  suggestion: Suggestion;
  word: string;
  onPress: (suggestion: Suggestion) => void;
};

export function SuggestionRow({suggestion, word, onPress}: SuggestionRowProps) {
  const looks = useTheme(rowLooks);
  const {by, name, count} = suggestion;
  return (
    <Pressable accessibilityRole="button" style={looks.row} onPress={() => onPress(suggestion)}>
      <Icon name="search" size={16} color={looks.icon.color} />
      {kinds[by] !== '' && (
        <Tag bordered color="primary">
          {kinds[by]}
        </Tag>
      )}
      <Highlight match="first" numberOfLines={1} text={name} word={word} style={looks.name} />
      {count !== undefined && <Text style={looks.count}>{`总计${count}个结果`}</Text>}
      <Icon name="right" size={14} color={looks.icon.color} />
    </Pressable>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 12, paddingHorizontal: 16},
    icon: {color: theme.color_text_placeholder},
    name: {flex: 1, fontSize: 14, color: theme.color_text_title},
    count: {marginRight: 6, fontSize: 12, color: colors.grey_8},
  });
