import {startCrm} from './app';

// Half-way in, so that what it has registered has to be replaced.
startCrm('坏的热更新版');
throw new Error('A broken bundle');
