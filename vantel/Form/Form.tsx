import {type ReactNode, useLayoutEffect, useMemo, useSyncExternalStore} from 'react';
import {makeField} from './Field';
import type {FormLook} from './FieldLayout';
import {FormContext, type FormLayout} from './FormContext';
import type {FormInstance, FormOutcome, FormValues} from './formState';
import {createForm, useForm} from './useForm';
import type {Kit} from '../core/kit';

export type FormProps = FormOutcome & {
  /** Isn't used: it only names the form for readers of the code. */
  name?: string;
  form?: FormInstance;
  /** The initial values of the fields by their names. If they are given, those of the fields themselves don't count. */
  initialValues?: FormValues;
  layout?: FormLayout;
  /** Shows faults only after the first submit. */
  validateAfterSubmitted?: boolean;
  children?: ReactNode;
};

export function makeForm(kit: Kit<'Divider'>, look: FormLook = {hasLastLine: true}) {
  const Field = makeField(kit, look);
  function Form({
    form: given,
    initialValues,
    layout = 'horizontal',
    validateAfterSubmitted = false,
    onFinish,
    onFinishFailed,
    children,
  }: FormProps) {
    const own = useForm();
    const {control} = given ?? own;
    const form = useSyncExternalStore(control.subscribe, control.instance);
    const formState = useSyncExternalStore(control.subscribe, control.status);
    useLayoutEffect(
      () => control.setOutcome({onFinish, onFinishFailed}),
      [control, onFinish, onFinishFailed],
    );

    const context = useMemo(
      () => ({
        ...form,
        formState,
        errors: formState.errors,
        getResetCount: () => formState.resetCount,
        initialValues,
        layout,
        validateAfterSubmitted,
      }),
      [form, formState, initialValues, layout, validateAfterSubmitted],
    );
    return <FormContext value={context}>{children}</FormContext>;
  }

  return Object.assign(Form, {Field, useForm, createForm});
}
