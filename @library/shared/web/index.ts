export {caesarEnCode} from './scramble';
export {pageUrl, scrambled, sessionScript, sessionSource} from './session';
export {isMakerUrl} from '@library/common/security/makerUrl';
