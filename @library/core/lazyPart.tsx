import {type ComponentType, type ReactNode, useEffect, useState} from 'react';

const PAUSE = 5000;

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
      let timer: ReturnType<typeof setTimeout>;
      let isWanted = true;
      async function bring() {
        try {
          part ??= await load();
          if (isWanted) setPart(() => part);
        } catch {
          if (isWanted) timer = setTimeout(bring, PAUSE);
        }
      }
      void bring();
      return () => {
        isWanted = false;
        clearTimeout(timer);
      };
    }, [Part]);
    return Part ? <Part {...props} /> : placeholder;
  };
}
