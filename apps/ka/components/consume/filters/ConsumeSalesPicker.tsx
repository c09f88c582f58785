import {call, listOf} from '@library/shared/http';
import {SearchSheet} from '@library/shared/pickers';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {consumeApi, type SaleListItem} from '../api';

type ConsumeSalesPickerProps = {
  visible: boolean;
  onClose: () => void;
  value: readonly SaleListItem[];
  onChange: (chosen: readonly SaleListItem[]) => void;
};

/** A long path of departments without its first level, which says nothing. */
export const shortPath = (name = '') => {
  const levels = name.split('-');
  return levels.length > 2 ? levels.slice(1).join('-') : name;
};

const search = async (keyword: string) =>
  listOf<SaleListItem>(await call(consumeApi.getSaleList, {keyword: keyword.trim()}));

/** Chooses salespeople by name or id. */
export function ConsumeSalesPicker({visible, onClose, value, onChange}: ConsumeSalesPickerProps) {
  const looks = useTheme(pickerLooks);
  return (
    <SearchSheet
      multiple
      chosenFirst
      keepContent
      visible={visible}
      onClose={onClose}
      title="选择销售"
      cancelText="关闭"
      confirmText="确定"
      placeholder="请输入销售名称/ID"
      delay={500}
      search={search}
      value={value}
      idOf={({employee_id}) => employee_id}
      labelOf={({employee_name}) => employee_name}
      countText={count => `已选择 ${count} 个销售`}
      header={
        <View style={[looks.row, looks.head]}>
          <View style={looks.mark} />
          <Text style={[looks.person, looks.faint]}>销售名称/ID</Text>
          <Text style={[looks.department, looks.faint]}>部门名称</Text>
        </View>
      }
      renderItem={({employee_id, employee_name, department_name}, {isChosen, onPress}) => (
        <Pressable
          accessibilityRole="checkbox"
          aria-checked={isChosen}
          accessibilityLabel={employee_name}
          style={looks.row}
          onPress={onPress}
        >
          <View style={looks.mark}>
            <Icon
              name={isChosen ? 'check-filled' : 'circle-outline'}
              size={18}
              color={(isChosen ? looks.name : looks.faint).color}
            />
          </View>
          <View style={looks.person}>
            <Text style={looks.name}>{employee_name}</Text>
            <Text style={looks.faint}>{employee_id}</Text>
          </View>
          <Text numberOfLines={2} style={[looks.department, looks.path]}>
            {shortPath(department_name)}
          </Text>
        </Pressable>
      )}
      onConfirm={onChange}
    />
  );
}

const pickerLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_tip, lineHeight: theme.line_height_tip};
  return StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12},
    head: {backgroundColor: theme.color_bg_base},
    mark: {width: 18},
    person: {width: 100},
    department: {flex: 1},
    name: {...text, color: theme.color_brand_primary},
    faint: {...text, color: theme.color_text_placeholder},
    path: {...text, color: theme.color_text_title},
  });
};
