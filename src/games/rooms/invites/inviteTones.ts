import type { ButtonTone } from '@/ui/Button3D';
import { makeThemed } from '@/ui/theme';

export type InviteTone = 'dark' | 'light' | 'game';

interface InviteColors {
  card: string;
  line: string;
  accent: string;
  hint: string;
  link: string;
  button: ButtonTone;
  seat: { line: string; fill: string };
}

const DARK: InviteColors = {
  card: '#16252C',
  line: 'rgba(255,255,255,0.16)',
  accent: '#FFD25A',
  hint: 'rgba(255,255,255,0.72)',
  link: '#FFFFFF',
  button: 'green',
  seat: { line: 'rgba(16,185,129,0.6)', fill: 'rgba(16,185,129,0.06)' },
};

/** The colours of what calls friends into a room. */
export const useInviteTones = makeThemed<Record<InviteTone, InviteColors>>((c) => ({
  dark: DARK,
  game: { ...DARK, card: 'rgba(10,18,21,0.6)', button: 'game' },
  light: {
    card: c.surface,
    line: c.border,
    accent: c.text,
    hint: c.textMuted,
    link: c.text,
    button: 'green',
    seat: { line: c.borderStrong, fill: c.surface2 },
  },
}));
