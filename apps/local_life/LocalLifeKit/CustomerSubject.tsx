import {Field, required, useFormValue} from '@library/shared/forms';
import {FormLabel, FormRow} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {FILE_TYPE} from '../sameCustomer/api';
import {type SameCustomerForm, SUBJECT} from '../sameCustomer/model';
import {subjectRules, uploadRules} from '../sameCustomer/rules';
import {Enlarged} from './Enlarged';
import {InputForm} from './InputForm';
import {RadioCircle} from './RadioCircle';
import {Upload, uploadExplain} from './Upload';

type Props = {
  form: SameCustomerForm;
  companyName: string;
  /** Whether letters are needed that allow the merchant to advertise for another company. */
  uploadRequired?: boolean;
};

const subjects = [
  {value: SUBJECT.SELF, label: '当前客户'},
  {value: SUBJECT.OTHER, label: '代投客户'},
] as const;

/** The company for which a merchant advertises: its own, or another one with letters that allow it. */
export function CustomerSubject({form, companyName, uploadRequired = false}: Props) {
  const type = useFormValue(form, ({promotion_type}) => promotion_type);
  const choose = (promotion_type: typeof type) => form.set({promotion_type, promotion_name: ''});
  return (
    <>
      <RadioCircle label="推广主体类型" options={subjects} value={type} onChange={choose} />
      {type === SUBJECT.SELF ? (
        <FormRow
          required
          disabled
          alignRight
          label="推广主体名称"
          content={companyName}
          placeholder="请输入不超过30个字"
          style={childRow}
        />
      ) : (
        <>
          <InputForm
            required
            form={form}
            name="promotion_name"
            label="推广主体名称"
            placeholder="请输入不超过30个字"
            maxLength={30}
            rules={subjectRules}
            style={childRow}
          />
          <Letters form={form} isRequired={uploadRequired} />
        </>
      )}
    </>
  );
}

const letterRules = [required('代投委托书为必填项')];

function Letters({form, isRequired}: {form: SameCustomerForm; isRequired: boolean}) {
  const [isExplained, setExplained] = useState(false);
  const looks = useTheme(letterLooks);
  return (
    <View style={[childRow, styles.letters]}>
      <View style={styles.head}>
        <FormLabel required={isRequired}>上传代投委托书</FormLabel>
        <Pressable accessibilityRole="button" hitSlop={10} onPress={() => setExplained(true)}>
          <Text style={looks.link}>查看上传要求</Text>
        </Pressable>
      </View>
      <Enlarged
        text={isExplained ? ['上传说明', ...uploadExplain].join('\n') : undefined}
        onClose={() => setExplained(false)}
      />
      <Field form={form} name="uploads" rules={uploadRules}>
        {({onChange: onUploads}) => (
          <Field form={form} name="substitute_entrustments" rules={isRequired ? letterRules : undefined}>
            {({value, onChange, fault}) => (
              <>
                <Upload
                  name="letters"
                  style={styles.grid}
                  fileType={FILE_TYPE.ENTRUSTMENT}
                  value={value}
                  onChange={onChange}
                  onUploads={onUploads}
                />
                {!!fault && <Text style={looks.fault}>{fault}</Text>}
              </>
            )}
          </Field>
        )}
      </Field>
    </View>
  );
}

const letterLooks = (theme: Theme) =>
  StyleSheet.create({
    fault: {color: theme.color_brand_danger, fontSize: theme.font_size_tip},
    link: {color: theme.color_brand_primary, fontSize: theme.font_size_base},
  });

const styles = StyleSheet.create({
  child: {marginHorizontal: -16, paddingLeft: 32, paddingRight: 16, backgroundColor: '#F8F9FC'},
  letters: {paddingVertical: 12, gap: 12},
  // Four pictures in a row need the width of the page.
  grid: {marginLeft: -16},
  head: {flexDirection: 'row', justifyContent: 'space-between'},
});

/** The look of rows that belong to the choice above them. */
export const childRow = styles.child;
