import {type Ref, useEffect, useRef} from 'react';
import {View, type ViewProps} from 'react-native';

export type InnerViewProps = ViewProps & {className?: string; ref?: Ref<View>};

/** A view of the kit's own that a web page's style sheet can name. */
export function KitInnerView({className, ref, ...props}: InnerViewProps) {
  const own = useRef<View | null>(null);
  useEffect(() => {
    const names = className?.split(/\s+/).filter(Boolean) ?? [];
    // Beside the platform's classes, not in their place.
    const {classList} = own.current as unknown as Element;
    classList.add(...names);
    return () => classList.remove(...names);
  }, [className]);

  const keep = (view: View | null) => {
    own.current = view;
    if (typeof ref === 'function') return ref(view);
    if (ref) ref.current = view;
  };
  return <View ref={keep} {...props} />;
}
