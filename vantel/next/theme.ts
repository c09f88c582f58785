import type {Context} from 'react';
import {ThemeContext as FirstTheme} from '../first/theme';
import {createTheme} from '../theme/createTheme';
import {blueTheme, fennixTheme, type NextTheme, purpleTheme} from './tokens';

// Components that apps of both versions share belong to the first one, so its theme context gets this theme, too.
export const {ThemeContext, ThemeProvider, useTheme, WithTheme} = createTheme(
  purpleTheme,
  {blue: blueTheme, fennix: fennixTheme},
  FirstTheme as unknown as Context<NextTheme>,
);
