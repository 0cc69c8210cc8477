import { makeThemed } from '@/ui/theme';

/** Colours of what lists invites and matches, on the app's pages and on dark ones. */
export const useInboxTones = makeThemed((c) => ({
  light: { card: c.surface, line: c.border, ink: c.text, dim: c.textMuted, head: c.text, badge: c.surface },
  dark: {
    card: 'rgba(255,255,255,0.08)',
    line: 'rgba(255,255,255,0.16)',
    ink: '#FFFFFF',
    dim: 'rgba(255,255,255,0.7)',
    head: '#FFFFFF',
    badge: '#16252C',
  },
}));

export type InboxTone = 'light' | 'dark';
