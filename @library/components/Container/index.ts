export {Container, Container as default, type ContainerProps, type RightPopup} from './Container';
export {HeaderWithBack} from './HeaderWithBack';
export {SafeFooter, SafeHeader} from './SafeHeader';
export {TabPage, type TabPageProps} from './TabPage';
