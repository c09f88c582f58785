import appEventBus from '@library/core/eventBus';
import type {PageName} from '@library/core/navigation';
import type {VisitFormValues} from '../model';

export type FieldsProps = {
  value: VisitFormValues;
  /** Gets only the changed fields. */
  onValueChange: (changed: VisitFormValues) => void;
  /** The visit has begun: its type and its object can't be changed any more. */
  isEdit: boolean;
  /** The visit is over: only the remark can still be changed. */
  isDetail: boolean;
  /** Whether the visit had tasks when it was opened. */
  hasBindTask: boolean;
  /** The page to which pickers of other apps lead back. */
  currentPageName: PageName<'ka'>;
};

/** Tells the opportunity app's pickers which page has opened them. */
export const asker = {appKey: 'ka', from: 'CheckIn'} as const;

/** Takes the first choice of a picker and leads back to the form; a second tap does nothing. */
export function firstPick({onValueChange, currentPageName}: FieldsProps) {
  let isDone = false;
  return <Picked>(changesOf: (picked: Picked) => VisitFormValues) =>
    (picked: Picked) => {
      if (isDone) return;
      isDone = true;
      onValueChange(changesOf(picked));
      appEventBus.appNavigateBack({appKey: 'ka', routeName: currentPageName});
    };
}
