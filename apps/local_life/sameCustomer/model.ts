import {createForm, type FormModel, type FormOptions} from '@library/shared/forms';
import {noUploads, type StoredImage, type Uploads} from '@library/shared/upload';

export type Picture = StoredImage<{brume_id: string}>;

/** A registered trademark; its picture may be missing. */
export type Trademark = {readonly registration_name: string; readonly picture?: Picture | undefined};

type Link = {promotion_link: string; domain_url: string};
/** Rows can be removed while they are checked: each is a form of its own. */
export type LinkRow = {readonly id: number; readonly form: FormModel<Link>};

export const SUBJECT = {SELF: '1', OTHER: '2'} as const;
export type YesNo = '0' | '1';

/** For whom a merchant advertises, and which links and trademarks are protected for him. */
export type SameCustomerInfo = {
  promotion_type: (typeof SUBJECT)[keyof typeof SUBJECT];
  /** Of another one than the merchant himself. */
  promotion_name: string;
  substitute_entrustments: readonly Picture[];
  /** Of the letters. */
  uploads: Uploads;
  protect_promotion_link?: YesNo | undefined;
  promotion_link_domains: readonly LinkRow[];
  protect_registration?: YesNo | undefined;
  registered_trademarks: readonly Trademark[];
};
export type SameCustomerForm = FormModel<SameCustomerInfo>;

export const newSameCustomer: SameCustomerInfo = {
  promotion_type: SUBJECT.SELF,
  promotion_name: '',
  substitute_entrustments: [],
  uploads: noUploads,
  promotion_link_domains: [],
  registered_trademarks: [],
};

/** Some of the back end's checks take minutes. */
export const slowChecks: FormOptions = {patience: 150_000};

let lastId = 0;

/** Something of which the user adds as many as he likes. */
export const newRow = <Values extends object>(values: Values) => ({
  id: (lastId += 1),
  form: createForm<Values>(values, slowChecks),
});

/** All that is checked together. */
export const formsOf = (form: SameCustomerForm): readonly FormModel<any>[] => [
  form,
  ...form.get('promotion_link_domains').map(row => row.form),
];

/** What the back end is told. */
export const sameCustomerFields = (info: SameCustomerInfo, companyName: string) => ({
  promotion_type: info.promotion_type,
  promotion_name: info.promotion_type === SUBJECT.OTHER ? info.promotion_name.trim() : companyName,
  substitute_entrustments: info.substitute_entrustments.map(({brume_id}) => brume_id),
  protect_promotion_link: info.protect_promotion_link,
  promotion_link_domains: info.promotion_link_domains.map(({form}) => {
    const {promotion_link, domain_url} = form.values();
    return {promotion_link: promotion_link.trim(), domain_url};
  }),
  protect_registration: info.protect_registration,
  registered_trademarks: info.registered_trademarks.map(({registration_name, picture}) => ({
    brume_id: picture?.brume_id,
    registration_name: registration_name.trim(),
  })),
});
