import {queryString, withQuery} from '@library/common/http';
import {localSales} from '@library/shared/localLife';
import {FILE_TYPE, type FileType} from './api';
import {newRow, newSameCustomer, type Picture, type SameCustomerInfo, SUBJECT, type YesNo} from './model';

type Code = number | string | null;

/** The stored fields of a merchant, in the back end's form. */
export type StoredSameCustomer = {
  readonly promotion_type?: Code;
  readonly promotion_name?: string | null;
  readonly substitute_entrustments?: readonly string[] | null;
  readonly protect_promotion_link?: Code;
  readonly promotion_link_domains?:
    | readonly {readonly promotion_link?: string | null; readonly domain_url?: string | null}[]
    | null;
  readonly protect_registration?: Code;
  readonly registered_trademarks?:
    | readonly {readonly brume_id?: string | null; readonly registration_name?: string | null}[]
    | null;
};

const picture = localSales.operation('/file/preview/from_crm/');
const pictureOf = (brume_id: string, file_type: FileType): Picture => ({
  brume_id,
  uri: withQuery(localSales.address(picture.path), queryString({brume_id, file_type})),
});

const choiceOf = (code: Code | undefined): YesNo | undefined =>
  (['0', '1'] as const).find(choice => choice === String(code));

export const storedSameCustomer = (stored: StoredSameCustomer, companyName: string): SameCustomerInfo => ({
  ...newSameCustomer,
  ...(String(stored.promotion_type) === SUBJECT.OTHER && {
    promotion_type: SUBJECT.OTHER,
    promotion_name: stored.promotion_name || companyName,
    substitute_entrustments: (stored.substitute_entrustments ?? []).map(id =>
      pictureOf(id, FILE_TYPE.ENTRUSTMENT),
    ),
  }),
  protect_promotion_link: choiceOf(stored.protect_promotion_link),
  promotion_link_domains: (stored.promotion_link_domains ?? []).map(({promotion_link, domain_url}) =>
    newRow({promotion_link: promotion_link ?? '', domain_url: domain_url ?? ''}),
  ),
  protect_registration: choiceOf(stored.protect_registration),
  registered_trademarks: (stored.registered_trademarks ?? []).map(({brume_id, registration_name}) => ({
    registration_name: registration_name ?? '',
    picture: brume_id ? pictureOf(brume_id, FILE_TYPE.TRADEMARK) : undefined,
  })),
});
