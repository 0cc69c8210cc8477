/*
 * Settles which colour set a deck is drawn in, without storing the choice. deckLook takes the
 * palette it is given or else asks deckPalette, then adds the colours that belong to that id.
 */
import { DECK_PALETTES, PALETTE_IDS, type PaletteId } from '../catalogue/spec/cardFormats';
import { isOneOf } from '../catalogue/spec/textCheck';

interface Looks {
  theme?: { palette?: unknown } | null;
  kind?: string;
  title?: string;
}

/** A deck's colours: its own, rose for two, else always the same ones for the same title. */
export function deckPalette({ theme, kind, title = '' }: Looks): PaletteId {
  if (isOneOf(PALETTE_IDS, theme?.palette)) return theme!.palette as PaletteId;
  if (kind === 'couples') return 'rose';
  let hash = 0;
  // The remainder keeps the hash below 2^32, so the next product is still an exact number. 'AB'
  // gives 65 * 31 + 66 = 2081.
  for (let i = 0; i < title.length; i += 1) hash = (hash * 31 + title.charCodeAt(i)) % 2 ** 32;
  // The divisor is one less than the number of palettes, so the last one never comes from a title.
  // An empty title hashes to 0 and gets the first.
  return PALETTE_IDS[hash % (PALETTE_IDS.length - 1)]!;
}

interface DeckLooks {
  title: string;
  kind: string;
  palette: PaletteId | null;
  tagline: string;
}

export function deckLook({ palette, title, kind, tagline }: DeckLooks): { palette: PaletteId; from: string; to: string; accent: string; tagline: string } {
  const id = palette ?? deckPalette({ title, kind });
  return { palette: id, ...DECK_PALETTES[id], tagline };
}
