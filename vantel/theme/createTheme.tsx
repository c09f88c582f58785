import {type Context, createContext, type ReactNode, useContext, useMemo} from 'react';

export type WithThemeProps<Tokens, Looks> = {
  themeStyles?: (theme: Tokens) => Looks;
  children: (looks: Looks) => ReactNode;
};

/** The theme of one version of the kit. Components outside of any provider are drawn with the defaults. */
export function createTheme<Tokens extends object>(
  defaults: Tokens,
  variants: Readonly<Record<string, Partial<Tokens>>>,
  /**
   * The context of the other version's theme. Its components get this version's tokens when they stand in this
   * provider.
   */
  Other?: Context<Tokens>,
) {
  const ThemeContext = createContext<Tokens>(defaults);

  /** `value` is a record of tokens that replace the kit's own, or the name of a variant. */
  function ThemeProvider({value, children}: {value?: Partial<Tokens> | string; children?: ReactNode}) {
    const theme = useMemo<Tokens>(() => {
      const changes = typeof value === 'string' ? Object.hasOwn(variants, value) && variants[value] : value;
      return {...defaults, ...changes};
    }, [value]);
    const content = Other ? <Other value={theme}>{children}</Other> : children;
    return <ThemeContext value={theme}>{content}</ThemeContext>;
  }

  /** The looks that a factory makes from the theme; made anew only when the theme or the factory changes. */
  function useTheme<Looks>(factory: (theme: Tokens) => Looks): Looks {
    const theme = useContext(ThemeContext);
    return useMemo(() => factory(theme), [theme, factory]);
  }

  function WithTheme<Looks = undefined>({themeStyles, children}: WithThemeProps<Tokens, Looks>) {
    const theme = useContext(ThemeContext);
    return children(themeStyles?.(theme) as Looks);
  }

  return {ThemeContext, ThemeProvider, useTheme, WithTheme};
}
