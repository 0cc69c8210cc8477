/*
 * Holds the wording and choices of the review screens for each style of page. The entries are
 * written as compact strings, and `style` splits them once, when the module loads, into the arrays
 * and tags the components read. Components look up `REVIEW_CONFIG` by style and so need no cases
 * of their own for most wording.
 */
import { capital } from '@/core/capital';
import type { BuzzStyle } from '../../styles/entityStyles';

export interface ReviewTag {
  /**
   * What a review stores and sends. The label is made from it and is for display only.
   */
  id: string;
  label: string;
}

/**
 * Fixed at five so that `rating - 1` finds an entry for each rating from 1 to 5.
 */
type Five = readonly [string, string, string, string, string];

/** How a style of page asks for reviews and talks about them. */
export interface ReviewStyleConfig {
  /** The name of its meter. */
  label: string;
  sublabel: string;
  /** What one review is called. */
  unit: string;
  cta: string;
  /** The verdicts for one to five stars, in a word and an emoji. */
  words: Five;
  tiers: Five;
  tags: readonly ReviewTag[];
  /** Whether a review may be flagged as telling too much. */
  spoilers: boolean;
  /**
   * Stands in the empty text field and is also its accessible name.
   */
  prompt: string;
}

/** "replay_value" reads "Replay value". */
const toTag = (id: string): ReviewTag => ({ id, label: capital(id.replaceAll('_', ' ')) });

/**
 * The cast goes unchecked: a string that splits into four or six parts still compiles, and a
 * rating would then find no word or the wrong one. Count the parts when editing an entry.
 */
const five = (text: string, separator: string) => text.split(separator) as unknown as Five;

interface Wording extends Pick<ReviewStyleConfig, 'label' | 'sublabel' | 'unit' | 'cta' | 'prompt'> {
  /** Separated by commas. */
  words: string;
  /** Separated by blanks, like the tags. */
  tiers: string;
  /**
   * Ids joined by single blanks. An id of several words uses underscores, as a blank would split
   * it into two tags.
   */
  tags: string;
  /**
   * May be left out, which means the style has no spoiler switch.
   */
  spoilers?: boolean;
}

/**
 * Words are split at a comma and a blank because a verdict can hold blanks itself: "Walked out,
 * Meh" gives "Walked out" and "Meh". Tiers are single emojis, so a blank is enough. The remaining
 * texts pass through unchanged.
 */
const style = ({ words, tiers, tags, spoilers = false, ...texts }: Wording): ReviewStyleConfig => ({
  ...texts,
  words: five(words, ', '),
  tiers: five(tiers, ' '),
  tags: tags.split(' ').map(toTag),
  spoilers,
});

/**
 * The `Record` type makes the compiler ask for an entry when a style is added. Words and tiers run
 * from one star to five, so their order carries meaning: swapping two changes what existing
 * ratings say. Tag ids are kept in saved reviews, and `ReviewBody` falls back to the bare id when
 * it finds no match, so renaming "replay_value" would show older reviews with the underscore.
 * Cinema alone turns spoilers on.
 */
export const REVIEW_CONFIG: Record<BuzzStyle, ReviewStyleConfig> = {
  cinema: style({
    label: 'Roast-o-meter',
    sublabel: 'Audience verdict · Story, acting, music & theatre vibe',
    unit: 'Audience review',
    cta: 'Rate & review',
    prompt: 'Your take, no spoilers unless flagged',
    words: 'Walked out, Meh, Timepass, Paisa vasool, Blockbuster',
    tiers: '💀 😒 🍿 🔥 🏆',
    tags: 'plot acting music visuals climax pacing overhyped underrated',
    spoilers: true,
  }),
  music: style({
    label: 'Vibe-o-meter',
    sublabel: 'Listener check · Beat drop, vocals, lyrics & replay value',
    unit: 'Listener review',
    cta: 'Drop your track rating',
    prompt: 'How does it hit?',
    words: 'Skip, Background, Decent, On repeat, Anthem',
    tiers: '⏭️ 🔉 🎧 🔁 💿',
    tags: 'vibe lyrics beat vocals replay_value production gym_certified',
  }),
  restaurant: style({
    label: 'Worth-it-o-meter',
    sublabel: 'Dine & delivery check · Taste, portion, spice & value',
    unit: 'Diner review',
    cta: 'Rate this spot',
    prompt: 'Worth the trip?',
    words: 'Never again, Meh, Okay okay, Worth it, Must go',
    tiers: '🚫 😕 🍽️ 😋 🌟',
    tags: 'taste value portion spice service ambience hygiene packaging',
  }),
  dish: style({
    label: 'Slurp-o-meter',
    sublabel: 'Plate check · Crave factor, spice kick & portion size',
    unit: 'Taster review',
    cta: 'Rate this dish',
    prompt: 'Would you eat it again?',
    words: 'Never again, Meh, Fine, Would eat again, Daily if I could',
    tiers: '🙅 😐 🍲 😋 🤤',
    tags: 'taste value portion spice freshness authentic comfort_food',
  }),
  college: style({
    label: 'Campus-o-meter',
    sublabel: 'Campus insider · Placements, hostel, fests, mess & profs',
    unit: 'Campus review',
    cta: 'Review your campus',
    prompt: 'Real campus talk, keep it kind',
    words: 'Escape plan, Survivable, Decent, Proud, Dream campus',
    tiers: '🏃 😮‍💨 🎒 🎓 🏛️',
    tags: 'campus faculty placements fests hostel canteen clubs wifi',
  }),
  brand: style({
    label: 'Love-o-meter',
    sublabel: 'Real user verdict · Quality, pricing, app & support',
    unit: 'User verdict',
    cta: 'Rate this brand',
    prompt: 'Love it or roast it?',
    words: 'Roast it, Meh, Okay, Like it, Love it',
    tiers: '🔥 😒 👌 👍 ❤️',
    tags: 'quality value service app delivery reliability customer_care',
  }),
  shopping: style({
    label: 'Deal-o-meter',
    sublabel: 'Haul & deal check · Quality, delivery speed & easy returns',
    unit: 'Haul review',
    cta: 'Rate this deal',
    prompt: 'Worth it or scam vibes?',
    words: 'Scam vibes, Risky, Okay, Worth it, Steal deal',
    tiers: '🚩 ⚠️ 🛍️ 💸 💎',
    tags: 'quality value service delivery returns packaging discounts',
  }),
  skincare: style({
    label: 'Glow-o-meter',
    sublabel: 'Shelf check · Texture, visible results & skin-type fit',
    unit: 'Shelf review',
    cta: 'Share skin review',
    prompt: 'How did it work for you? Personal experience only',
    words: 'Not for me, Meh, Okay, Repurchase, Holy grail',
    tiers: '🧴 😐 💧 ✨ 👑',
    tags: 'texture results skin_type_fit fragrance value white_cast long_lasting gentle',
  }),
  fashion: style({
    label: 'Drip-o-meter',
    sublabel: 'Lookbook & fit check · Silhouette, fabric, stitch & sizing',
    unit: 'Fit check',
    cta: 'Drop a fit check',
    prompt: 'Drip or drop?',
    words: 'Drop, Meh, Okay, Drip, Main character',
    tiers: '🗑️ 😐 👕 🔥 👑',
    tags: 'fit fabric style value sizing comfort durability',
  }),
  cricket: style({
    label: 'Fan-o-meter',
    sublabel: 'Matchday & season check · Batting, bowling, captaincy & aura',
    unit: 'Fan verdict',
    cta: 'Rate the squad',
    prompt: 'Rate the season like a true fan',
    words: 'Heartbreak, Frustrating, Up and down, Proud fan, Champions',
    tiers: '💔 😤 🏏 🙌 🏆',
    tags: 'batting bowling fielding captaincy fans death_overs home_vibe',
  }),
  generic: style({
    label: 'Buzz-o-meter',
    sublabel: 'Community verdict · Real experiences & honest takes',
    unit: 'Community review',
    cta: 'Rate & review',
    prompt: 'Your quick take',
    words: 'Nope, Meh, Okay, Good, Fire',
    tiers: '👎 😐 👌 👍 🔥',
    tags: 'fun useful worth_it overhyped underrated recommend',
  }),
};
