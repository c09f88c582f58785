import {useDeepEffect} from '@library/shared/data';
import {formatEnum} from '@library/shared/enums';
import {useDraft} from '@library/shared/pickers';
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Select, Text, type Theme, useTheme, View} from 'vantel';
import {usePlanningContext} from '../../../../app/PlanningContext';
import {BottomDialog} from '../../../../components/BottomDialog';
import type {CustomerFilterValue} from '../../../../projects/model/customerFilter';
import {CustomerNameSearch} from './CustomerNameSearch';
import {FilterTrigger} from './FilterTrigger';
import {
  countValid,
  type FilterContext,
  type MoreFilterEntry,
  type MoreFilterValues,
  shownFilters,
  valuesOf,
} from './moreFilters';

type MoreFilterProps = Omit<FilterContext, 'customerItemType'> & {
  value: CustomerFilterValue;
  isCovered: boolean;
  onConfirm: (values: MoreFilterValues) => void;
};

/** Further filters in a sheet. They hold once they are confirmed. */
export function MoreFilter({
  value,
  isCovered,
  onConfirm,
  indexList,
  category,
  activityType,
}: MoreFilterProps) {
  const looks = useTheme(filterLooks);
  const {customerItemType} = value;
  const [isOpen, setOpen] = useState(false);
  const entries = shownFilters({indexList, category, activityType, customerItemType});
  const confirmed = valuesOf(entries, value);
  const [pending, setPending] = useDraft(confirmed, isOpen);

  // Analytics counts each new set of filters as a change.
  useDeepEffect(() => {
    if (!isCovered) onConfirm({});
  }, [category, indexList, customerItemType]);

  if (entries.length === 0) return null;
  const count = countValid(confirmed);
  return (
    <>
      <FilterTrigger
        name="更多筛选"
        label="筛选"
        isSet={count > 0}
        isOpen={isOpen}
        count={count}
        onPress={() => setOpen(true)}
      />
      <BottomDialog
        title="更多筛选"
        visible={isOpen}
        onClose={() => setOpen(false)}
        onConfirm={() => {
          onConfirm(pending);
          setOpen(false);
        }}
      >
        <ScrollView style={looks.fields} contentContainerStyle={looks.content}>
          {entries.map(entry => (
            <View key={entry.key} style={looks.field}>
              <Text style={looks.title}>{entry.title}</Text>
              <EntryControl
                entry={entry}
                values={pending}
                onChange={chosen => setPending(old => ({...old, [entry.key]: chosen}))}
              />
            </View>
          ))}
        </ScrollView>
      </BottomDialog>
    </>
  );
}

type EntryControlProps = {
  entry: MoreFilterEntry;
  values: MoreFilterValues;
  onChange: (chosen: unknown) => void;
};

function EntryControl({entry, values, onChange}: EntryControlProps) {
  const {planningEnums} = usePlanningContext();
  const {multiple = false} = entry;
  if (!('enumType' in entry)) {
    const {key, customerItemType, entityName} = entry;
    return <CustomerNameSearch {...{customerItemType, entityName, multiple, onChange}} value={values[key]} />;
  }
  const chosen = values[entry.key];
  const grid = {options: formatEnum(planningEnums[entry.enumType]), cols: 3, showUnlimit: false, onChange};
  return multiple ? (
    <Select {...grid} multiple value={Array.isArray(chosen) ? chosen : []} />
  ) : (
    <Select {...grid} allowClear value={Array.isArray(chosen) ? undefined : (chosen as string)} />
  );
}

const filterLooks = (theme: Theme) =>
  StyleSheet.create({
    fields: {flexGrow: 0, flexShrink: 1, maxHeight: 500},
    content: {gap: 20, paddingHorizontal: 16, paddingVertical: 12},
    field: {gap: 8},
    title: {
      color: theme.color_text_title,
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      fontWeight: theme.font_weight_medium,
    },
  });
