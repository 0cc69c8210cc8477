/*
 * Draws the game's pictures: foods, power-ups, the uncle's face and the two skaters. The number
 * that the rules use as a kind is the index into the picture lists here, so their order must match
 * the names and values kept elsewhere. All of them spread HIDDEN_ART first and fit the picture
 * whole into its box.
 */
import { memo } from 'react';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import type { Skater } from './skater';

const FOODS = [
  require('../../../assets/games/catch/chai.webp'),
  require('../../../assets/games/catch/fries.webp'),
  require('../../../assets/games/catch/cola.webp'),
  require('../../../assets/games/catch/coffee.webp'),
  require('../../../assets/games/catch/rings.webp'),
  require('../../../assets/games/catch/ice.webp'),
  require('../../../assets/games/catch/biryani.webp'),
  require('../../../assets/games/catch/ticket.webp'),
  require('../../../assets/games/catch/gold.webp'),
  require('../../../assets/games/catch/osmania.webp'),
] as const;

/**
 * In the order of POWER_NAMES. Unlike FoodIcon, PowerIcon has no fallback for a kind outside 0 to
 * 2.
 */
const POWERS = [require('../../../assets/games/catch/magnet.webp'), require('../../../assets/games/catch/shield.webp'), require('../../../assets/games/catch/skate.webp')] as const;

const SKATERS = { boy: require('../../../assets/games/catch/boy.webp'), girl: require('../../../assets/games/catch/girl.webp') };

/** By the kind of food; nothing for a kind that isn't one. */
export const FoodIcon = memo(function FoodIcon({ kind, size = 32 }: { kind: number; size?: number }) {
  // A callout without a food carries -1, which finds no picture here and so draws nothing.
  const picture = FOODS[kind];
  return picture ? <Image {...HIDDEN_ART} source={picture} style={{ width: size, height: size }} contentFit="contain" /> : null;
});

export const PowerIcon = ({ kind, size }: { kind: number; size: number }) => <Image {...HIDDEN_ART} source={POWERS[kind]} style={{ width: size, height: size }} contentFit="contain" />;

export const UncleFace = ({ size = 36 }: { size?: number }) => <Image {...HIDDEN_ART} source={require('../../../assets/games/catch/uncle.webp')} style={{ width: size, height: size }} contentFit="contain" />;

/**
 * The width follows from the height at 76 to 128, so the default height of 120 gives 71.25.
 */
export const RunnerPortrait = ({ runner, height = 120 }: { runner: Skater; height?: number }) => (
  <Image {...HIDDEN_ART} source={SKATERS[runner]} style={{ width: (height * 76) / 128, height }} contentFit="contain" />
);
