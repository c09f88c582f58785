import type {Id} from '@library/core/id';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {Material} from '../api';

export type MaterialListProps = {materials: readonly Material[]; onDelete?: (id: Id) => void};

export function MaterialList({materials, onDelete}: MaterialListProps) {
  const looks = useTheme(listLooks);
  return (
    <View>
      {materials.map(({materialId, materialTypeName, activityName}, at) => (
        <View key={materialId} style={[looks.row, at > 0 && looks.ruled]}>
          <View style={looks.texts}>
            <View style={looks.head}>
              <Text numberOfLines={1} style={looks.name}>
                {materialTypeName}
              </Text>
              <Text style={looks.id}>{materialId}</Text>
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
              <Icon name="close" size={16} color={looks.cross.color} />
            </Pressable>
          )}
        </View>
      ))}
    </View>
  );
}

const listLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_lg,
      paddingVertical: 13,
    },
    ruled: {borderTopWidth: StyleSheet.hairlineWidth, borderColor: theme.color_divider_line},
    texts: {flex: 1, gap: theme.padding_xxs},
    head: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xxs},
    id: {
      paddingHorizontal: theme.padding_xxs,
      borderRadius: theme.border_radius_xs,
      fontSize: theme.font_size_h8,
      lineHeight: theme.line_height_h8,
      color: theme.color_text_content,
      backgroundColor: theme.color_ground_light,
    },
    name: {
      flexShrink: 1,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_title,
    },
  }),
  cross: {color: theme.grey_8},
  activity: {
    fontSize: theme.font_size_tag,
    lineHeight: theme.line_height_tag,
    color: theme.color_text_placeholder,
  },
});
