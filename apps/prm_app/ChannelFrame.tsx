import {PortalEvent} from 'vantel';
import {Provider} from '@norrvik-tesk/vantel';
import type {ReactNode} from 'react';

/** Stands around pages and cards alike. Their sheets open in the host's layer, above its other cards. */
export const ChannelFrame = ({children}: {children: ReactNode}) => (
  <Provider proxyPortalInstance={PortalEvent.instance}>{children}</Provider>
);
