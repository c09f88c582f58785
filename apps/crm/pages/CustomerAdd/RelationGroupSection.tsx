import {FormSection} from '@library/shared/ui';
import {usePageNavigation} from '@library/core/navigation';
import {useFormValue} from '@library/shared/forms';
import {StyleSheet} from 'react-native';
import {Button, Text, type Theme, useTheme, View} from 'vantel';
import type {RelationGroupProps} from './sections';

/** The relation group that the report brings its customer into, if any. */
export function RelationGroupSection({form, customerId, customerTypeName}: RelationGroupProps) {
  const looks = useTheme(sectionLooks);
  const {navigateNext} = usePageNavigation<'crm'>();
  const group = useFormValue(form, ({relationGroupValue}) => relationGroupValue);
  const name = group?.relation_group_info?.relation_group_name;
  const edit = () =>
    navigateNext({
      routeName: 'RelationGroupAdd',
      params: {
        customer_id: customerId,
        customer_name: form.get('customer_name_info')?.customer_name ?? '',
        customer_type_name: customerTypeName,
        relationGroup: group ?? {},
        onChosen: relationGroupValue => form.set({relationGroupValue}),
      },
    });
  return (
    <FormSection title="关联组信息">
      <View style={looks.row}>
        {!!name && (
          <Text numberOfLines={1} style={looks.name}>
            {name}
          </Text>
        )}
        <Button
          type="text"
          size="xs"
          style={looks.action}
          title={name ? '编辑' : '新建/加入关联客户组'}
          onPress={edit}
        />
        {!!name && (
          <Button
            type="text"
            size="xs"
            style={looks.action}
            title="删除"
            onPress={() => form.set({relationGroupValue: {}})}
          />
        )}
      </View>
    </FormSection>
  );
}

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_lg, minHeight: 52},
    action: {paddingHorizontal: 0},
    name: {
      flex: 1,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_title,
    },
  });
