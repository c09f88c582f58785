import {appStorage} from '@library/common/session';

type Told = (error: unknown, theme?: string | null) => void;

/** Stands ready: the theme that is stored on the phone. */
export const ThemeProvider = {
  getTheme: (callback: Told) =>
    void appStorage.getItem('theme').then(
      theme => callback(null, theme),
      error => callback(error),
    ),
};
