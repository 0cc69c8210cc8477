/*
 * Supplies the named colours of Buzz for the scheme in use. Each row of the table pairs a fixed
 * light value with the name of a palette colour, and build makes a full set by asking a picker
 * which of the two to use. The hook at the end ties this to the current theme.
 */
import { makeThemed, type Palette, type SchemeName } from '@/ui/theme';

/** The warm colours of Buzz: fixed in the light scheme, the scheme's own in the others. */
const WARM = {
  line: ['#EEEAE6', 'border'],
  chipLine: ['#E7E2DD', 'chipBorder'],
  rankBg: ['#F1EFED', 'surface2'],
  coverBg: ['#F6F2EE', 'surface2'],
  upBg: ['#DCFCE7', 'greenSoft'],
  downBg: ['#FEE2E2', 'redSoft'],
  flatBg: ['#F1EFED', 'surface2'],
  upInk: ['#15803D', 'onGreenSoft'],
  downInk: ['#B91C1C', 'onDangerSoft'],
  hotInk: ['#C2410C', 'onOrangeSoft'],
  hotBg: ['#FFF1E0', 'orangeSoft'],
  hotLine: ['#FFE1B0', 'border'],
  creamBg: ['#FFF8EC', 'orangeSoft'],
  liveBg: ['#FFF0F0', 'redSoft'],
  liveLine: ['#FFC9C9', 'redDark'],
  tagBg: ['#E4F5FD', 'blueSoft'],
  tagLine: ['#BDE6FB', 'border'],
  orangeInk: ['#CC7800', 'orange'],
  redInk: ['#D63A3A', 'red'],
  blueInk: ['#1899D6', 'onBlueSoft'],
  greenInk: ['#46A302', 'success'],
  peachBg: ['#FFF4E6', 'orangeSoft'],
  softBg: ['#F4F2EF', 'surface2'],
  softChipBg: ['#F6F5F2', 'surface2'],
  softChipLine: ['#E7E4DE', 'border'],
  softOnBg: ['#ECEAE4', 'elevated'],
  softOnLine: ['#B9B4AA', 'borderStrong'],
  friendInk: ['#14532D', 'onGreenSoft'],
  hairline: ['#F1EEEA', 'divider'],
  liveSoftBg: ['#FFECEB', 'redSoft'],
  liveSoftLine: ['#FFC7C3', 'redSoft'],
  stripBg: ['#FFF7EE', 'orangeSoft'],
  stripLine: ['#FFE1C2', 'border'],
  badgeBg: ['#FFF0DC', 'orangeSoft'],
  badgeInk: ['#B35F00', 'onOrangeSoft'],
  predBg: ['#F6ECFF', 'purpleSoft'],
  purpleInk: ['#A568CC', 'onPurpleSoft'],
  pollIdle: ['#F1E7DD', 'borderStrong'],
  optLine: ['#EADFD3', 'border'],
  ledge: ['#C26400', 'orangeDark'],
} as const;

/**
 * The keys come from the table, so a new row there reaches this type and both kinds of set by
 * itself.
 */
export type BuzzWarmSet = Record<keyof typeof WARM, string>;

const build = (pick: (light: string, name: string) => string) =>
  Object.fromEntries(Object.entries(WARM).map(([key, [light, name]]) => [key, pick(light, name)])) as BuzzWarmSet;

/**
 * Built once and handed out on each call for the light scheme, so nobody may change it in place.
 */
const LIGHT = build((light) => light);

/**
 * In the light scheme chipLine is #E7E2DD whatever the palette holds; elsewhere it is the
 * palette's chipBorder. The cast hides the names from the compiler, so each second entry in the
 * table has to be a real Palette key.
 */
export const buzzWarm = (scheme: SchemeName, colors: Palette): BuzzWarmSet =>
  scheme === 'light' ? LIGHT : build((_, name) => colors[name as keyof Palette]);

export const useBuzzWarm = makeThemed((colors, scheme) => buzzWarm(scheme, colors));
