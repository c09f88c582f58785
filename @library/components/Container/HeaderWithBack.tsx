import appEventBus from '@library/core/eventBus';
import {Header, type HeaderProps} from 'vantel';

const back = [{iconType: 'back', handler: () => appEventBus.navigateBack()}] as const;

/** A page's header with a back button, unless `leftNode` replaces it. */
export const HeaderWithBack = (props: HeaderProps) => <Header leftNode={back} {...props} />;
