import {makeStepper} from '../Stepper/Stepper';
import {kit} from './kit';

export const Stepper = makeStepper(kit);
