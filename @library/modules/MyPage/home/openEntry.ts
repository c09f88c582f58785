import appEventBus, {routeFromOutside} from '@library/core/eventBus';
import type {Target} from './panels';

export const openEntry = ({appKey, routeName, params}: Target) =>
  appEventBus.appNavigate(routeFromOutside({appKey, routeName, params}));
