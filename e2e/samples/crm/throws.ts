import {startCrm} from './app';

// The error comes after the registration, which then has to be replaced.
startCrm('坏的热更新版');
throw new Error('A broken bundle');
