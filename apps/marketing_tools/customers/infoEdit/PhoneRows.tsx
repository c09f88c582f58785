import {FormRow} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, TextInput, type Theme, useTheme, View} from 'vantel';

const MOST = 10;
const DELETE_WIDTH = 80;

type PhoneRowsProps = {phones: readonly string[]; onChange: (phones: readonly string[]) => void};

/** A customer's phone numbers. A press on the sign before a number shows the button that removes it. */
export function PhoneRows({phones, onChange}: PhoneRowsProps) {
  const looks = useTheme(rowLooks);
  const [deleteIndex, showDeleteBtn] = useState(-1);
  const hideDelete = () => showDeleteBtn(-1);
  return (
    <>
      {phones.map((phone, at) => {
        const label = `手机号${at + 1}`;
        const isUncovered = at === deleteIndex;
        return (
          <View key={at} style={looks.line}>
            <View style={[looks.row, isUncovered && looks.shifted]}>
              <FormRow
                right={null}
                label={
                  <Pressable
                    accessibilityRole="button"
                    accessibilityLabel={`删除${label}`}
                    style={looks.label}
                    onPress={() => showDeleteBtn(at)}
                  >
                    <Icon name="minus-filled" size={18} color={looks.minus.color} />
                    <Text style={looks.labelText}>{label}</Text>
                  </Pressable>
                }
              >
                <TextInput
                  value={phone}
                  accessibilityLabel={label}
                  placeholder="请填写手机号"
                  keyboardType="number-pad"
                  style={looks.input}
                  onFocus={hideDelete}
                  onChange={text => onChange(phones.with(at, text))}
                />
              </FormRow>
            </View>
            {isUncovered && (
              <Pressable
                accessibilityRole="button"
                style={looks.delete}
                onPress={() => {
                  hideDelete();
                  onChange(phones.toSpliced(at, 1));
                }}
              >
                <Text style={looks.deleteText}>删除</Text>
              </Pressable>
            )}
          </View>
        );
      })}
      {phones.length < MOST && (
        <Pressable accessibilityRole="button" style={looks.add} onPress={() => onChange([...phones, ''])}>
          <Icon name="plus-filled" size={18} color={looks.addText.color} />
          <Text style={looks.addText}>添加手机号</Text>
        </Pressable>
      )}
    </>
  );
}

const rowLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_base, lineHeight: theme.line_height_base};
  return {
    minus: {color: theme.color_brand_danger},
    ...StyleSheet.create({
      line: {flexDirection: 'row', overflow: 'hidden'},
      row: {width: '100%'},
      shifted: {marginLeft: -DELETE_WIDTH},
      label: {flexDirection: 'row', alignItems: 'center', gap: 6},
      labelText: {...text, color: theme.color_text_placeholder},
      input: {flex: 1},
      delete: {
        alignItems: 'center',
        justifyContent: 'center',
        width: DELETE_WIDTH,
        backgroundColor: theme.color_brand_danger,
      },
      deleteText: {...text, color: theme.color_bg_white},
      add: {flexDirection: 'row', alignItems: 'center', gap: 6, height: 53},
      addText: {...text, color: theme.primary_6},
    }),
  };
};
