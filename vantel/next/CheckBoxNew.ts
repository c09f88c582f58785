import {makeCheckBox} from '../CheckBox/CheckBox';
import {kit} from './kit';

/** For a page or a sheet that scrolls itself. */
export const CheckBoxNew = makeCheckBox(kit, true);
