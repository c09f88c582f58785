import {type ReactNode, useEffect} from 'react';
import {PortalEvent} from '../Portal/channel';
import {Portal} from '../Portal/Portal';

export type ProviderProps<Choice = unknown> = {
  theme?: Choice;
  portalRootName?: string;
  usePortalProvider?: boolean;
  /** The channel of the app around this one, whose layer then shows the overlays. */
  proxyPortalInstance?: typeof PortalEvent.instance;
  children?: ReactNode;
};

type ThemeProvider<Choice> = (props: {value?: Choice; children?: ReactNode}) => ReactNode;

/** Stands once at the top of an app: the theme, and the layer that the kit's overlays are drawn in. */
export const makeProvider = <Choice,>(ThemeProvider: ThemeProvider<Choice>) =>
  function Provider({
    theme,
    portalRootName,
    usePortalProvider = true,
    proxyPortalInstance,
    children,
  }: ProviderProps<Choice>) {
    useEffect(() => {
      if (proxyPortalInstance) PortalEvent.instance = proxyPortalInstance;
    }, [proxyPortalInstance]);
    const opensLayer = usePortalProvider && !proxyPortalInstance;
    return (
      <ThemeProvider value={theme}>
        {opensLayer ? <Portal.Root name={portalRootName}>{children}</Portal.Root> : children}
      </ThemeProvider>
    );
  };
