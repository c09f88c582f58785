import {makeSlider} from '../Slider/Slider';
import {kit} from './kit';

export const Slider = makeSlider(kit);
