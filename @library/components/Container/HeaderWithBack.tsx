import appEventBus from '@library/core/eventBus';
import {Header, type HeaderProps} from 'vantel';

const back = [{iconType: 'back', handler: () => appEventBus.navigateBack()}] as const;

/** A page's header with the way back, unless the page has a left side of its own. */
export const HeaderWithBack = (props: HeaderProps) => <Header leftNode={back} {...props} />;
