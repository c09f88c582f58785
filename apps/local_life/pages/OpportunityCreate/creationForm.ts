import {type FormModel, required, type Rule} from '@library/shared/forms';
import {failureText, isCancelled} from '@library/shared/http';
import {Toast} from 'vantel';
import {type City, creationApi, type IndustryAnswer, type NamedItem} from '../../merchants/creation';
import {sameCustomerFields, type SameCustomerInfo} from '../../sameCustomer/model';

export type Creation = {
  name: string;
  main_product: string;
  industry?: NamedItem | undefined;
  provinceCity?: City | undefined;
  address: string;
  product_name: string;
  register_code: string;
  remark: string;
};
export type CreationForm = FormModel<Creation>;

export const newCreation: Creation = {
  name: '',
  main_product: '',
  address: '',
  product_name: '',
  register_code: '',
  remark: '',
};

const ENTRY = 2;

/** The request that reports a merchant. The main product is left out: it only served to find the industry. */
export const parseParams = (creation: Creation, sameCustomer: SameCustomerInfo) => {
  const {industry, provinceCity, main_product: _product, ...texts} = creation;
  return {
    ...texts,
    name: creation.name.trim(),
    ...sameCustomerFields(sameCustomer, creation.name),
    small_industry_3_id: industry?.id,
    ...provinceCity,
    contacts_list: [],
    creation_entry: ENTRY,
  };
};

/** Fills in the industry of an answer. Without one the field becomes empty. */
export function initIndustry(form: CreationForm, answer: IndustryAnswer) {
  const {main_product, industry_3_name, small_industry_3_id: id, small_industry_3_name: name} = answer;
  if (main_product && !form.get('main_product')) form.set({main_product});
  form.set({industry: industry_3_name && id && name ? {id, name} : undefined});
}

export const industryRules = [required('行业不能为空')];

/**
 * The rules for the city. One that belongs to an agency alone is refused, an address in another city only gives a
 * warning.
 */
export const cityRules = (warn: (text: string) => void): Rule<City | undefined, Creation>[] => [
  required('城市不能为空'),
  async (city, {name}) => {
    warn('');
    if (!city) return undefined;
    const refuse = (text: string) => {
      Toast.error(text);
      return text;
    };
    try {
      const {is_proxy} = (await creationApi.checkLocation(city)) ?? {};
      if (is_proxy) return refuse('当前所在地为独代省份/城市，不允许创建商机');
    } catch (error) {
      return isCancelled(error) ? undefined : refuse(failureText(error));
    }
    const company = name.trim();
    if (company) await creationApi.checkAddress(company, city).catch(error => warn(failureText(error)));
    return undefined;
  },
];
