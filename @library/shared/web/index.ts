export {caesarEnCode} from './scramble';
export {pageUrl, scrambled} from './session';
export {isMakerUrl} from '@library/common/security/makerUrl';
