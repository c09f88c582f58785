import {makeSearch} from '../Search/Search';
import {TextInput} from './TextInput';
import {kit} from './kit';

export const Search = makeSearch({...kit, TextInput});
