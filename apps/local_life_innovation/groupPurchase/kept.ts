import type {Id} from '@library/core/id';
import {isRecord} from '@library/core/isRecord';
import {rememberUser} from '@library/core/userReset';
import {isText, keptForms, useKeptForm} from '@library/shared/forms';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {OcrUploadResult} from '../api/bd';
import type {CertificateValues} from './certificates';

/** The user's corrections of certificates. */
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
});

/** The data that were read in the pictures. */
type Uploads = {licence?: OcrUploadResult; trademark?: OcrUploadResult};
const uploadForms = keptForms<Uploads>({
  key: 'CHAIN_UPLOADS',
  fits: {licence: isRecord, trademark: isRecord},
  inner: [certificateForms],
});
const nothing: Uploads = {};

/** Runs when the user leaves the page, but not when the end of the session closes it. */
function useLeaving(leave: () => void) {
  const tell = useEffectEvent(leave);
  useEffect(() => {
    const isSameUser = rememberUser();
    return () => {
      if (isSameUser()) tell();
    };
  }, []);
}

/**
 * The pictures of a chain, for the page where they are chosen. The third value must be called before going on to the
 * form, which needs them: leaving in another way forgets them.
 */
export function useChainPictures(customerId: Id) {
  const name = String(customerId);
  const kept = () => uploadForms.changesOf(name, nothing);
  const [uploads, setUploads] = useState(kept);
  const goesOn = useRef(false);
  useLeaving(() => {
    if (!goesOn.current) uploadForms.forget(name);
  });
  const add = (read: Uploads) => {
    uploadForms.keep(name, {...kept(), ...read}, nothing);
    setUploads(kept());
    // The corrections belong to the former picture.
    certificateForms.forget(name);
  };
  return [uploads, add, () => void (goesOn.current = true)] as const;
}

/** The form for a chain's certificates. Leaving it also forgets the pictures. */
export function useCertificates(customerId: Id, start: CertificateValues) {
  const name = String(customerId);
  useLeaving(() => uploadForms.forget(name));
  return useKeptForm(certificateForms, name, start);
}
