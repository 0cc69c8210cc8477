/*
 * Fills the component gallery with share cards that are as crowded as they get, so that overflow
 * shows at once. One college page and one long text make up five inputs, one for each kind of card
 * and a nearly bare page, and each goes through the real builder and view in both formats.
 */
import { View } from 'react-native';
import type { Piece } from '@/ui/gallery/piece';
import { BuzzShareCardView } from './BuzzShareCardView';
import { buildBuzzCard } from './buzzCard';
import type { BuzzCardInput } from './cardInput';

/**
 * The count doubles as the share because the counts below add up to 100.
 */
const opinion = (reaction: string, label: string, emoji: string, count: number) => ({ reaction, label, emoji, count, pct: count });

/** As much as a card ever has to hold. */
const page: Pick<BuzzCardInput, 'entity' | 'pulse' | 'rating'> = {
  entity: {
    slug: 'outer-ring',
    name: 'Outer Ring Institute of Tech, Traffic and Applied Waiting',
    type: 'college',
    emoji: null,
    region: 'Karnataka',
    image_url: null,
    cover_url: null,
    dp_url: null,
  },
  pulse: {
    hot_pct: 71,
    total: 100,
    opinions: [
      opinion('love', 'Love it', '😍', 40),
      opinion('hot', 'Full paisa vasool', '🔥', 25),
      opinion('funny', 'Comedy', '😂', 15),
      opinion('mid', 'Timepass', '😐', 10),
      opinion('overrated', 'Overrated', '🤷', 6),
      opinion('boring', 'Boring', '🥱', 4),
    ],
    mine: 'hot',
  },
  rating: { avg: 4.3, count: 120_000 },
};
const author = { username: 'kabir_who_is_always_late', avatar_url: null };
const text =
  'The bus to campus is a myth that seniors tell freshers. I have been at this stop since the first semester, I have made friends here, we hold elections now, and last week the chai stall asked me for a reference letter.';
const review = { id: 'r', rating: 4, text, spoiler: false, author };

/**
 * The page's name has 57 characters: short enough to escape the cut at 60, but long for
 * cardLayout, so the first card shows its quote just as a story. The take has no author and thus
 * shows the unnamed form, and the last entry has no verdicts, rating or quote.
 */
const INPUTS: readonly BuzzCardInput[] = [
  { ...page, kind: 'entity', topReview: review },
  { ...page, kind: 'review', review },
  { ...page, kind: 'take', post: { id: 'p', text, anonymous: true, author: null } },
  { ...page, kind: 'verdict', verdict: { label: 'Full paisa vasool', emoji: '🔥' } },
  { ...page, kind: 'entity', entity: { ...page.entity, name: 'Samosa', type: 'food' }, pulse: { hot_pct: null, total: 0, opinions: [], mine: null }, rating: null },
];

const WIDTH = 300;

export const cardPieces: readonly Piece[] = (['card', 'story'] as const).map((format) => ({
  name: format === 'card' ? 'As a post' : 'As a story',
  // Cards are built on render and not on import, since buildBuzzCard can throw and would then take
  // the whole module down.
  Demo: () => (
    <View style={{ gap: 16 }}>
      {INPUTS.map((input, i) => (
        <BuzzShareCardView key={i} card={buildBuzzCard(input, 'zoya')} format={format} width={WIDTH} />
      ))}
    </View>
  ),
}));
