export {caesarEnCode} from './scramble';
export {pageUrl, scrambled} from './session';
