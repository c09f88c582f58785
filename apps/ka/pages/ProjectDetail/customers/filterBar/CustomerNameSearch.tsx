import {call, listOf} from '@library/shared/http';
import {OptionRow, SearchSheet, useDraft} from '@library/shared/pickers';
import {Highlight} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {projectApi} from '../../../../projects/api';
import type {PickedEntity} from '../../../../projects/model/customerFilter';
import {CountBadge} from './FilterTrigger';

type CustomerNameSearchProps = {
  value: readonly PickedEntity[] | undefined;
  onChange: (chosen: readonly PickedEntity[]) => void;
  /** A `CUSTOMER_STATISTICS_DIMENSION_VAL`: the kind of customers whose names are searched. */
  customerItemType: number;
  entityName?: string;
  multiple?: boolean;
};

type Suggestion = {readonly customerName: string; readonly customerId: number | string};

const PAGE_SIZE = 20;
const none: readonly PickedEntity[] = [];

/** Chooses customers, companies or groups by their names. */
export function CustomerNameSearch({
  value = none,
  onChange,
  customerItemType,
  entityName = '',
  multiple = true,
}: CustomerNameSearchProps) {
  const looks = useTheme(searchLooks);
  const [isOpen, setOpen] = useState(false);
  const draft = useDraft(value, isOpen);
  const [, setChosen] = draft;
  const [first] = value;

  const search = async (customerName: string): Promise<readonly PickedEntity[] | undefined> => {
    // An emptied field leaves the results as they are.
    if (customerName === '') return undefined;
    const request = {customerName, customerItemType, pageSize: PAGE_SIZE, pageNumber: 1};
    const data = await call(projectApi.suggestCustomerListByName, request);
    return listOf<Suggestion>(data).map(found => ({name: found.customerName, id: found.customerId}));
  };
  return (
    <View style={looks.field}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={first && `选择${entityName}：${value.map(({name}) => name).join('、')}`}
        style={looks.opener}
        onPress={() => setOpen(true)}
      >
        <Text numberOfLines={1} style={[looks.name, !first && looks.faint]}>
          {first?.name ?? `请选择${entityName}`}
        </Text>
        {multiple && value.length > 0 && <CountBadge count={value.length} />}
      </Pressable>
      {first && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="清除"
          hitSlop={8}
          onPress={() => onChange([])}
        >
          <Icon name="close-filled" size={14} color={looks.faint.color} />
        </Pressable>
      )}
      <Icon name={isOpen ? 'up' : 'down'} size={12} color={looks.faint.color} />
      <SearchSheet
        multiple
        draft={draft}
        chosenFirst
        visible={isOpen}
        title={`选择${entityName}`}
        cancelText="关闭"
        confirmText="确认"
        maskOpacity={0}
        height={window => Math.min(SHEET_HEIGHT, window * 0.8)}
        placeholder={`请输入${entityName}名称搜索并选择`}
        search={search}
        // A new search ends the choice made among the former results.
        onSearch={() => setChosen([])}
        idOf={({id}) => id}
        labelOf={({name}) => name}
        countText={multiple ? count => `已选择 ${count} 个` : undefined}
        renderItem={(entity, {isChosen, keyword, onPress}) => (
          <OptionRow
            isCheckBox
            hasCircle={multiple}
            isChosen={isChosen}
            style={multiple && looks.circleFirst}
            label={<Highlight text={entity.name} word={keyword} numberOfLines={1} style={looks.name} />}
            description={String(entity.id)}
            // Where only one can be chosen, a tick replaces the one before.
            onPress={multiple || isChosen ? onPress : () => setChosen([entity])}
          />
        )}
        onClose={() => setOpen(false)}
        onConfirm={onChange}
      />
    </View>
  );
}

/** The height of the sheet's header and list. */
const SHEET_HEIGHT = 556;

const searchLooks = (theme: Theme) =>
  StyleSheet.create({
    field: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      height: 36,
      paddingHorizontal: 12,
      borderRadius: theme.border_radius_sm,
      backgroundColor: theme.color_bg_base,
    },
    opener: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, height: '100%'},
    name: {flexShrink: 1, color: theme.color_text_title, ...fonts.h5},
    faint: {color: theme.color_text_placeholder},
    circleFirst: {flexDirection: 'row-reverse'},
  });
