import {type ComponentType, type ReactNode, useEffect, useState} from 'react';
import {tryUntilThere} from './tryUntilThere';

/**
 * A part of the screen whose code is loaded when it is drawn. If that fails, it is tried again until the part is gone.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  placeholder: ReactNode = null,
): ComponentType<Props> {
  let part: ComponentType<Props> | undefined;

  return function LazyPart(props: Props) {
    const [Part, setPart] = useState(() => part);
    useEffect(() => {
      if (Part) return;
      const bring = async () => {
        part ??= await load();
        setPart(() => part);
        return true;
      };
      return tryUntilThere(bring, {startsNow: true});
    }, [Part]);
    return Part ? <Part {...props} /> : placeholder;
  };
}
