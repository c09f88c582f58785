import {makeModal} from '../Modal/Modal';
import {kit} from './kit';

export const Modal = makeModal(kit);
