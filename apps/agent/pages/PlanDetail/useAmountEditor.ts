import {useOneAtATime} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {Toast} from 'vantel';
import type {PlanRecord} from '../../api/plans';
import type {AmountKind} from '../../plans/AmountSheet';

type Today = {
  /** If it is known. */
  today: PlanRecord | undefined;
  load: () => Promise<PlanRecord | undefined>;
};

/** Which amount is being changed, of the plan as it is today: limits depend on today's cost, whatever is shown. */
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
    /** Only this one: a late answer finds another one open. */
    close: () => setEditor(now => (now === editor ? undefined : now)),
  };
}
