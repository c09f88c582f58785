/*
 * Holds a draft of several filters in a form until a button is pressed. 确定 submits the form, whose
 * `onFinish` drops empty values and passes the rest to `onApply`. 重置 skips the form and passes
 * `resetValue` on as it is.
 */
import type {ComponentType} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Form, Select, type Theme, useTheme} from 'vantel';
import {FilterButtons} from './FilterButtons';
import {type FilterValues, type FormCollection, sanityCheckReducer} from './model';

type FilterPanelProps = {
  collection: FormCollection<string>;
  /**
   * Fills the form as its initial values; later edits stay in the form until `onApply`.
   */
  value: FilterValues;
  resetValue: FilterValues;
  /** Called by both buttons: a reset takes effect at once. */
  onApply: (values: FilterValues) => void;
};

/** Several filters, which hold once the user confirms them. */
export function FilterPanel({collection, value, resetValue, onApply}: FilterPanelProps) {
  const looks = useTheme(panelLooks);
  // Created here so that the confirm button can submit the form through it.
  const form = Form.useForm();
  return (
    <Form
      form={form}
      layout="vertical"
      initialValues={value}
      onFinish={values => onApply(sanityCheckReducer(values))}
    >
      <ScrollView style={looks.fields}>
        {collection.options.map(({key, label, props, widget}) => {
          // The model types `widget` as unknown, hence the cast; a field without one gets a
          // `Select`.
          const Widget = (widget ?? Select) as ComponentType<object>;
          return (
            <Form.Field key={key} name={key} label={label} labelTextStyle={looks.label} underLine={false}>
              <Widget {...props} />
            </Form.Field>
          );
        })}
      </ScrollView>
      <FilterButtons onReset={() => onApply(resetValue)} onConfirm={() => void form.submit()} />
    </Form>
  );
}

/**
 * Only the fields scroll, up to a height of 375; the buttons stand outside the `ScrollView`.
 */
const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    fields: {maxHeight: 375, flexShrink: 1, paddingHorizontal: theme.padding_md},
    label: {fontSize: 14, fontWeight: '500'},
  });
