import type {Id} from '@library/core/id';
import {isRecord} from '@library/core/isRecord';
import {rememberUser} from '@library/core/userReset';
import {isText, keptForms, useKeptForm} from '@library/shared/forms';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import type {OcrUploadResult} from '../api/bd';
import type {CertificateValues} from './certificates';

/** The user's corrections of what was read. */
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

/** What was read in the pictures with which a group purchase begins. */
type Uploads = {licence?: OcrUploadResult; trademark?: OcrUploadResult};
const uploadForms = keptForms<Uploads>({
  key: 'CHAIN_UPLOADS',
  fits: {licence: isRecord, trademark: isRecord},
  inner: [certificateForms],
});
const nothing: Uploads = {};

/** Runs when the user himself leaves the page: an ended session closes it, too. */
function useLeaving(leave: () => void) {
  const tell = useEffectEvent(leave);
  useEffect(() => {
    const isSameUser = rememberUser();
    return () => {
      if (isSameUser()) tell();
    };
  }, []);
}

/** The page with the pictures: they are kept for the form, too, to which the user goes on by what comes third. */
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
    // They were corrections of what another picture said.
    certificateForms.forget(name);
  };
  return [uploads, add, () => void (goesOn.current = true)] as const;
}

/** The form after it: who gives it up, gives up its pictures, too. */
export function useCertificates(customerId: Id, start: CertificateValues) {
  const name = String(customerId);
  useLeaving(() => uploadForms.forget(name));
  return useKeptForm(certificateForms, name, start);
}
