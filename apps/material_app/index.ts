import {startMicroApp} from '@library/shared/microApp';
import {CheckIn} from './CheckIn';
import {routes} from './routes';

startMicroApp({appKey: 'material_app', routes, pages: {MapPOI: {title: '选择拜访地址'}}, Root: CheckIn});
