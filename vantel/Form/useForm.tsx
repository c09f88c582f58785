import {type ComponentType, useState, useSyncExternalStore} from 'react';
import {type FormInstance, FormState} from './formState';

/** A form that lives as long as the component. It is a new object after each change of watched values. */
function useNewestForm(): FormInstance {
  const [control] = useState(() => new FormState());
  return useSyncExternalStore(control.subscribe, control.instance);
}

/** A form that lives as long as the component, and is the same object at each drawing. */
export function useForm(): FormInstance {
  const newest = useNewestForm();
  const [form] = useState(newest);
  return form;
}

export const createForm = <Props extends {form: FormInstance}>(Page: ComponentType<Props>) =>
  function WithForm(props: Omit<Props, 'form'>) {
    return <Page {...(props as Props)} form={useNewestForm()} />;
  };
