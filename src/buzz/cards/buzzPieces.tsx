/*
 * Lists the Buzz cards as gallery pieces, each with a name and a Demo that draws it with made-up
 * pages. The raw records go through toCard, so the demos get the same card shape that the
 * components take. The five pages are shared: the strips take them as they are, while cards, rows
 * and minis take them placed, with a position, a source and an opener. Opening a page or a hashtag
 * here shows a toast instead of navigating.
 */
import { View } from 'react-native';
import { BUZZ_TYPES } from '@/core/records/buzzTypes';
import type { Raw } from '@/core/records/readers';
import { HRail } from '@/ui/HRail';
import { Row } from '@/ui/gallery/Row';
import type { Piece } from '@/ui/gallery/piece';
import { toast } from '@/ui/layers/toast';
import { BuzzArt } from '../BuzzArt';
import { toCard } from '../buzzRecords';
import type { OpenBuzz } from '../openBuzz';
import { BuzzCard } from './BuzzCard';
import { BuzzMini } from './BuzzMini';
import { TypePill } from './BuzzPills';
import { BuzzRow } from './BuzzRow';
import { BuzzSectionHead } from './BuzzSectionHead';
import { BuzzSkeleton } from './BuzzSkeleton';
import { HashtagChip } from './HashtagChip';
import { TrendingStrip } from './TrendingStrip';

/**
 * The name also serves as the id, which the demos use as a key, so names must differ. The slug
 * comes from it too: "City Traffic" gives "city-traffic". Because more is spread last, it can
 * replace any default, such as the 42,000 followers.
 */
const page = (name: string, type: string, more: Raw = {}) =>
  toCard({ id: name, slug: name.toLowerCase().replaceAll(' ', '-'), name, type, followers: 42_000, conversations: 318, ...more });

/**
 * Picked to cover the edge cases: moves up, down, zero and "new", a name too long for one line,
 * counts of 0, 1 and 3, and a last page without rank, move or blurb.
 */
const PAGES = [
  page('City Traffic', 'topic', {
    rank: 1,
    move: 3,
    verified: true,
    positive_pct: 71,
    reactions: 90,
    blurb: 'Where time goes to park',
    latest: { post_id: 'a', username: 'meher', snippet: '“Bas 5 minute” said Kabir, from inside his own bathroom, on the phone, on loudspeaker.' },
  }),
  page('Gravity Garu', 'movie', { rank: 4, move: 'new', following: true, blurb: 'He jumps. Physics resigns' }),
  page('Outer Ring Institute of Tech and Traffic', 'college', { rank: 5, move: -2, followers: 3, conversations: 1 }),
  page('Samosa', 'food', { rank: 6, move: 0, followers: 0, following: true }),
  page('Cassette Ka Side B', 'song', { followers: 0, conversations: 0 }),
];

/**
 * The toast shows the source and position it was called with, so a wrong one is easy to spot.
 */
const open: OpenBuzz = ({ name }, position, source) => toast.ok(`${name}: ${source}, ${position}`);
/**
 * The const assertion keeps the source as the literal "trending" rather than any string.
 */
const placed = PAGES.map((e, position) => ({ e, position, source: 'trending', onOpen: open }) as const);

export const buzzPieces: readonly Piece[] = [
  { name: 'BuzzCard', Demo: () => placed.map((props) => <BuzzCard key={props.e.id} {...props} enter />) },
  { name: 'BuzzRow', Demo: () => <View>{placed.map((props) => <BuzzRow key={props.e.id} {...props} />)}</View> },
  {
    name: 'BuzzMini',
    // Only the second mini gets a note, so both looks stand side by side.
    Demo: () => (
      <HRail style={{ gap: 10 }}>
        {placed.map((props, i) => (
          <BuzzMini key={props.e.id} {...props} note={i === 1 ? 'Meher and Kabir are on it' : null} />
        ))}
      </HRail>
    ),
  },
  {
    name: 'TrendingStrip',
    // The strips pad their own head and rail by 16, so the negative margin moves them outwards by
    // as much on each side. The same pages come twice: the second strip ignores their ranks and
    // counts 1 to 5.
    Demo: () => (
      <View style={{ gap: 24, marginHorizontal: -16 }}>
        <TrendingStrip items={PAGES} onOpen={open} />
        <TrendingStrip items={PAGES} onOpen={open} title="Popular" live={false} />
      </View>
    ),
  },
  {
    name: 'BuzzSectionHead',
    // The last heading has a hint but no source, and so no badge.
    Demo: () => (
      <>
        <BuzzSectionHead title="Trending now" source="trending" />
        <BuzzSectionHead title="Popular right now" source="popular" />
        <BuzzSectionHead title="What your people are buzzing about" hint="your friends" />
      </>
    ),
  },
  {
    name: 'HashtagChip',
    // The counts come out as 0, 12 and 24, so the first chip shows no number.
    Demo: () => (
      <Row>
        {['lastmomo', 'bas5minute', 'room214'].map((tag, i) => (
          <HashtagChip key={tag} tag={tag} count={i * 12} onPress={() => toast.ok(tag)} />
        ))}
      </Row>
    ),
  },
  {
    name: 'BuzzArt, TypePill',
    // Adds "other" to the list of known types, and gives BuzzArt just a type and a slug instead of
    // a full page.
    Demo: () => (
      <Row>
        {[...BUZZ_TYPES, 'other'].map((type) => (
          <View key={type} style={{ alignItems: 'center', gap: 4 }}>
            <BuzzArt e={{ type, slug: type }} size={64} />
            <TypePill type={type} />
          </View>
        ))}
      </Row>
    ),
  },
  { name: 'BuzzSkeleton', Demo: BuzzSkeleton },
];
