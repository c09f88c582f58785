// The page components that host pages and micro-apps share.
export {Container, type ContainerProps} from './Container/Container';
export {FooterBar} from './FooterBar/FooterBar';
