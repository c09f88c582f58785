import type {Id} from '@library/core/id';
import {useOneAtATime} from '@library/shared/data';
import {type FormModel, required, type Rule, useFormValue} from '@library/shared/forms';
import {useState} from 'react';
import {Toast} from 'vantel';
import {tellRefusal} from '../sameCustomer/api';
import {
  type City,
  COMPANY_STATUS,
  type CompanyCheck,
  creationApi,
  type ForcedCheck,
  type IndustryAnswer,
  OWNERSHIP,
} from './creation';

type Unowned = {name: string; id: Id};

const NAME_TAKEN = '该公司名称已被使用';

/** A name is asked for once, however often the form is checked. */
function companyNameRules(
  ownName: string | undefined,
  onChecked: (name: string, answer: CompanyCheck) => void,
): {rules: readonly Rule<string>[]; forget: () => void} {
  let last: {name: string; answer: CompanyCheck} | undefined;
  const rules: Rule<string>[] = [
    required('请输入公司名称'),
    async text => {
      // It is stored without blanks around it.
      const name = text.trim();
      if (name === ownName) return undefined;
      if (last?.name !== name) {
        const answer = (await creationApi.checkCompanyName(name)) ?? {};
        last = {name, answer};
        onChecked(name, answer);
      }
      const {status, msg} = last.answer;
      return status === OWNERSHIP.HELD ? msg || NAME_TAKEN : undefined;
    },
  ];
  return {rules, forget: () => (last = undefined)};
}

type Uses = {
  /** Of a merchant who is known by it. */
  ownName?: string;
  onIndustry: (answer: IndustryAnswer) => void;
  onCity?: (city: City) => void;
};

/** Some forms hold more than the name. */
type Values = {name: string; industry?: unknown; provinceCity?: City};

/** The industry of a name gives way to that of another name; one that the user has chosen stays. */
function industryFiller(chosen: () => Values, onIndustry: Uses['onIndustry']) {
  let known = chosen().industry;
  return (answer: IndustryAnswer) => {
    const {industry} = chosen();
    if (industry && industry !== known) return;
    onIndustry(answer);
    known = chosen().industry;
  };
}

/** What the back end knows of a company by its name, and what the user can do about it. */
export function useCompanyName(form: FormModel<{name: string}>, {ownName, onIndustry, onCity}: Uses) {
  const name = useFormValue(form, values => values.name.trim());
  const [unowned, setUnowned] = useState<Unowned>();
  const [known, setKnown] = useState<ForcedCheck>({});
  const chosen = (): Values => form.values();
  const [{rules, forget}] = useState(() => {
    const fillIndustry = industryFiller(chosen, onIndustry);
    return companyNameRules(ownName, (checked, answer) => {
      if (form.get('name').trim() !== checked) return;
      const {status, opportunity_id: id} = answer;
      if (status === OWNERSHIP.FREE && answer.small_industry_3_id) fillIndustry(answer);
      setUnowned(status === OWNERSHIP.UNOWNED && id ? {name: checked, id} : undefined);
    });
  });

  const [forceCheck] = useOneAtATime(async () => {
    if (!name) return;
    const {provinceCity} = chosen();
    try {
      const {data, msg} = await creationApi.forceCheckCompanyName(name);
      if (form.get('name').trim() !== name) return;
      if (!data || Object.keys(data).length === 0) {
        return void Toast.show(`接口返回数据为空，${String(msg ?? '')}`);
      }
      const {company_status, province, city} = data;
      if (company_status === COMPANY_STATUS.USED_BEFORE && name === ownName) {
        // By this merchant himself.
        setKnown({});
        return void Toast.show('校验通过');
      }
      setKnown(data);
      if (!Object.values<unknown>(COMPANY_STATUS).includes(company_status)) return;
      if (data.msg) Toast.show(data.msg);
      const isNormal = company_status === COMPANY_STATUS.NORMAL;
      // The user may have chosen one meanwhile.
      if (isNormal && province && city && chosen().provinceCity === provinceCity) onCity?.({province, city});
    } catch (error) {
      tellRefusal(error);
    }
  });

  const [claim] = useOneAtATime(async ({id}: Unowned) => {
    try {
      const {msg} = await creationApi.claimOpportunity(id, {changes: forget});
      Toast.show(String(msg || '认领成功'));
      setUnowned(undefined);
    } catch (error) {
      tellRefusal(error);
    }
  });

  const claimable = unowned?.name === name ? unowned : undefined;
  return {
    rules,
    /** The company may have been reported by now: its name is asked for again. */
    forget,
    /** Why the company can't be reported, whatever it is called by now: only another check of it can say otherwise. */
    usedBefore: known.company_status === COMPANY_STATUS.USED_BEFORE ? known.msg || NAME_TAKEN : undefined,
    actions: [
      {text: '认领', isActive: !!claimable, onPress: () => void (claimable && claim(claimable))},
      {text: '校验', isActive: name !== '', onPress: () => void forceCheck()},
    ],
  };
}
