export {isAdminUser, watchAdminUser} from './admin';
export {appSettings} from './appSettings';
export {appBuildConfig, isMiniProgram} from './build';
export {DebugSettings} from './debugSettings';
export {makeFullPath} from './companyPaths';
export {type Environment, environment} from './environment';
export {
  API_HOST_PPE_SWITCH,
  API_HOST_PROD_SWITCH,
  BASE_CONFIG,
  default as hosts,
  DEV_CONFIG,
  type HostSet,
  PROD_CONFIG,
} from './hosts';
export {type Settings, settings} from './settings';
export {FirstUseFlags} from './firstUse';
export {pagesWithoutSession, localPagesWithSession, pagesWithSession} from './webPages';
