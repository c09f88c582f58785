import {useOneAtATime} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {Toast} from 'vantel';
import type {PlanRecord} from '../../api/plans';
import type {AmountKind} from '../../plans/AmountSheet';

type Today = {
  /** The plan with today's figures, if they are loaded already. */
  today: PlanRecord | undefined;
  load: () => Promise<PlanRecord | undefined>;
};

/** Opens the editor of a budget or bid with today's figures, whatever period is shown: today's cost sets the limits. */
export function useAmountEditor({today, load}: Today) {
  const [editor, setEditor] = useState<{kind: AmountKind; plan: PlanRecord}>();
  const [open] = useOneAtATime(async (kind: AmountKind) => {
    if (today) return setEditor({kind, plan: today});
    const toast = Toast.loading({content: '加载中...', duration: 0});
    try {
      const plan = await load();
      if (!plan) throw {message: '暂无数据'};
      Toast.remove(toast);
      setEditor({kind, plan});
    } catch (error) {
      Toast.remove(toast);
      tellFailure(error);
    }
  });
  return {
    editor,
    open: (kind: AmountKind) => void open(kind),
    /** Closes only this editor: after a late answer another one may be open. */
    close: () => setEditor(now => (now === editor ? undefined : now)),
  };
}
