import { createContext, useContext, useSyncExternalStore, type ComponentType, type ReactNode } from 'react';
import { ThemeProvider, type Theme } from './ThemeProvider';

const ThemeContext = createContext<Theme | null>(null);

/** Provides the current theme, and renders again when it changes. */
export function ThemeContextProvider({ children }: { children?: ReactNode }) {
  const theme = useSyncExternalStore(ThemeProvider.subscribe, () => ThemeProvider.theme);
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

/** Falls back to the current theme outside the provider, as in component tests. */
export const useTheme = (): Theme => useContext(ThemeContext) ?? ThemeProvider.theme;

export function withTheme<P extends { theme: Theme }>(Component: ComponentType<P>) {
  function Themed(props: Omit<P, 'theme'>) {
    const theme = useTheme();
    return <Component {...({ ...props, theme } as P)} />;
  }
  Themed.displayName = `withTheme(${Component.displayName ?? Component.name})`;
  return Themed;
}
