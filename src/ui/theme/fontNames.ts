/** The phone's text system knows a font file by another name on iOS. */
const IOS_POSTSCRIPT: Readonly<Record<string, string>> = {
  Figtree_400Regular: 'Figtree-Regular',
  Figtree_500Medium: 'Figtree-Medium',
  Figtree_600SemiBold: 'Figtree-SemiBold',
  Figtree_700Bold: 'Figtree-Bold',
  Figtree_800ExtraBold: 'Figtree-ExtraBold',
  Figtree_900Black: 'Figtree-Black',
  BricolageGrotesque_700Bold: 'BricolageGrotesque-Bold',
  BricolageGrotesque_800ExtraBold: 'BricolageGrotesque-ExtraBold',
  Baloo2_800ExtraBold: 'Baloo2-ExtraBold',
  BalooTammudu2_800ExtraBold: 'BalooTammudu2-ExtraBold',
  BalooThambi2_800ExtraBold: 'BalooThambi2-ExtraBold',
  BebasNeue_400Regular: 'BebasNeue-Regular',
};

/**
 * With this value the lookup below gives names back unchanged, so the font tokens keep names such
 * as Figtree_900Black.
 */
export const FONT_OS = 'android';

/**
 * A family that isn't listed keeps its name on iOS too, so a new font needs a line in the table
 * above if iOS calls it something else.
 */
export const fontFamilyFor = (family: string, os: string): string =>
  os === 'ios' && Object.hasOwn(IOS_POSTSCRIPT, family) ? IOS_POSTSCRIPT[family]! : family;

/**
 * Gives a new record with the same keys; the map passed in stays as it was.
 */
export function familiesFor<K extends string>(map: Readonly<Record<K, string>>, os: string): Record<K, string> {
  const named = {} as Record<K, string>;
  for (const key of Object.keys(map) as K[]) named[key] = fontFamilyFor(map[key], os);
  return named;
}
