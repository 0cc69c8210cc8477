/*
 * Turns the stored preference and the phone's own scheme into one theme object and hands it to the
 * screens, the router and the status bar. The provider resolves the scheme, settles the shared
 * current theme and passes it down through context. Hooks made by makeStyles and makeThemed read
 * the scheme from that context and pick a value from a cache for each scheme, so a change of theme
 * selects another sheet without rebuilding those already made. Code outside React reads the same
 * object through getTheme.
 */
import { DarkTheme, DefaultTheme, ThemeProvider as RouterThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { type ReactNode, createContext, use, useEffect } from 'react';
import { StyleSheet, View, useColorScheme } from 'react-native';
import { comfortize } from './theme/comfortize';
import { PALETTES, SCHEME_UI, type Palette, type SchemeName, type SchemeUi } from './theme/palettes';
import { type ThemeMode, resolveScheme, useThemePref } from './theme/themePref';

export { contrast, luminance } from './theme/contrast';
export { AUTH_DARK_BLOCKS, AUTH_DARK_DOTS, AUTH_DARK_LEDGE, PALETTES, SCHEME_UI } from './theme/palettes';
export type { BlockName, DarkScheme, Palette, SchemeName, SchemeUi } from './theme/palettes';
export { DEFAULT_THEME_MODE, THEME_LABEL, isThemeMode, resolveScheme, useThemePref } from './theme/themePref';
export type { ThemeMode } from './theme/themePref';

/**
 * The mode is what was chosen and may be "system"; the scheme is what came of it and names a
 * palette.
 */
export interface Theme {
  mode: ThemeMode;
  scheme: SchemeName;
  colors: Palette;
  isDark: boolean;
  ui: SchemeUi;
  comfort: boolean;
}

const themeOf = (mode: ThemeMode, scheme: SchemeName, comfort: boolean): Theme => ({
  mode,
  scheme,
  colors: PALETTES[scheme],
  isDark: scheme !== 'light',
  ui: SCHEME_UI[scheme],
  comfort,
});

/**
 * The context's default, so a component outside the provider is drawn light, whatever the
 * preference says.
 */
const LIGHT = themeOf('light', 'light', false);
const ThemeContext = createContext(LIGHT);

/**
 * Stays light until the provider has rendered for the first time.
 */
let current = LIGHT;
/** The theme on screen, for code that runs outside screens. */
export const getTheme = (): Theme => current;

/**
 * Makes a new object only when one of the three inputs differs. The same object otherwise goes
 * back into the context, so a render of the provider alone doesn't redraw every reader of the
 * theme. It runs during render, so getTheme already answers with the new theme while the children
 * are drawn.
 */
function settleTheme(mode: ThemeMode, scheme: SchemeName, comfort: boolean): Theme {
  if (current.mode !== mode || current.scheme !== scheme || current.comfort !== comfort) {
    current = themeOf(mode, scheme, comfort);
  }
  return current;
}

function routerTheme(scheme: SchemeName) {
  const base = scheme === 'light' ? DefaultTheme : DarkTheme;
  // The router's own base theme stays underneath, for the fields and colours that aren't replaced
  // here.
  const { bg, surface, text, border, primary } = PALETTES[scheme];
  return { ...base, colors: { ...base.colors, background: bg, card: surface, text, border, primary } };
}
/**
 * Built once at load, so the router's provider gets the same object on each render of a scheme.
 */
const ROUTER_THEMES = { light: routerTheme('light'), dark: routerTheme('dark'), night: routerTheme('night') };

export function ThemeProvider({ children }: { children: ReactNode }) {
  const phoneScheme = useColorScheme();
  const mode = useThemePref((pref) => pref.mode);
  const nightForSystem = useThemePref((pref) => pref.nightForSystem);
  const comfort = useThemePref((pref) => pref.comfort);
  const theme = settleTheme(mode, resolveScheme(mode, phoneScheme, nightForSystem), comfort);
  const { statusBar } = theme.ui;

  useEffect(() => StatusBar.setStyle(statusBar, true), [statusBar]);

  return (
    <ThemeContext value={theme}>
      <RouterThemeProvider value={ROUTER_THEMES[theme.scheme]}>
        <View style={[styles.page, { backgroundColor: theme.colors.bg }]}>{children}</View>
      </RouterThemeProvider>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

export const useTheme = (): Theme => use(ThemeContext);
export const useColors = (): Palette => useTheme().colors;
export const useKeyboardAppearance = (): SchemeUi['keyboard'] => useTheme().ui.keyboard;

/** Builds a value once for each scheme that is asked for. */
function createSchemeCache<T>(build: (colors: Palette, scheme: SchemeName) => T): (scheme: SchemeName) => T {
  const built = new Map<SchemeName, T>();
  return (scheme) => {
    // Asks has, not the value, so that a build that gives undefined or null also runs just once.
    if (!built.has(scheme)) built.set(scheme, build(PALETTES[scheme], scheme));
    return built.get(scheme)!;
  };
}

/** A hook for anything made of the scheme's colours: gradient stops, tone tables. */
export function makeThemed<T>(build: (colors: Palette, scheme: SchemeName) => T): () => T {
  // One cache for each call of makeThemed, shared by the components that use the hook; calling
  // makeThemed inside a component would throw the cache away at each render.
  const valueFor = createSchemeCache(build);
  return () => valueFor(useTheme().scheme);
}

type Sheet = Parameters<typeof StyleSheet.create>[0];

/** A hook for the style sheet of the scheme, larger in the comfort layout. Make it once, at module level. */
export function makeStyles<S extends Sheet>(build: (colors: Palette, scheme: SchemeName) => S & Sheet): () => Readonly<S> {
  // Two caches, as the comfort flag isn't part of the key. Each fills on demand, so the roomy
  // sheets cost nothing until the comfort layout is on.
  const plain = createSchemeCache((colors, scheme) => StyleSheet.create<S>(build(colors, scheme)));
  // The sizes are changed on the plain object, before StyleSheet.create gets it.
  const roomy = createSchemeCache((colors, scheme) => StyleSheet.create<S>(comfortize(build(colors, scheme))));
  return function useStyles() {
    const { scheme, comfort } = useTheme();
    return comfort ? roomy(scheme) : plain(scheme);
  };
}
