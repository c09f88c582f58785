import {createTheme} from '../theme/createTheme';
import {blueTheme, fennixTheme, purpleTheme} from './tokens';

export const {ThemeContext, ThemeProvider, useTheme, WithTheme} = createTheme(purpleTheme, {
  blue: blueTheme,
  fennix: fennixTheme,
});
