import type {Id} from '@library/core/id';
import {usePageInFront} from '@library/core/navigation';
import {call, tellFailure} from '@library/shared/http';
import {useCallback, useEffect, useRef, useState} from 'react';
import {isCovered} from 'vantel/inner';
import {API} from '../../api';
import {store} from '../../store';
import {markOf} from '../../store/cases';
import {reloadTags} from '../../store/tags';
import {CaseTagModal} from './CaseTagModal';

/** In milliseconds, after a press on the star. */
export const CHOOSER_DELAY = 2000;

type Filing = {cases: readonly Id[]; ticked: readonly number[]; isOpen: boolean};

export type FilingOptions = {
  /** The category that the page shows: cases are removed from it, too, unless it is ticked. */
  shownTag?: number;
  /** Called when the categories of the cases have changed. */
  onFiled?: () => void;
  onCancel?: () => void;
  onConfirm?: () => void;
};

/** Lets the user choose categories for cases. Draw `chooser` on the page. */
export function useCaseFiling({shownTag, onFiled, onCancel, onConfirm}: FilingOptions = {}) {
  const {check} = usePageInFront();
  const [filing, setFiling] = useState<Filing>();
  // Another one stays open that the user has begun meanwhile.
  const close = ({cases}: Filing) => setFiling(now => (now?.cases === cases ? {...now, isOpen: false} : now));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** `ticked` are the categories that all the cases are in. If the user unticks one, they are removed from it. */
  const fileCases = useCallback(
    (cases: readonly Id[], ticked: readonly number[] = [], delay = 0) => {
      clearTimeout(timer.current);
      const open = () => setFiling({cases, ticked, isOpen: true});
      // Meanwhile the user may have gone to another page, or removed the favourite.
      const isWanted = () => check() && !isCovered() && cases.every(id => markOf({id}).remark);
      if (delay > 0) timer.current = setTimeout(() => isWanted() && open(), delay);
      else open();
    },
    [check],
  );

  const confirm = async (confirmed: Filing, chosen: readonly number[]) => {
    const {cases: caseIdList, ticked} = confirmed;
    onConfirm?.();
    // Categories that were deleted meanwhile, or couldn't be loaded, stay as they are.
    const known = store.getState().cantleCaseManage.tagList.map(({tagVo}) => tagVo.id);
    const kept = known.filter(id => chosen.includes(id));
    const gone = known.filter(id => !kept.includes(id) && (ticked.includes(id) || id === shownTag));
    try {
      if (gone.length > 0) await call(API.deleteCaseTag, {caseIdList, tagIdList: gone});
      if (kept.length > 0) await call(API.addCaseTags, {caseIdList, tagIdList: kept});
    } catch (failure) {
      // The chooser stays open for another try.
      return tellFailure(failure);
    }
    close(confirmed);
    if (gone.length + kept.length === 0) return;
    reloadTags();
    onFiled?.();
  };

  const chooser = filing && (
    <CaseTagModal
      visible={filing.isOpen}
      ticked={filing.ticked}
      onCancel={() => {
        close(filing);
        onCancel?.();
      }}
      onConfirm={chosen => confirm(filing, chosen)}
    />
  );
  return {fileCases, chooser};
}
