import {createForm, type FormModel} from '@library/shared/forms';
import {noUploads, type StoredImage, type Uploads} from '@library/shared/upload';

export type Picture = StoredImage<{brume_id: string}>;

/** A registered trademark. Its picture is optional. */
export type Trademark = {readonly registration_name: string; readonly picture?: Picture | undefined};

type Link = {promotion_link: string; domain_url: string};
/** A link in a form of its own, so that its row can be removed while it is being checked. */
export type LinkRow = {readonly form: FormModel<Link>};

export const SUBJECT = {SELF: '1', OTHER: '2'} as const;
export type YesNo = '0' | '1';

/** The company for which a merchant advertises, with the protected links and trademarks. */
export type SameCustomerInfo = {
  promotion_type: (typeof SUBJECT)[keyof typeof SUBJECT];
  /** The name of the other company, if it isn't the merchant itself. */
  promotion_name: string;
  substitute_entrustments: readonly Picture[];
  /** The state of the letters' uploads. */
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

/** A row for a list to which the user can add more. */
export const newRow = <Values extends object>(values: Values) => ({form: createForm<Values>(values)});

/** The forms that must be checked together. */
export const formsOf = (form: SameCustomerForm): readonly FormModel<any>[] => [
  form,
  ...form.get('promotion_link_domains').map(row => row.form),
];

/** The fields for the back end. */
export const sameCustomerFields = (info: SameCustomerInfo, companyName: string) => ({
  promotion_type: info.promotion_type,
  promotion_name: info.promotion_type === SUBJECT.OTHER ? info.promotion_name.trim() : companyName,
  substitute_entrustments:
    info.promotion_type === SUBJECT.OTHER ? info.substitute_entrustments.map(({brume_id}) => brume_id) : [],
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
