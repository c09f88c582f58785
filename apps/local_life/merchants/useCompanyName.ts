import type {Id} from '@library/core/id';
import {useOneAtATime, useSettled} from '@library/shared/data';
import {type FormModel, required, type Rule, useFormValue} from '@library/shared/forms';
import {useSurely} from '@library/shared/http';
import {useEffect, useState} from 'react';
import {Toast} from 'vantel';
import {likelySide} from '../salesperson';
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
import {merchantApi} from './detail';

type Unowned = {name: string; id: Id};

const NAME_TAKEN = '该公司名称已被使用';
const TO_BE_CLAIMED = '该公司已有商机，请认领';
/** The milliseconds without typing after which a name is checked. */
const PAUSE = 500;

/** Remembers the latest name, so that it is checked only once, however often the form runs its rules. */
function askedNames(ownName: string | undefined, onAnswer: (name: string, answer: CompanyCheck) => void) {
  let last: {name: string; answer: Promise<CompanyCheck>} | undefined;
  const forget = () => void (last = undefined);
  async function ask(name: string): Promise<CompanyCheck> {
    try {
      const answer = (await creationApi.checkCompanyName(name)) ?? {};
      onAnswer(name, answer);
      return answer;
    } catch (error) {
      if (last?.name === name) forget();
      throw error;
    }
  }
  return {
    forget,
    /** The back end's data on a name. The merchant's own name needs no check. */
    async learn(name: string): Promise<CompanyCheck> {
      if (!name || name === ownName) return {};
      if (last?.name !== name) last = {name, answer: ask(name)};
      return last.answer;
    },
  };
}

type Uses = {
  /** The merchant's present name, if it has one. */
  ownName?: string;
  onIndustry: (answer: IndustryAnswer) => void;
  onCity?: (city: City) => void;
  /**
   * For forms that would report the company once more: a company without an owner has to be claimed there, and the user
   * goes on with the merchant that exists.
   */
  onClaimed?: (merchant: Unowned) => void;
  /** Shows the result of a check; by default in a toast. */
  tell?: (text: string) => void;
};

/** Not every form has all of these fields. */
type Values = {name: string; industry?: unknown; provinceCity?: City};

/** Fills in the industry for each new name. An industry that the user has chosen stays. */
function industryFiller(chosen: () => Values, onIndustry: Uses['onIndustry']) {
  let known = chosen().industry;
  let filledFor: string | undefined;
  return (name: string, answer: CompanyCheck) => {
    const {industry, name: typed} = chosen();
    if (answer.status !== OWNERSHIP.FREE) return;
    // Without an industry for this name, the one of the name before must go.
    if (!answer.small_industry_3_id && filledFor === undefined) return;
    if (name === filledFor || name !== typed.trim() || (industry && industry !== known)) return;
    onIndustry(answer);
    known = chosen().industry;
    filledFor = name;
  };
}

/** Whether the user has claimed the merchant: only his own ones can be given back. */
async function isClaimed(id: Id): Promise<boolean> {
  const rights = await merchantApi.rights(id, likelySide());
  return ['release', 'reject_assignment'].some(right => rights?.[right]?.visible);
}

/** Checks a company's name with the back end, and lets the user claim the company. */
export function useCompanyName(
  form: FormModel<{name: string}>,
  {ownName, onIndustry, onCity, onClaimed, tell = Toast.show}: Uses,
) {
  const name = useFormValue(form, values => values.name.trim());
  const [unowned, setUnowned] = useState<Unowned>();
  const [known, setKnown] = useState<ForcedCheck>({});
  const chosen = (): Values => form.values();
  const [{rules, learn, forget, own}] = useState(() => {
    const fillIndustry = industryFiller(chosen, onIndustry);
    let ownNow: string | undefined;
    const names = askedNames(ownName, (asked, {status, opportunity_id: id}) => {
      if (status === OWNERSHIP.UNOWNED && id) setUnowned({name: asked, id});
      else setUnowned(before => (before?.name === asked ? undefined : before));
    });
    const isFree: Rule<string> = async text => {
      // The name is stored without these blanks, too.
      const typed = text.trim();
      const answer = await names.learn(typed);
      fillIndustry(typed, answer);
      if (onClaimed && answer.status === OWNERSHIP.UNOWNED && answer.opportunity_id) return TO_BE_CLAIMED;
      return answer.status === OWNERSHIP.HELD && typed !== ownNow ? answer.msg || NAME_TAKEN : undefined;
    };
    return {
      learn: names.learn,
      rules: [required('请输入公司名称'), isFree],
      forget: names.forget,
      own: (text: string) => void (ownNow = text),
    };
  });
  // Checks the name during a pause in typing, to offer companies that can be claimed.
  const settled = useSettled(name, PAUSE);
  useEffect(() => void learn(settled ?? '').catch(() => {}), [learn, settled]);

  const [forceCheck] = useOneAtATime(async () => {
    if (!name) return;
    const {provinceCity} = chosen();
    try {
      const {data, msg} = await creationApi.forceCheckCompanyName(name);
      if (form.get('name').trim() !== name) return;
      if (!data || Object.keys(data).length === 0) {
        return void tell(`接口返回数据为空，${String(msg ?? '')}`);
      }
      const {company_status, province, city} = data;
      if (company_status === COMPANY_STATUS.USED_BEFORE && name === ownName) {
        // The name was used by this merchant itself.
        setKnown({});
        return void tell('校验通过');
      }
      setKnown(data);
      if (!Object.values<unknown>(COMPANY_STATUS).includes(company_status)) return;
      if (data.msg) tell(data.msg);
      const isNormal = company_status === COMPANY_STATUS.NORMAL;
      // A city that the user has chosen meanwhile stays.
      if (isNormal && province && city && chosen().provinceCity === provinceCity) onCity?.({province, city});
    } catch (error) {
      tellRefusal(error);
    }
  });

  const claimOnce = useSurely((id: Id) => creationApi.claimOpportunity(id, {changes: forget}), isClaimed);
  const [claim] = useOneAtATime(
    async (merchant: Unowned) => {
      try {
        const answer = await claimOnce(merchant.id);
        own(merchant.name);
        Toast.show(String(answer?.msg || '认领成功'));
        setUnowned(undefined);
        onClaimed?.(merchant);
      } catch (error) {
        tellRefusal(error);
      }
    },
    {sendsPage: !!onClaimed},
  );

  const claimable = unowned?.name === name ? unowned : undefined;
  return {
    rules,
    /** Makes the next check ask again, because the company may have been reported since. */
    forget,
    /** Marks a company as the user's own: he has claimed it, or is sending its report, whose answer may get lost. */
    own,
    /**
     * The reason why the company can't be reported. It stays when the name changes; only another check can remove it.
     */
    usedBefore: known.company_status === COMPANY_STATUS.USED_BEFORE ? known.msg || NAME_TAKEN : undefined,
    actions: [
      {text: '认领', isActive: !!claimable, onPress: () => void (claimable && claim(claimable))},
      {text: '校验', isActive: name !== '', onPress: () => void forceCheck()},
    ],
  };
}
