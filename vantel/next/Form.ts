import {makeForm} from '../Form/Form';
import {Divider} from './Divider';
import {kit} from './kit';

export const Form = makeForm({...kit, Divider}, {hasLastLine: false, labelLines: 2});
