/*
 * Ties one control element to the form's store. The value is read through a subscription, and the
 * control is cloned with that value and with handlers that write back and start checks. A change
 * goes to the store first, then to the control's own `onChange`, so that handler already finds the
 * new value in the form.
 */
import {
  cloneElement,
  type ReactElement,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useSyncExternalStore,
} from 'react';
import type {FormContextValue} from './FormContext';
import type {Binding} from './formState';
import {type FieldRules, isBlank} from './rules';

type ControlProps = {
  value?: unknown;
  disabled?: boolean;
  id?: string;
  onChange?: (...report: unknown[]) => void;
  onBlur?: (...report: unknown[]) => void;
};

export type BoundControlProps = {
  form: FormContextValue;
  binding: Binding;
  rules: FieldRules;
  disabled?: boolean;
  control: ReactElement<ControlProps>;
};

/** Milliseconds after the first drawing at which `onChange` of a control is called with its initial value. */
const START_NOTICE = 200;

/**
 * Numbers and booleans give false, like empty lists and blank texts: a start of `[1]` is told to
 * the control, one of `5` or `true` isn't.
 */
const hasNews = (value: unknown) =>
  typeof value === 'object' && value !== null
    ? Object.keys(value).length > 0
    : typeof value === 'string' && !isBlank(value);

export function BoundControl({form, binding, rules, disabled = false, control}: BoundControlProps) {
  const {control: state, formState, validateAfterSubmitted} = form;
  const {name} = binding;
  const value = useSyncExternalStore(state.subscribe, () => state.valueOf(binding));
  useLayoutEffect(() => state.register(binding), [state, binding]);
  // Has to run after `register`, which puts in empty rules; `setRules` ignores a name that isn't
  // registered yet.
  useLayoutEffect(() => state.setRules(name, rules), [state, name, rules]);

  const validate = () => {
    // After a submit the form itself checks every change.
    if (!validateAfterSubmitted && formState.submitCount === 0) void form.trigger(name);
  };

  // An effect event calls the `onChange` of the latest drawing, so redraws don't restart the
  // timer.
  const tellStart = useEffectEvent((first: unknown) => {
    if (!Object.is(state.getValues(name), first)) return;
    control.props.onChange?.(first);
    if (!validateAfterSubmitted) void form.trigger(name);
  });
  useEffect(() => {
    const first = state.getValues(name);
    if (!hasNews(first)) return;
    const notice = setTimeout(() => tellStart(first), START_NOTICE);
    return () => clearTimeout(notice);
  }, [state, name]);

  return cloneElement(control, {
    key: name,
    id: name,
    value,
    disabled,
    onChange: (...report) => {
      state.change(name, report[0]);
      control.props.onChange?.(...report);
      validate();
    },
    // The control's own handler gets the field's value before the arguments of the event.
    onBlur: (...report) => {
      control.props.onBlur?.(state.getValues(name) ?? value, ...report);
      validate();
    },
  });
}
