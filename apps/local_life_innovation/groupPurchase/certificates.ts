import type {BrandCert, SubjectDraft} from '../api/bd';

/** The fields for both certificates. The user can correct all of them. */
export type CertificateValues = {
  subjectImage: string;
  company_name: string;
  qual_serial: string;
  legal_name: string;
  address: string;
  subject_effective_date: string;
  /** The licence as it was read. Most of it isn't shown, and is sent back unchanged. */
  subject: SubjectDraft;
  brandImage: string;
  trademark_reg_code: string;
  cn_name: string;
  en_name: string;
  trademark_registrant: string;
  brand_effective_date: string;
  brand: BrandCert;
};

/** The form's fields for a licence. `image` is the stored picture, used if the licence has none. */
export const subjectFields = (subject: SubjectDraft, image = '') => ({
  subjectImage: subject.attachments?.[0]?.image?.urls?.[0] || image,
  company_name: subject.company_name ?? '',
  qual_serial: subject.qual_serial ?? '',
  legal_name: subject.legal_name ?? '',
  address: subject.address?.full_address ?? '',
  subject_effective_date: subject.effective_date ?? '',
  subject,
});

export const brandFields = (brand: BrandCert, image = '') => ({
  brandImage: brand.pictures?.[0]?.image?.urls?.[0] || image,
  trademark_reg_code: brand.trademark_reg_code ?? '',
  cn_name: brand.cn_name ?? '',
  en_name: brand.en_name ?? '',
  trademark_registrant: brand.trademark_registrant ?? '',
  brand_effective_date: brand.effective_date ?? '',
  brand,
});

/** The certificates as they were read, with the user's corrections, to be sent. */
export const accountCert = (values: CertificateValues) => ({
  subject: {
    ...values.subject,
    address: {...values.subject.address, full_address: values.address},
    company_name: values.company_name,
    effective_date: values.subject_effective_date,
    legal_name: values.legal_name,
    qual_serial: values.qual_serial,
  },
  brand_cert: {
    ...values.brand,
    effective_date: values.brand_effective_date,
    cn_name: values.cn_name,
    en_name: values.en_name,
    trademark_reg_code: values.trademark_reg_code,
    trademark_registrant: values.trademark_registrant,
  },
});
