import {startCrm} from './app';

startCrm('内置版');
