/*
 * Maps a page's type to a drawing and a pair of gradient colours, and draws them as a square tile
 * or as the art alone. Both `tintFor` and the component go through `lookOf`, so a frame coloured
 * by a caller matches the tile. Types that aren't in the table get the look of `other`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { BuzzType } from '@/core/records/buzzTypes';
import { InterestArt } from '@/art/InterestArt';
import type { InterestName } from '@/art/drawings/interestDrawings';
import { TOPIC_ART } from '@/art/interestNames';

type Tint = readonly [string, string];

const MEDIA: Tint = ['#9D71E0', '#F54C9B'];
const PLACE: Tint = ['#1FA6A0', '#2493F2'];
const TALK: Tint = ['#2493F2', '#9D71E0'];
const CAMPUS: Tint = ['#2F7FE0', '#41A615'];
const TASTY: Tint = ['#FFC21A', '#ED7006'];
const SHOP: Tint = ['#ED7006', '#F54C9B'];

/**
 * The `Record` type makes the compiler ask for a look whenever `BuzzType` gains a member.
 */
const LOOKS: Record<BuzzType | 'other', { art: InterestName; tint: Tint }> = {
  movie: { art: 'film', tint: MEDIA },
  series: { art: 'popcorn', tint: MEDIA },
  song: { art: 'headphones', tint: MEDIA },
  album: { art: 'cassette', tint: MEDIA },
  book: { art: 'books', tint: MEDIA },
  game: { art: 'gamepad', tint: MEDIA },
  place: { art: 'palm', tint: PLACE },
  travel: { art: 'suitcase', tint: PLACE },
  event: { art: 'ticket', tint: PLACE },
  topic: { art: 'chat', tint: TALK },
  hashtag: { art: 'hash', tint: TALK },
  sport: { art: 'cricket', tint: TALK },
  person: { art: 'shades', tint: TALK },
  college: { art: 'cap', tint: CAMPUS },
  school_alumni: { art: 'books', tint: CAMPUS },
  food: { art: 'biryani', tint: TASTY },
  restaurant: { art: 'chai', tint: TASTY },
  product: { art: 'bag', tint: SHOP },
  brand: { art: 'tag', tint: SHOP },
  other: { art: 'sparkle', tint: SHOP },
};

/**
 * An own-property test is needed because `type` is any string: "constructor" would otherwise find
 * an inherited member of the object and yield neither art nor tint.
 */
const lookOf = (type: string) => (Object.hasOwn(LOOKS, type) ? LOOKS[type as BuzzType] : LOOKS.other);

/** The gradient of a kind of Buzz page, as "#RRGGBB". */
export const tintFor = (type: string): Tint => lookOf(type).tint;

interface BuzzIllustrationProps {
  type: string;
  slug: string;
  size: number;
  /** False draws the art alone, for a background of the caller's. */
  tile?: boolean;
}

/** Stands in for every picture that a Buzz page lacks. */
export const BuzzIllustration = memo(function BuzzIllustration({ type, slug, size, tile = true }: BuzzIllustrationProps) {
  const { art, tint } = lookOf(type);
  // Topics can have a drawing of their own, found by slug; a topic without one, and pages of other
  // types, keep the drawing of the type.
  const name = (type === 'topic' && Object.hasOwn(TOPIC_ART, slug) && TOPIC_ART[slug]) || art;
  // Here the art gets the full `size`; on a tile it gets 70%, so 40 gives 28.
  if (!tile) return <InterestArt name={name} size={size} />;
  // The added 66 is the alpha in hex, 102 of 255 or 40%: "#9D71E0" becomes "#9D71E066". This works
  // only while the tints are written with six digits and no alpha.
  const soft = [`${tint[0]}66`, `${tint[1]}66`] as const;
  return (
    <LinearGradient colors={soft} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={[styles.tile, { width: size, height: size }]}>
      <InterestArt name={name} size={Math.round(0.7 * size)} />
    </LinearGradient>
  );
});

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
