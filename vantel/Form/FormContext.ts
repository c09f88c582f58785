/*
 * Carries the form, its status and its settings from the form down to its fields.
 */
import {createContext} from 'react';
import type {FormErrors, FormInstance, FormStatus, FormValues} from './formState';

export type FormLayout = 'horizontal' | 'vertical';

/** The form as its fields see it. */
export type FormContextValue = FormInstance & {
  formState: FormStatus;
  errors: FormErrors;
  getResetCount: () => number;
  initialValues?: FormValues;
  layout: FormLayout;
  validateAfterSubmitted: boolean;
};

/**
 * Undefined outside a form, where a field draws its children unbound.
 */
export const FormContext = createContext<FormContextValue | undefined>(undefined);
