import {createContext, type ReactNode, useContext, useMemo} from 'react';
import {blueTheme, kitTheme, type Theme} from './tokens';

export const ThemeContext = createContext<Theme>(kitTheme);

/** Single tokens over the kit's own, the text "blue" for the blue variant, or nothing. */
export type ThemeChoice = Partial<Theme> | string;

export type ThemeProviderProps = {value?: ThemeChoice; children?: ReactNode};

export function ThemeProvider({value, children}: ThemeProviderProps) {
  const theme = useMemo<Theme>(() => {
    const changes = value === 'blue' ? blueTheme : typeof value === 'object' ? value : {};
    return {...kitTheme, ...changes};
  }, [value]);
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

/** The looks that a factory makes from the theme; made anew only when the theme or the factory changes. */
export function useTheme<Looks>(factory: (theme: Theme) => Looks): Looks {
  const theme = useContext(ThemeContext);
  return useMemo(() => factory(theme), [theme, factory]);
}

export type WithThemeProps<Looks> = {
  themeStyles?: (theme: Theme) => Looks;
  children: (looks: Looks) => ReactNode;
};

export function WithTheme<Looks = undefined>({themeStyles, children}: WithThemeProps<Looks>) {
  const theme = useContext(ThemeContext);
  return children(themeStyles?.(theme) as Looks);
}
