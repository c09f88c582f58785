export {ChoiceRow, type ChoiceRowProps} from './ChoiceRow';
export {createForm, Field, type FieldProps, type FieldState, useForm, useFormValue} from './createForm';
export {
  type Checked,
  type Fault,
  firstFault,
  type FormModel,
  type FormOptions,
  type Rule,
  type Verdict,
} from './formModel';
export {GrowingInput, type GrowingInputProps} from './GrowingInput';
export {formatNumber, NumberInput, type NumberInputProps} from './NumberInput';
export {RadioRow, type RadioRowProps} from './RadioRow';
export {type Fits, isAhead, isFlag, isId, isListOf, isRecordOf, isSection, isText} from './fits';
export {keepForm, keptForms, type KeptForms} from './keptForms';
export {keptTexts} from './keptTexts';
export {ownChanges} from './ownChanges';
export {EMAIL, matches, required} from './rules';
export {TextRow, type TextRowProps} from './TextRow';
export {type KeptForm, useKept, useKeptForm} from './useKeptForm';
