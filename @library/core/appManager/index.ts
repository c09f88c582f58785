export {type MicroAppEntry, type Navigator, OstrelAppManager} from './appManager';
export {OstrelAppHotUpdateTag, restartForUpdate} from './restart';
export {microAppRegister, type MicroAppRegisterEntry} from './register';
