import type {Context} from 'react';
import {ThemeContext as FirstTheme} from '../first/theme';
import {createTheme} from '../theme/createTheme';
import {blueTheme, fennixTheme, type NextTheme, purpleTheme} from './tokens';

// Pieces that apps of both versions share are made of the first one.
export const {ThemeContext, ThemeProvider, useTheme, WithTheme} = createTheme(
  purpleTheme,
  {blue: blueTheme, fennix: fennixTheme},
  FirstTheme as unknown as Context<NextTheme>,
);
