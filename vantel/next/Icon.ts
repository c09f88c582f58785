import {makeIcon} from '../Icon/Icon';
import {useTheme} from './theme';

export const Icon = makeIcon({useTheme});
