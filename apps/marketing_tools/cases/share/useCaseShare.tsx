import {call} from '@library/shared/http';
import {useCallback, useState} from 'react';
import {caseEvents, NATIVE_CASE_DETAIL} from '../../analytics/caseEvents';
import {API} from '../../api';
import {type AdCase, isCodeCase} from '../model';
import {CaseShareModal} from './CaseShareModal';

/**
 * Lets the user share cases. Draw `shareModal` on the page.
 * @param page What analytics calls the page.
 * @param pageOfShares What it calls that page when it hears where a case went, if it has another name for it.
 */
export function useCaseShare(page: string, pageOfShares = page) {
  const [one, setOne] = useState<AdCase>();
  const [isOpen, setOpen] = useState(false);
  const shareCase = useCallback(
    (shared: AdCase) => {
      caseEvents.collectClickShareCase(shared.id, page);
      if (page !== NATIVE_CASE_DETAIL) {
        // Makes the server draw the page that customers will see. The result isn't awaited.
        call(API.buildPagePicture, {cantleCaseId: shared.id}).catch(() => {});
        caseEvents.collectShareCase(page, isCodeCase(shared));
      }
      setOne(shared);
      setOpen(true);
    },
    [page],
  );
  const shareModal = one && (
    <CaseShareModal one={one} page={pageOfShares} visible={isOpen} onClose={() => setOpen(false)} />
  );
  return {shareCase, shareModal};
}
