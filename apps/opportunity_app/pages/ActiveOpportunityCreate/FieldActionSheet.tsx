import {ChoiceRow, type ChoiceRowProps} from '@library/shared/forms';
import type {OptionValue} from '@library/shared/pickers';
import {LABEL_WIDTH} from '../../components/fields';

/** A row with a choice, whose drawer has a title of its own. */
export const FieldActionSheet = <Value extends OptionValue>({
  title,
  ...row
}: ChoiceRowProps<Value> & {title: string}) => (
  <ChoiceRow labelWidth={LABEL_WIDTH} sheet={{title, isRuled: true}} {...row} />
);
