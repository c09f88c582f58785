export {useTellSaved} from '@library/shared/unsaved';
export {ChoiceRow, type ChoiceRowProps} from './ChoiceRow';
export {
  createForm,
  Field,
  type FieldProps,
  type FieldState,
  useForm,
  useFormValue,
  useValues,
} from './createForm';
export {type Checked, type Fault, firstFault, type FormModel, type Rule, type Verdict} from './formModel';
export {GrowingInput, type GrowingInputProps} from './GrowingInput';
export {formatNumber, NumberInput, type NumberInputProps} from './NumberInput';
export {RadioRow, type RadioRowProps} from './RadioRow';
export {EMAIL, matches, required} from './rules';
export {TextRow, type TextRowProps} from './TextRow';
