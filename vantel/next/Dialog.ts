import {makeDialog} from '../Dialog/Dialog';
import {DialogView} from './DialogView';

export const Dialog = makeDialog(DialogView);
