import {makeCheckBox} from '../CheckBox/CheckBox';
import {kit} from './kit';

export const CheckBox = makeCheckBox(kit);
