import {type ReactNode, useLayoutEffect, useRef, useState, useSyncExternalStore} from 'react';
import type {View as NativeView} from 'react-native';
import {View} from 'vantel';
import {elementOf, webStyle} from 'vantel/inner';
import {FormModel, type FormOptions, type Rule, type Verdict} from './formModel';

/** A form that lives on its own, as one row of a list does. */
export const createForm = <Values extends object>(values: Values, options?: FormOptions) =>
  new FormModel(values, options);

/** A form that lives as long as the component. That isn't drawn anew when a value changes: see `useFormValue`. */
export function useForm<Values extends object>(values: Values, options?: FormOptions): FormModel<Values> {
  const [form] = useState(() => createForm(values, options));
  return form;
}

/** One value of a form, or what is made of all of them. It must be the same until it says something else. */
export function useFormValue<Values extends object, Value>(
  form: FormModel<Values>,
  select: (values: Values) => Value,
): Value {
  return useSyncExternalStore(form.subscribe, () => select(form.values()));
}

export type FieldState<Value> = {
  value: Value;
  onChange: (value: Value) => void;
  fault: Verdict;
  isChecking: boolean;
  /** Judges the field alone, when the user has left it. */
  onBlur: () => void;
};

export type FieldProps<Values extends object, Name extends keyof Values> = {
  form: FormModel<Values>;
  name: Name;
  /** The first that finds a fault ends the check. */
  rules?: readonly Rule<Values[Name], Values>[];
  children: (field: FieldState<Values[Name]>) => ReactNode;
};

const none: readonly never[] = [];

/** What is found wrong moves the rows below, from under the finger whose tap has ended the typing. */
const AFTER_TAP = 300;

/** A named value of a form with whatever draws it. Only this is drawn anew while it is typed. */
export function Field<Values extends object, Name extends keyof Values>({
  form,
  name,
  rules = none,
  children,
}: FieldProps<Values, Name>) {
  const place = useRef<NativeView>(null);
  const value = useSyncExternalStore(form.subscribe, () => form.get(name));
  const fault = useSyncExternalStore(form.subscribe, () => form.faultOf(name));
  const isChecking = useSyncExternalStore(form.subscribe, () => form.isChecking(name));
  useLayoutEffect(
    () => form.register(name, {rules, element: () => elementOf<Node | null>(place.current)}),
    [form, name, rules],
  );
  return (
    <View ref={place} style={noBox}>
      {children({
        value,
        fault,
        isChecking,
        onChange: next => form.set({[name]: next} as unknown as Partial<Values>),
        onBlur: () => void setTimeout(() => void form.check(name), AFTER_TAP),
      })}
    </View>
  );
}

// It only marks the place among the others.
const noBox = webStyle({display: 'contents'});
