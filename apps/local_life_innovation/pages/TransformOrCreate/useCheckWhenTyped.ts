import {useFormValue} from '@library/shared/forms';
import {useEffect, useState} from 'react';
import type {CustomerForm, CustomerValues} from './model';

const PAUSE = 300;

/** Judges a field as soon as the user has stopped typing in it. */
export function useCheckWhenTyped(form: CustomerForm, name: keyof CustomerValues) {
  const value = useFormValue(form, values => values[name]);
  const [first] = useState(value);
  useEffect(() => {
    if (value === first) return undefined;
    const timer = setTimeout(() => void form.check(name), PAUSE);
    return () => clearTimeout(timer);
  }, [form, name, value, first]);
}
