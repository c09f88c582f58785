import {startCrm} from './app';

startCrm('热更新版');
