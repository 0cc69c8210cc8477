/*
 * Keeps the theme choice in a persisted store and works out which palette it means on this phone.
 */
import type { SchemeName } from './palettes';
import { choice, flag, persistedStore } from '@/core/persistedStore';

export type ThemeMode = 'system' | SchemeName;

export const THEME_LABEL: Readonly<Record<ThemeMode, string>> = {
  system: 'Match system',
  light: 'Light',
  dark: 'Dark',
  night: 'Night',
};

export const DEFAULT_THEME_MODE: ThemeMode = 'dark';

/**
 * Own keys only, so a stored "constructor" is refused. The label table doubles as the list of
 * valid modes.
 */
export const isThemeMode = (value: unknown): value is ThemeMode =>
  typeof value === 'string' && Object.hasOwn(THEME_LABEL, value);

export const useThemePref = persistedStore<{ mode: ThemeMode; nightForSystem: boolean; comfort: boolean }>({
  mode: choice('pref.themeMode', DEFAULT_THEME_MODE, isThemeMode),
  nightForSystem: flag('pref.themeNightForSystem', false),
  comfort: flag('pref.comfortLayout', false),
});

/**
 * An explicit mode wins over the phone. On "system", a phone scheme of null or undefined counts as
 * light, and nightForSystem matters only when the phone is dark.
 */
export function resolveScheme(mode: ThemeMode, phoneScheme: string | null | undefined, nightForSystem: boolean): SchemeName {
  if (mode !== 'system') return mode;
  if (phoneScheme !== 'dark') return 'light';
  return nightForSystem ? 'night' : 'dark';
}
