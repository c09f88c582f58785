import {Container} from '@library/components';
import {usePageInFront, usePageNavigation, useRouteParams} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {Field, firstFault, type FormModel, required, type Rule} from '@library/shared/forms';
import {FormRow, useKeyboard} from '@library/shared/ui';
import {useState} from 'react';
import {Keyboard, Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Icon, Text, TextInput, type Theme, Toast, useTheme, View} from 'vantel';
import {checkRepetition, FILE_TYPE} from '../sameCustomer/api';
import {newRow, type Picture, type Trademark} from '../sameCustomer/model';
import {RemoveButton} from '../sameCustomer/RemoveButton';
import {isRepeated, uploadRules} from '../sameCustomer/rules';
import {Upload, uploadExplain} from '../sameCustomer/Upload';
import {HeaderButton} from './HeaderButton';

const MOST = 5;

type Row = {
  readonly id: number;
  readonly form: FormModel<{registration_name: string; picture?: Picture | undefined; uploading: number}>;
};

const rowOf = ({registration_name, picture}: Trademark): Row =>
  newRow({registration_name, picture, uploading: 0});
const emptyRow = () => rowOf({registration_name: ''});

/** Up to five registered trademarks, which go back to the page that asked for them. */
export function RMarkCreate() {
  const [{rmarkList, callback}] = useState(useRouteParams<'local_life', 'RMarkCreate'>() ?? {});
  const {navigatePrev} = usePageNavigation<'local_life'>();
  const {check: isInFront} = usePageInFront();
  const {keyboardHeight} = useKeyboard();
  const looks = useTheme(pageLooks);
  const [rows, setRows] = useState<readonly Row[]>(() =>
    Array.isArray(rmarkList) ? rmarkList.map(rowOf) : [emptyRow()],
  );

  const [confirm] = useOneAtATime(async () => {
    Keyboard.dismiss();
    const fault = await firstFault(...rows.map(({form}) => form));
    if (!isInFront()) return;
    if (fault) return void Toast.show(fault.message);
    const trademarks = rows.map(({form}): Trademark => {
      const {registration_name, picture} = form.values();
      return {registration_name, picture};
    });
    if (typeof callback === 'function') callback(trademarks);
    navigatePrev(-1);
  });

  return (
    <Container title="上传R标" right={<HeaderButton text="确定" onPress={() => void confirm()} />}>
      <ScrollView
        style={styles.page}
        contentContainerStyle={{paddingBottom: keyboardHeight}}
        keyboardShouldPersistTaps="handled"
      >
        {rows.map((row, at) => (
          <RMark
            key={row.id}
            title={`R标${at + 1}`}
            row={row}
            all={rows}
            onDrop={() => setRows(rows.filter(other => other !== row))}
          />
        ))}
        {rows.length < MOST && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="添加一个R标"
            style={styles.add}
            onPress={() => setRows([...rows, emptyRow()])}
          >
            <Icon name="plus" size={16} color={looks.brand.color} />
            <Text style={looks.brand}>添加R标</Text>
          </Pressable>
        )}
      </ScrollView>
    </Container>
  );
}

type RMarkProps = {title: string; row: Row; all: readonly Row[]; onDrop: () => void};

function RMark({title, row: {form}, all, onDrop}: RMarkProps) {
  const rules: readonly Rule<string>[] = [
    required('请输入R标名称'),
    name =>
      isRepeated(
        name,
        all.map(row => row.form.get('registration_name')),
      )
        ? '存在重复的R标名称'
        : undefined,
    registered_trademark => checkRepetition({registered_trademark}),
  ];
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        <RemoveButton label={`删除${title}`} onPress={onDrop} />
      </View>
      <View style={styles.upload}>
        <Field form={form} name="uploading" rules={uploadRules}>
          {({onChange: onUploading}) => (
            <Field form={form} name="picture">
              {({value, onChange}) => (
                <Upload
                  fileType={FILE_TYPE.TRADEMARK}
                  max={1}
                  addText="添加R标"
                  value={value ? [value] : []}
                  onChange={([picture]) => onChange(picture)}
                  onUploading={onUploading}
                />
              )}
            </Field>
          )}
        </Field>
        <View style={styles.notes}>
          <Text style={styles.note}>上传说明</Text>
          {uploadExplain.map((text, at) => (
            <Text key={text} style={styles.note}>{`${at + 1}.${text}`}</Text>
          ))}
        </View>
      </View>
      <Field form={form} name="registration_name" rules={rules}>
        {({value, onChange, onBlur, fault}) => (
          <FormRow label="R标名称" right={null} warning={fault ?? ''}>
            <TextInput
              maxLength={128}
              placeholder="请输入"
              style={styles.input}
              value={value}
              onChange={onChange}
              onBlur={onBlur}
            />
          </FormRow>
        )}
      </Field>
    </View>
  );
}

const pageLooks = (theme: Theme) => ({
  brand: {color: theme.color_brand_primary, fontSize: theme.font_size_base},
});

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: colors.grey_2},
  card: {marginTop: 10, paddingHorizontal: 16, backgroundColor: colors.white},
  head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 12},
  title: {fontSize: 15, lineHeight: 22, fontWeight: '500', color: colors.grey_11},
  upload: {flexDirection: 'row', gap: 16, paddingBottom: 12},
  notes: {flex: 1, justifyContent: 'center', gap: 2},
  note: {fontSize: 12, lineHeight: 18, color: colors.grey_7},
  input: {flex: 1, textAlign: 'right'},
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    marginTop: 10,
    backgroundColor: colors.white,
  },
});
