import {makeHeader} from '../Header/Header';
import {kit} from './kit';

export const Header = makeHeader(kit);
