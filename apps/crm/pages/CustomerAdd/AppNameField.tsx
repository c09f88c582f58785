import {useRequest} from '@library/shared/data';
import {ChoiceRow, Field, required, useFormValue} from '@library/shared/forms';
import {call, listOf} from '@library/shared/http';
import {isSameValue} from '@library/shared/pickers';
import {FormRow} from '@library/shared/ui';
import {Toast} from 'vantel';
import type {DictionaryItem} from '../../api/customers';
import {reportApi} from '../../api/report';
import {loadHelp, placeholderFor} from './rows';
import type {SectionProps} from './sections';

const rules = [required('请完善必填选项')];
const none: readonly DictionaryItem[] = [];

/** The app in which the customer's ads are shown. The field appears only if the back end asks for it. */
export function AppNameField({form}: SectionProps) {
  const value = useFormValue(form, ({app_name_id}) => app_name_id);
  const apps = useRequest({
    request: async signal => {
      const answer = await call(reportApi.getAppName, {}, {quiet: true, signal});
      const items = answer?.show_app_name ? listOf<DictionaryItem>(answer.items) : none;
      const chosen = form.get('app_name_id');
      const isOffered = items.some(({key}) => isSameValue(key, chosen));
      if (!signal.aborted) form.preset({app_name_id: isOffered ? chosen : undefined});
      return items;
    },
    defaultData: none,
    trigger: [],
    onError: () => Toast.error('获取投放端类型失败，请重试'),
  });
  if (apps.error !== undefined) {
    return (
      <FormRow
        alignRight
        label="投放端"
        placeholder={placeholderFor(value, '')}
        right={null}
        help={loadHelp(apps)}
      />
    );
  }
  if (apps.data.length === 0) return null;
  return (
    <Field form={form} name="app_name_id" rules={rules}>
      {field => (
        <ChoiceRow
          required
          alignRight
          label="投放端"
          options={apps.data.map(({key, value: label}) => ({label, value: key}))}
          sheet={{isCentred: true, title: undefined}}
          {...field}
        />
      )}
    </Field>
  );
}
