import {type ComponentType, useState, useSyncExternalStore} from 'react';
import {type FormInstance, FormState} from './formState';

/** The newest record of a form of the component's own, which lives as long as that. */
function useNewestForm(): FormInstance {
  const [control] = useState(() => new FormState());
  return useSyncExternalStore(control.subscribe, control.instance);
}

/** A form of the component's own: the same one at every drawing. */
export function useForm(): FormInstance {
  const newest = useNewestForm();
  const [form] = useState(newest);
  return form;
}

export const createForm = <Props extends {form: FormInstance}>(Page: ComponentType<Props>) =>
  function WithForm(props: Omit<Props, 'form'>) {
    return <Page {...(props as Props)} form={useNewestForm()} />;
  };
