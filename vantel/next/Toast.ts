import {makeToast} from '../Toast/Toast';
import {ToastView} from './ToastView';

export const Toast = makeToast(ToastView);
