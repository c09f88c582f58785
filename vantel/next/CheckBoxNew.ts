import {makeCheckBox} from '../CheckBox/CheckBox';
import {kit} from './kit';

/** A `CheckBox` that doesn't scroll, for a page or sheet that does. */
export const CheckBoxNew = makeCheckBox(kit, true);
