import {type ReactNode, useEffect} from 'react';
import {PortalEvent} from '../Portal/channel';
import {Portal} from '../Portal/Portal';

export type ProviderProps<Choice = unknown> = {
  theme?: Choice;
  portalRootName?: string;
  usePortalProvider?: boolean;
  /** The channel of the surrounding app, whose layer then shows the overlays. */
  proxyPortalInstance?: typeof PortalEvent.instance;
  children?: ReactNode;
};

type ThemeProvider<Choice> = (props: {value?: Choice; children?: ReactNode}) => ReactNode;

/** Goes around a whole app and provides the theme and the layer for overlays. */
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
