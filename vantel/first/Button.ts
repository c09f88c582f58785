import {makeButton} from '../Button/Button';
import {kit} from './kit';

export const Button = makeButton(kit);
