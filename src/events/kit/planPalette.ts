import { RM } from '@/profile/profilePalette';
import { makeThemed } from '@/ui/theme';
import { PALETTES, type Palette, type SchemeName } from '@/ui/theme/palettes';

const { light } = PALETTES;

/** The colours of plans in the dark; tickets are of paper in every scheme. */
export const M = {
  ...RM,
  /** The accent as words, which need more contrast on a light ground. */
  accentText: '#58CC02',
  danger: '#FF4B4B',
  warn: '#FFC800',
  body: '#C9D1DA',
  white: light.white,
  paper: light.white,
  paperInk: light.ink,
  paperMuted: light.textMuted,
  paperSubtle: light.textSubtle,
  okInk: light.success,
  okBg: light.successSoft,
};
export type PlanPalette = typeof M;

export function mFor(c: Palette, scheme: SchemeName): PlanPalette {
  if (scheme === 'dark') return M;
  const own = {
    ...M,
    bg: c.bg,
    surface: c.surface,
    surface2: c.surface2,
    line: c.border,
    text: c.text,
    sub: c.textMuted,
    faint: c.textSubtle,
    body: c.textBody,
  };
  return scheme === 'light' ? { ...own, warn: c.orange, danger: c.danger, accentText: c.success } : own;
}

export const useM = makeThemed(mFor);
