import {isValidElement, type ReactNode, useContext, useState} from 'react';
import {sameContent} from '../core/sameContent';
import {useIsNew} from '../core/useIsNew';
import {BoundControl} from './BoundControl';
import {makeFieldLayout, type FieldLook, type FormLook} from './FieldLayout';
import {FormContext, type FormContextValue} from './FormContext';
import type {Binding} from './formState';
import {readPath} from './paths';
import type {FieldRules} from './rules';
import type {Kit} from '../core/kit';

export type FieldProps = FieldLook & {
  /** The key in the form's values. A dot leads into a nested record: "certificate.isManual". */
  name?: string;
  rules?: FieldRules;
  initialValue?: unknown;
  /** Draws the children without a label, and doesn't bind them to the form. */
  noStyle?: boolean;
  /** A single control, which is bound to the form, or a function that gets the form and gives the control. */
  children?: ReactNode | ((form: FormContextValue) => ReactNode);
};

const isSameStart = (one: unknown, other: unknown) => sameContent(one ?? '', other ?? '');

function startOf(name: string, initialValue: unknown, initialValues: Record<string, unknown> = {}) {
  if (Object.keys(initialValues).length === 0) return initialValue;
  return Object.hasOwn(initialValues, name) ? initialValues[name] : readPath(initialValues, name);
}

export function makeField(kit: Kit<'Divider'>, version: FormLook) {
  const FieldLayout = makeFieldLayout(kit, version);

  return function Field({
    name = '',
    rules = {},
    initialValue = '',
    noStyle = false,
    children,
    ...look
  }: FieldProps) {
    const form = useContext(FormContext);
    const start = startOf(name, initialValue, form?.initialValues);
    const [binding, setBinding] = useState<Binding>({key: 0, name, start, isRestart: false});
    const hasNewStart = useIsNew(start, isSameStart);
    const hasNewName = useIsNew(name);
    const wasReset = useIsNew(form?.getResetCount());
    // Another start replaces what the field holds, unless it is that: a page may pass on what is being typed. After a
    // reset the form holds already what it should.
    const isRestart = hasNewStart && !hasNewName && !wasReset && !isSameStart(start, form?.getValues(name));
    if (isRestart || hasNewName || wasReset) setBinding({key: binding.key + 1, name, start, isRestart});

    const control = typeof children === 'function' ? form && children(form) : children;
    if (!form || name === '' || noStyle) return control;
    if (typeof children === 'function' && !control) return null;
    return (
      <FieldLayout name={name} {...look}>
        {isValidElement<Record<string, unknown>>(control) ? (
          <BoundControl
            key={binding.key}
            form={form}
            binding={binding}
            rules={rules}
            disabled={look.disabled}
            control={control}
          />
        ) : (
          control
        )}
      </FieldLayout>
    );
  };
}
