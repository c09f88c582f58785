import {usePageNavigation} from '@library/core/navigation';
import {Field, required} from '@library/shared/forms';
import {FormRow} from '@library/shared/ui';
import type {SameCustomerForm} from '../sameCustomer/model';
import {childRow} from './CustomerSubject';
import {RadioCircle, yesNo} from './RadioCircle';

type Props = {
  form: SameCustomerForm;
  uploadRequired?: boolean;
};

const protectRules = [required('是否保护R标是必填项')];
const listRules = [required('R标为必填项')];

/** The merchant's protected trademarks. They are entered on a page of their own. */
export function RegisterTrademarkProtected({form, uploadRequired = false}: Props) {
  const {navigateNext} = usePageNavigation<'local_life'>();
  return (
    <Field form={form} name="protect_registration" rules={protectRules}>
      {({value: choice, fault}) => (
        <>
          <RadioCircle
            label="是否保护R标"
            options={yesNo}
            value={choice}
            fault={fault}
            onChange={next => form.set({protect_registration: next, registered_trademarks: []})}
          />
          {choice === '1' && (
            <Field form={form} name="registered_trademarks" rules={uploadRequired ? listRules : undefined}>
              {({value: rmarkList, onChange: callback, fault: missing}) => (
                <FormRow
                  alignRight
                  label="上传R标"
                  placeholder="请上传"
                  content={rmarkList.length > 0 ? `已添加${rmarkList.length}个R标` : ''}
                  warning={missing ?? ''}
                  style={childRow}
                  onPress={() => navigateNext({routeName: 'RMarkCreate', params: {rmarkList, callback}})}
                />
              )}
            </Field>
          )}
        </>
      )}
    </Field>
  );
}
