import type {Id} from '@library/core/id';
import {isRecord} from '@library/core/isRecord';
import {rememberUser} from '@library/core/userReset';
import {isText, keptForms, useKeptForm} from '@library/shared/forms';
import {call, type CallOptions} from '@library/shared/http';
import {useEffect, useRef, useState} from 'react';
import {bdApi, type BrandAccountDraft, type OcrUploadResult} from '../api/bd';
import type {CertificateValues} from './certificates';
import {draftPage} from './draft';

/** The data that were read in the pictures. */
type Uploads = {licence?: OcrUploadResult; trademark?: OcrUploadResult};
const uploadForms = keptForms<Uploads>({
  key: 'CHAIN_UPLOADS',
  fits: {licence: isRecord, trademark: isRecord},
});
const nothing: Uploads = {};

/** The user's corrections of certificates, without which nobody needs the pictures. */
const certificateForms = keptForms<CertificateValues>({
  key: 'CHAIN_CERTIFICATES',
  fits: {
    subjectImage: isText,
    company_name: isText,
    qual_serial: isText,
    legal_name: isText,
    address: isText,
    subject_effective_date: isText,
    subject: isRecord,
    brandImage: isText,
    trademark_reg_code: isText,
    cn_name: isText,
    en_name: isText,
    trademark_registrant: isText,
    brand_effective_date: isText,
    brand: isRecord,
  },
  inner: [uploadForms],
});

/**
 * The pictures of a chain, for the page where they are chosen. The third value must be called before going on to the
 * form, which needs them: leaving in another way forgets them.
 */
export function useChainPictures(customerId: Id) {
  const name = String(customerId);
  const kept = () => uploadForms.changesOf(name, nothing);
  const [uploads, setUploads] = useState(kept);
  const goesOn = useRef(false);
  useEffect(() => {
    const isSameUser = rememberUser();
    return () => {
      // The end of the session closes the page, too.
      if (isSameUser() && !goesOn.current) certificateForms.forget(name);
    };
  }, [name]);
  const add = (read: Uploads) => {
    const now = {...kept(), ...read};
    // The corrections belong to the former picture.
    certificateForms.forget(name);
    uploadForms.keep(name, now, nothing);
    setUploads(kept());
  };
  return [uploads, add, () => void (goesOn.current = true)] as const;
}

/** The form for a chain's certificates. Leaving it also forgets the pictures. */
export const useCertificates = (customerId: Id, start: CertificateValues) =>
  useKeptForm(certificateForms, String(customerId), start, {
    title: '资质',
    about: ({company_name}) => company_name,
  });

const draftOf = async (local_customer_id: Id, how?: CallOptions): Promise<BrandAccountDraft> =>
  (await call(bdApi.BrandAccountDetail, {local_customer_id}, how)) ?? {};

/** The chain's draft. If the user has left its form while it was being sent, that request ends first. */
export async function loadDraft(customerId: Id, how?: CallOptions) {
  await certificateForms.untilSent(String(customerId));
  return draftOf(customerId, how);
}

/** Whether the certificates are being audited, so that there is no form for them any more. */
export const isSubmitted = async (customerId: Id) =>
  draftPage(await draftOf(customerId)) === 'AssitGroupPurchaseAduit';
