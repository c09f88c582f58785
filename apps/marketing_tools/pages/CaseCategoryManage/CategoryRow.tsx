import {SortableHandle} from '@library/components/SortableList';
import {useRef} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Icon, SwipeRow, type SwipeRowHandle, Text, type Theme, useTheme, View} from 'vantel';
import type {Category} from './useCategories';

export type CategoryRowProps = {
  one: Category;
  onRename: (one: Category) => void;
  onRemove: (one: Category) => void;
};

/** A category that can be dragged by its handle. A swipe shows its other actions. */
export function CategoryRow({one, onRename, onRemove}: CategoryRowProps) {
  const looks = useTheme(rowLooks);
  const row = useRef<SwipeRowHandle>(null);
  const act = (action: (one: Category) => void) => () => {
    row.current?.closeRow();
    action(one);
  };
  return (
    <SwipeRow
      ref={row}
      right={[
        {text: '重命名', style: looks.rename, textStyle: looks.action, onPress: act(onRename)},
        {text: '删除', style: looks.remove, textStyle: looks.action, onPress: act(onRemove)},
      ]}
    >
      <View style={looks.row}>
        <Text style={looks.name} numberOfLines={1}>
          {one.name}
        </Text>
        <SortableHandle>
          <View style={looks.handle}>
            <Icon name="drag" size={20} color={colors.grey_9} />
          </View>
        </SortableHandle>
      </View>
    </SwipeRow>
  );
}

const rowLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 56,
      paddingLeft: 16,
      borderBottomWidth: 1,
      borderColor: colors.grey_4,
      backgroundColor: theme.color_bg_white,
    },
    name: {flex: 1, fontSize: 15, lineHeight: 22, color: theme.color_text_title},
    handle: {paddingHorizontal: 16},
    rename: {backgroundColor: colors.primary_5},
    remove: {backgroundColor: colors.danger_6},
    action: {fontSize: 15, color: theme.color_text_white},
  });
