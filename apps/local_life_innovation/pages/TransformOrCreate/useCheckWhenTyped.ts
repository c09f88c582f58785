import {useFormValue} from '@library/shared/forms';
import {useEffect, useState} from 'react';
import type {CustomerForm, CustomerValues} from './model';

const PAUSE = 300;

/** Checks a field during a pause in typing. */
export function useCheckWhenTyped(form: CustomerForm, name: keyof CustomerValues) {
  const value = useFormValue(form, values => values[name]);
  const [first] = useState(value);
  useEffect(() => {
    if (value === first) return undefined;
    const timer = setTimeout(() => void form.check(name), PAUSE);
    return () => clearTimeout(timer);
  }, [form, name, value, first]);
}
