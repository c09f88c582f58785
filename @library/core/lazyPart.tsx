import {type ComponentType, type ReactNode, useEffect, useState} from 'react';
import {tryUntilThere} from './tryUntilThere';

/**
 * A part of the screen that comes when its code has been loaded. Without network it tries again for as long as it is
 * wanted.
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
