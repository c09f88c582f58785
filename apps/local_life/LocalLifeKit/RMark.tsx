import {Field, type FormModel, required, type Rule} from '@library/shared/forms';
import {useMemo} from 'react';
import {StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import {checkRepetition, FILE_TYPE} from '../sameCustomer/api';
import {noUploads, type Uploads} from '@library/shared/upload';
import {newRow, type Picture, type Trademark} from '../sameCustomer/model';
import {checkRepeated, isRepeated, uploadRules} from '../sameCustomer/rules';
import {InputForm} from './InputForm';
import {RemoveButton} from './RemoveButton';
import {Upload, uploadExplain} from './Upload';

export type TrademarkRow = {
  readonly form: FormModel<{registration_name: string; picture?: Picture | undefined; uploads: Uploads}>;
};

export const trademarkRow = ({registration_name, picture}: Trademark): TrademarkRow =>
  newRow({registration_name, picture, uploads: noUploads});
export const emptyTrademark = () => trademarkRow({registration_name: ''});

const REPEATED_NAME = '存在重复的R标名称';

type Props = {title: string; row: TrademarkRow; all: readonly TrademarkRow[]; onDrop: () => void};

/** A registered trademark, with its picture and name. */
export function RMark({title, row: {form}, all, onDrop}: Props) {
  const rules = useMemo(
    (): readonly Rule<string>[] => [
      required('请输入R标名称'),
      name => {
        const names = all.map(row => row.form.get('registration_name'));
        return isRepeated(name, names) ? REPEATED_NAME : undefined;
      },
      name => checkRepetition({registered_trademark: name.trim()}),
    ],
    [all],
  );
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        <RemoveButton label={`删除${title}`} onPress={onDrop} />
      </View>
      <View style={styles.upload}>
        <Field form={form} name="uploads" rules={uploadRules}>
          {({onChange: onUploads}) => (
            <Field form={form} name="picture">
              {({value, onChange}) => (
                <Upload
                  name={title}
                  fileType={FILE_TYPE.TRADEMARK}
                  max={1}
                  addText="添加R标"
                  value={value ? [value] : []}
                  onChange={([picture]) => onChange(picture)}
                  onUploads={onUploads}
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
      <InputForm
        form={form}
        name="registration_name"
        label="R标名称"
        maxLength={128}
        rules={rules}
        onLeft={() => checkRepeated('registration_name', REPEATED_NAME, all)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {marginTop: 10, paddingHorizontal: 16, backgroundColor: colors.white},
  head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 12},
  title: {fontSize: 15, lineHeight: 22, fontWeight: '500', color: colors.grey_11},
  upload: {flexDirection: 'row', gap: 16, paddingBottom: 12},
  notes: {flex: 1, justifyContent: 'center', gap: 2},
  note: {...fonts.h7, color: colors.grey_9},
});
