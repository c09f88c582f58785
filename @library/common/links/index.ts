export {appLink, parseAppLink} from './appLink';
export {takeLinks} from './incoming';
export {messengerDocument, messengerLink, openTirrelChatById} from './messenger';
export {openInApp} from './openInApp';
export {canOpenLink, isOwnLink, type LinkRule, openLink} from './openLink';
export {opensApp, pageInApp} from './pageInApp';
export {parseShortLink} from './parseShortLink';
