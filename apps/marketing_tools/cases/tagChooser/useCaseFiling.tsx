import type {Id} from '@library/core/id';
import {usePageInFront} from '@library/core/navigation';
import {call, tellFailure} from '@library/shared/http';
import {useCallback, useEffect, useRef, useState} from 'react';
import {isCovered} from 'vantel/inner';
import {API} from '../../api';
import {store} from '../../store';
import {markOf} from '../../store/cases';
import {getTagList} from '../../store/tags';
import {CaseTagModal} from './CaseTagModal';

/** In milliseconds, after a press on the star. */
export const CHOOSER_DELAY = 2000;

/** Whether the category still exists. */
const isThere = (id: number) => store.getState().cantleCaseManage.tagList.some(({tagVo}) => tagVo.id === id);

type Filing = {number: number; cases: readonly Id[]; ticked: readonly number[]};

export type FilingOptions = {
  /** The category that the page shows: cases are removed from it, too, unless it is ticked. */
  shownTag?: number;
  /** Called when the cases are in these categories, and no longer in the others that were ticked. */
  onFiled?: (tags: readonly number[], filing: Omit<Filing, 'number'>) => void;
  onCancel?: () => void;
  onConfirm?: () => void;
};

/** Lets the user choose categories for cases. Draw `chooser` on the page. */
export function useCaseFiling({shownTag, onFiled, onCancel, onConfirm}: FilingOptions = {}) {
  const {check} = usePageInFront();
  const [filing, setFiling] = useState<Filing>();
  /** The number of the open filing. */
  const [opened, setOpened] = useState<number>();
  const lastNumber = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** `ticked` are the categories that all the cases are in. If the user unticks one, they are removed from it. */
  const fileCases = useCallback(
    (cases: readonly Id[], ticked: readonly number[] = [], delay = 0) => {
      clearTimeout(timer.current);
      const open = () => {
        lastNumber.current += 1;
        setFiling({number: lastNumber.current, cases, ticked});
        setOpened(lastNumber.current);
      };
      // Meanwhile the user may have gone to another page, or removed the favourite.
      const isWanted = () => check() && !isCovered() && cases.every(id => markOf({id}).remark);
      if (delay > 0) timer.current = setTimeout(() => isWanted() && open(), delay);
      else open();
    },
    [check],
  );

  const confirm = async ({number, cases: caseIdList, ticked}: Filing, chosen: readonly number[]) => {
    onConfirm?.();
    const present = shownTag === undefined ? ticked : [...new Set([...ticked, shownTag])];
    // Unticked categories are removed and ticked ones kept, even if the list of categories couldn't be loaded.
    const gone = present.filter(id => !chosen.includes(id));
    const kept = chosen.filter(isThere);
    try {
      if (gone.length > 0) await call(API.deleteCaseTag, {caseIdList, tagIdList: gone});
      if (kept.length > 0) await call(API.addCaseTags, {caseIdList, tagIdList: kept});
    } catch (failure) {
      // The chooser stays open for another try.
      return tellFailure(failure);
    }
    // Closes only this filing: the user may have begun another one meanwhile.
    setOpened(now => (now === number ? undefined : now));
    if (gone.length + kept.length === 0) return;
    void getTagList().catch(() => {});
    onFiled?.(kept, {cases: caseIdList, ticked: present});
  };

  const chooser = filing && (
    <CaseTagModal
      key={filing.number}
      visible={opened === filing.number}
      ticked={filing.ticked}
      onCancel={() => {
        setOpened(undefined);
        onCancel?.();
      }}
      onConfirm={chosen => confirm(filing, chosen)}
    />
  );
  return {fileCases, chooser};
}
