import {useFormValue} from '@library/shared/forms';
import {useEffect} from 'react';
import {type CustomerForm, type CustomerValues, newCustomer} from './model';

const PAUSE = 300;

/** Checks a field during a pause in typing, and again when the user comes back to it. */
export function useCheckWhenTyped(form: CustomerForm, name: keyof CustomerValues) {
  const value = useFormValue(form, values => values[name]);
  useEffect(() => {
    if (value === newCustomer[name]) return undefined;
    const timer = setTimeout(() => void form.check(name), PAUSE);
    return () => clearTimeout(timer);
  }, [form, name, value]);
}
