import {makePlaceholder} from '../Placeholder/Placeholder';
import {Button} from './Button';
import {kit} from './kit';

export const Placeholder = makePlaceholder({...kit, Button});
