/*
 * Derives the colours of a conversation from the app's palettes, once for each scheme when the
 * module loads. The hook then only looks up the current scheme, so components get the same object
 * until the scheme changes.
 */
import { AUTH_DARK_BLOCKS, AUTH_DARK_LEDGE, PALETTES, type SchemeName, useTheme } from '@/ui/theme';

/** The colours of a conversation. */
type ChatPalette = ReturnType<typeof build>;

function build(scheme: SchemeName) {
  const c = PALETTES[scheme];
  const light = scheme === 'light';
  const mineBg = light ? c.primary : AUTH_DARK_BLOCKS[scheme].green;
  // Black is used outside the light scheme only where the inverse text is exactly '#000000'. The
  // comparison is by string, so the same black written as '#000' would fall back to `c.ink`.
  const mineInk = !light && c.textInverse === '#000000' ? '#000000' : c.ink;
  const mineLedge = light ? c.primaryDark : AUTH_DARK_LEDGE[scheme];
  const outline = light ? c.ink : c.textSubtle;
  return {
    mineBg,
    mineInk,
    mineSub: mineInk,
    mineLedge,
    mineLink: mineInk,
    mineQuoteBg: 'rgba(14,26,31,0.12)',
    mineQuoteBar: mineInk,
    theirsBg: light ? c.surface : c.surface2,
    theirsInk: c.text,
    theirsBorder: outline,
    theirsLedge: outline,
    theirsQuoteBg: light ? c.surface2 : c.elevated,
    theirsQuoteBar: c.blue,
    theirsQuoteName: c.link,
    theirsQuoteText: c.textMuted,
    meta: c.textMuted,
    canvas: c.bg,
    seen: c.link,
    sendBg: mineBg,
    sendInk: mineInk,
    sendLedge: mineLedge,
  };
}

export const CHAT_PALETTES: Readonly<Record<SchemeName, ChatPalette>> = {
  light: build('light'),
  dark: build('dark'),
  night: build('night'),
};

export const useChatPalette = (): ChatPalette => CHAT_PALETTES[useTheme().scheme];
