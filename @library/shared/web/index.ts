export {caesarEnCode} from './scramble';
export {pageUrl, scrambled, sessionScript, sessionSource, writeSessionCookies} from './session';
export {isMakerUrl, withoutSession} from '@library/common/security/makerUrl';
