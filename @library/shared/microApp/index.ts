export {type LentComponent, type MicroApp, startMicroApp} from './startMicroApp';
