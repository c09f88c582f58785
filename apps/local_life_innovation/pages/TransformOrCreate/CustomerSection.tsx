import {required, useFormValue} from '@library/shared/forms';
import {FormSection} from '@library/shared/ui';
import {useState} from 'react';
import {createTree} from '../../components/tree';
import {getCityList, getIndustryList} from './api';
import {jintraRules} from './checks';
import {RadioField, TextField, TreeField} from './fields';
import {MobileRow} from './MobileRow';
import {ACCOUNT_TYPE, accountOptions, type CustomerForm, storeOptions} from './model';
import {useCheckWhenTyped} from './useCheckWhenTyped';

const accountRules = [required('请输入商户ID')];
/** The fields of an account that is known by its mobile number. They clear all others. */
const byPhone = {accountType: ACCOUNT_TYPE.PHONE, accountID: '', jintra: '', uid: ''};

type CustomerSectionProps = {form: CustomerForm; isEdit: boolean};

/** The customer's mobile number, account, city and industry. */
export function CustomerSection({form, isEdit}: CustomerSectionProps) {
  const [cities] = useState(() => createTree(getCityList));
  const [industries] = useState(() => createTree(getIndustryList));
  const isByPhone = useFormValue(form, ({accountType}) => accountType === ACCOUNT_TYPE.PHONE);
  const isRegionKnown = useFormValue(form, values => values.isRegionKnown);
  return (
    <FormSection>
      <MobileRow form={form} disabled={isEdit} />
      <RadioField
        form={form}
        name="storeCategory"
        label="门店类型"
        options={storeOptions}
        disabled={isEdit}
        onChosen={storeCategory => form.set({...byPhone, storeCategory})}
      />
      <RadioField
        form={form}
        name="accountType"
        label="账号类型"
        options={accountOptions}
        disabled={isEdit}
        onChosen={accountType => form.set(accountType === ACCOUNT_TYPE.PHONE ? byPhone : {accountType})}
      />
      {!isByPhone && (
        <TextField
          required
          form={form}
          name="accountID"
          label="商户ID"
          rules={accountRules}
          disabled={isEdit}
        />
      )}
      {!isByPhone && !isEdit && <JintraRow form={form} />}
      <TreeField form={form} name="provinceCity" label="省市" tree={cities} disabled={isRegionKnown} />
      <TreeField form={form} name="industries" label="行业" tree={industries} />
    </FormSection>
  );
}

/** A field for the customer's Jintra number. Changing it clears the account that was found for the former one. */
function JintraRow({form}: {form: CustomerForm}) {
  const [rules] = useState(() => jintraRules(form));
  const uid = useFormValue(form, values => values.uid);
  useCheckWhenTyped(form, 'jintra');
  return (
    <TextField
      form={form}
      name="jintra"
      label="Jintra号"
      rules={rules}
      notice={uid !== '' && `UID：${uid}`}
      onTyped={jintra => form.set({jintra, uid: ''})}
    />
  );
}
