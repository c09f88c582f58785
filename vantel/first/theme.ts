import {createTheme} from '../theme/createTheme';
import {blueTheme, kitTheme} from '../theme/tokens';

export const {ThemeContext, ThemeProvider, useTheme, WithTheme} = createTheme(kitTheme, {blue: blueTheme});
