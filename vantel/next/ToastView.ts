import {makeToastView} from '../Toast/ToastView';
import {kit} from './kit';

export const ToastView = makeToastView(kit);
