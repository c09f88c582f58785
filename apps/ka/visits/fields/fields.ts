import appEventBus from '@library/core/eventBus';
import type {PageName} from '@library/core/navigation';
import type {VisitFormValues} from '../model';

export type FieldsProps = {
  value: VisitFormValues;
  /** Gets what has changed, to be laid over the newest values. */
  onValueChange: (changed: VisitFormValues) => void;
  /** The type and the object of the visit are settled. */
  isEdit: boolean;
  /** Everything is, but the remark. */
  isDetail: boolean;
  /** The visit had tasks when it was opened. */
  hasBindTask: boolean;
  /** To which pickers of other apps lead back. */
  currentPageName: PageName<'ka'>;
};

/** The opportunity app's pickers say who has asked. */
export const asker = {appKey: 'ka', from: 'CheckIn'} as const;

/** Keeps the first thing that is picked, and leads back to the form: another tap on the picker does nothing. */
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
