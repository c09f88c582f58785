import type {Id} from '@library/core/id';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Tag, Text, type Theme, useTheme, View} from 'vantel';
import type {Material} from '../api';

export type MaterialListProps = {materials: readonly Material[]; onDelete?: (id: Id) => void};

export function MaterialList({materials, onDelete}: MaterialListProps) {
  const looks = useTheme(listLooks);
  return materials.map(({materialId, materialTypeName, activityName}) => (
    <View key={materialId} style={looks.row}>
      <View style={looks.texts}>
        <View style={looks.head}>
          <Text numberOfLines={1} style={looks.name}>
            {materialTypeName}
          </Text>
          <Tag color="grey">{String(materialId)}</Tag>
        </View>
        <Text numberOfLines={1} style={looks.activity}>{`参与活动：${activityName ?? ''}`}</Text>
      </View>
      {onDelete && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`删除${materialTypeName}${materialId}`}
          hitSlop={12}
          onPress={() => onDelete(materialId)}
        >
          <Icon name="close" size={16} color={looks.activity.color} />
        </Pressable>
      )}
    </View>
  ));
}

const listLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_md,
      paddingVertical: theme.padding_sm,
    },
    texts: {flex: 1, gap: theme.padding_xxs},
    head: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_sm},
    name: {
      flexShrink: 1,
      fontSize: theme.font_size_subContent,
      lineHeight: theme.line_height_subContent,
      color: theme.color_text_title,
    },
  }),
  activity: {
    fontSize: theme.font_size_tip,
    lineHeight: theme.line_height_tip,
    color: theme.color_text_placeholder,
  },
});
