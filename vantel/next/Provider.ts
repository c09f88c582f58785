import {makeProvider} from '../Provider/Provider';
import {ThemeProvider} from './theme';

export const Provider = makeProvider(ThemeProvider);
