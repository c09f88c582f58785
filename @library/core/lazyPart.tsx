import {type ComponentType, type ReactNode, useEffect, useState} from 'react';
import {useFailedLoad} from 'vantel';

/**
 * A part of the screen whose code is loaded when it is drawn. If that fails, it is tried again when the network is back,
 * and when the part is next drawn.
 */
export function lazyPart<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  placeholder: ReactNode = null,
): ComponentType<Props> {
  let part: ComponentType<Props> | undefined;

  return function LazyPart(props: Props) {
    const [Part, setPart] = useState(() => part);
    const [hasFailed, setFailed] = useState(false);
    useEffect(() => {
      if (Part || hasFailed) return;
      const show = (loaded: ComponentType<Props>) => {
        part = loaded;
        setPart(() => loaded);
      };
      load().then(show, () => setFailed(true));
    }, [Part, hasFailed]);
    useFailedLoad(hasFailed, () => setFailed(false));
    return Part ? <Part {...props} /> : placeholder;
  };
}
