export {type LentComponents, type MicroApp, startMicroApp} from './startMicroApp';
