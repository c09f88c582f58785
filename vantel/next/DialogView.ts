import {makeDialogView} from '../Dialog/DialogView';
import {kit} from './kit';

export const DialogView = makeDialogView(kit, 'default');
