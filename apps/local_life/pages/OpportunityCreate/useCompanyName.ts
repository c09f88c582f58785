import {useOneAtATime} from '@library/shared/data';
import {type FormModel, useFormValue} from '@library/shared/forms';
import {useState} from 'react';
import {Toast} from 'vantel';
import {COMPANY_STATUS, creationApi, type ForcedCheck, OWNERSHIP} from '../../merchants/creation';
import {merchantChanged} from '../../merchants/pool';
import {tellRefusal} from '../../sameCustomer/api';
import {companyNameRules, type Creation, initIndustry} from './creationForm';

type Unowned = {name: string; id: number | string};

/** What the back end knows of a company by its name, and what the user can do about it. */
export function useCompanyName(form: FormModel<Creation>) {
  const name = useFormValue(form, values => values.name);
  const [unowned, setUnowned] = useState<Unowned>();
  const [known, setKnown] = useState<ForcedCheck>({});
  const [rules] = useState(() =>
    companyNameRules((checked, answer) => {
      if (form.get('name') !== checked) return;
      const {status, opportunity_id: id} = answer;
      if (status === OWNERSHIP.FREE && answer.small_industry_3_id) initIndustry(form, answer);
      setUnowned(status === OWNERSHIP.UNOWNED && id ? {name: checked, id} : undefined);
    }),
  );

  const [forceCheck] = useOneAtATime(async () => {
    if (!name) return;
    try {
      const {data, msg} = await creationApi.forceCheckCompanyName(name);
      if (form.get('name') !== name) return;
      if (!data || Object.keys(data).length === 0) {
        return void Toast.show(`接口返回数据为空，${String(msg ?? '')}`);
      }
      setKnown(data);
      const {company_status, province, city} = data;
      if (!Object.values<unknown>(COMPANY_STATUS).includes(company_status)) return;
      if (data.msg) Toast.show(data.msg);
      if (company_status === COMPANY_STATUS.NORMAL && province && city) {
        form.set({provinceCity: {province, city}});
      }
    } catch (error) {
      tellRefusal(error);
    }
  });

  const [claim] = useOneAtATime(async ({id}: Unowned) => {
    try {
      const {msg} = await creationApi.claimOpportunity(id);
      Toast.show(String(msg ?? '认领成功'));
      setUnowned(undefined);
      merchantChanged();
    } catch (error) {
      tellRefusal(error);
    }
  });

  const claimable = unowned?.name === name ? unowned : undefined;
  return {
    rules,
    /** Why the company can't be reported, whatever it is called by now: only another check of it can say otherwise. */
    usedBefore: known.company_status === COMPANY_STATUS.USED_BEFORE ? (known.msg ?? '') : undefined,
    actions: [
      {text: '认领', isActive: !!claimable, onPress: () => void (claimable && claim(claimable))},
      {text: '校验', isActive: name !== '', onPress: () => void forceCheck()},
    ],
  };
}
