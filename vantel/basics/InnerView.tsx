import {type Ref, useLayoutEffect, useRef} from 'react';
import {View, type ViewProps} from 'react-native';

export type InnerViewProps = ViewProps & {className?: string; ref?: Ref<View>};

/** A view of the kit's own that a web page's style sheet can name. */
export function KitInnerView({className, ref, ...props}: InnerViewProps) {
  const own = useRef<View | null>(null);
  useLayoutEffect(() => {
    const names = className?.split(/\s+/).filter(Boolean) ?? [];
    // Beside the platform's classes, not in their place; each drawing with another look sets those anew.
    const {classList} = own.current as unknown as Element;
    classList.add(...names);
    return () => classList.remove(...names);
  });

  const keep = (view: View | null) => {
    own.current = view;
    if (typeof ref === 'function') return ref(view);
    if (ref) ref.current = view;
  };
  return <View ref={keep} {...props} />;
}
