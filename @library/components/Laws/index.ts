export {AppAuthorization, AuthorityManager, toastInvalidFeedback} from './consent';
export * from './documents';
export {LawsCheckbox, LawsCheckbox as default} from './LawsCheckbox';
export {PersonalGuide} from './PersonalGuide';
