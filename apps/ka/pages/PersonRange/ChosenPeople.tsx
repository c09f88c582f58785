import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {FlatList, Pressable, StyleSheet} from 'react-native';
import {Button, Icon, Text, type Theme, useTheme, View} from 'vantel';
import type {FoundEmployee} from '../../app/api';

type ChosenPeopleProps = {
  people: readonly FoundEmployee[];
  onRemove: (person: FoundEmployee) => void;
  onConfirm: () => void;
};

/** The number of chosen people below the list; a press shows their names. */
export function ChosenPeople({people, onRemove, onConfirm}: ChosenPeopleProps) {
  const looks = useTheme(chosenLooks);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const remove = (person: FoundEmployee) => {
    if (people.length === 1) close();
    onRemove(person);
  };
  const title = `已选 ${people.length} 人`;
  return (
    <View style={looks.bar}>
      <Pressable
        accessibilityRole="button"
        disabled={people.length === 0}
        style={looks.count}
        onPress={() => setOpen(true)}
      >
        <Text style={looks.countText}>{title}</Text>
        {people.length > 0 && <Icon name="up" size={14} color={looks.countText.color} />}
      </Pressable>
      <Button title="确定" style={looks.button} onPress={onConfirm} />
      <BottomSheet
        visible={isOpen}
        title={title}
        cancelText="关闭"
        height={window => window * 0.6}
        onClose={close}
      >
        <FlatList
          data={people}
          keyExtractor={({employee_id}) => String(employee_id)}
          renderItem={({item}) => (
            <View style={looks.row}>
              <Text numberOfLines={1} style={looks.name}>
                {item.employee_name}
              </Text>
              <Text numberOfLines={1} style={looks.department}>
                {item.department_name}
              </Text>
              <Pressable accessibilityRole="button" hitSlop={10} onPress={() => remove(item)}>
                <Text style={looks.remove}>删除</Text>
              </Pressable>
            </View>
          )}
        />
      </BottomSheet>
    </View>
  );
}

const chosenLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: 16,
      paddingVertical: 8,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.color_divider_line,
    },
    count: {flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44},
    countText: {fontSize: theme.font_size_base, color: theme.color_brand_primary},
    button: {width: 120},
    row: {flexDirection: 'row', alignItems: 'center', gap: 12, height: 52, paddingHorizontal: 16},
    name: {flex: 1, fontSize: theme.font_size_base, color: theme.color_text_title},
    department: {maxWidth: 200, fontSize: theme.font_size_tip, color: theme.color_text_placeholder},
    remove: {fontSize: theme.font_size_subContent, color: theme.color_brand_danger},
  });
