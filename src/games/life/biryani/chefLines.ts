/*
 * Gives the chef's spoken lines: a fixed one for each role, and one for the outcome of a check.
 * The number of earlier checks picks the wording, so repeated tries walk through the variants in
 * turn and then start over.
 */
import { type BiryaniStyle, ing, type Role } from './biryani';

export const ROLE_LINES: Readonly<Record<Role, string>> = {
  masala: 'Masala goes in the bottom.',
  rice: 'Rice over the gravy. Do not mix.',
  crunch: 'Crunch on the rice.',
  greens: 'Herbs next. Keep them bright.',
  aroma: 'Perfume the top.',
  seal: 'Seal the rim with dough.',
};

const PERFECT = ["Chef's kiss. The seal is on.", 'Every layer in its place.', 'Grandma just nodded.', 'No crumbs. The handi is ready.'] as const;

/** `before`: checks made before this one. */
export const perfectLine = (before: number, { fact }: BiryaniStyle): string => `Sealed. Ready for the flame. ${PERFECT[before % PERFECT.length]} ${fact}`;

export function wrongLine(before: number, wrong: readonly string[], style: BiryaniStyle): string {
  // An ingredient foreign to the style comes before any talk of order, and just the first one
  // found is named.
  const imposter = wrong.find((id) => !style.layers.includes(id));
  if (imposter) {
    const { name } = ing(imposter);
    return [`${name} in ${/^[AEIOU]/.test(style.name) ? 'an' : 'a'} ${style.name} biryani? Delete that.`, `${name}? Not in this one, bestie.`, `${name} is the imposter. Kick it out.`][before % 3]!;
  }
  // One wrong id reads "1 layer", two read "2 layers". With 4 checks before, 4 % 3 picks the
  // second line.
  const count = `${wrong.length} layer${wrong.length === 1 ? '' : 's'}`;
  return [
    `${count} landed wrong. Gravy stays at the bottom.`,
    `So close. ${count} to restack, bottom to top.`,
    `${count} out of order. Follow the chips up the handi.`,
  ][before % 3]!;
}
