import type {ReactNode} from 'react';
import {Portal} from './Portal/Portal';
import {type ThemeChoice, ThemeProvider} from './theme/ThemeProvider';

export type ProviderProps = {
  theme?: ThemeChoice;
  portalRootName?: string;
  usePortalProvider?: boolean;
  children?: ReactNode;
};

/** Stands once at the top of an app: the theme, and the layer that the kit's overlays are drawn in. */
export function Provider({theme, portalRootName, usePortalProvider = true, children}: ProviderProps) {
  return (
    <ThemeProvider value={theme}>
      {usePortalProvider ? <Portal.Root name={portalRootName}>{children}</Portal.Root> : children}
    </ThemeProvider>
  );
}
