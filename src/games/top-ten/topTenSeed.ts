/*
 * Builds the game's own lists from a JSON file once, when the module loads, and can name the
 * faults in the raw entries. An entry that does not validate or has not exactly TT_SLOTS answers
 * is dropped without an error.
 */
import lists from './content/lists.json';
import { parseTtAnswer, TT_SLOTS, type TopTenList, validateTopTenList } from './topTenList';

export interface SeedList extends TopTenList {
  id: string;
}

export const TOP10_SEED_RAW: readonly { slug: string; answers: readonly unknown[] }[] = lists;

/** The lists that come with the game. */
export const TOP10_SEED: readonly SeedList[] = TOP10_SEED_RAW.flatMap(({ slug, ...raw }) => {
  // An answer that does not parse stays as it was, so that the validator judges it.
  const answers = raw.answers.map((answer, i) => parseTtAnswer(answer, i).value ?? answer);
  const result = validateTopTenList({ ...raw, answers });
  return result.ok && result.value.answers.length === TT_SLOTS ? [{ id: slug, ...result.value }] : [];
});

export function top10SeedErrors(): string[] {
  const slugs = new Set<string>();
  return TOP10_SEED_RAW.flatMap((raw) => {
    const result = validateTopTenList(raw);
    const problems = [...(slugs.has(raw.slug) ? [`${raw.slug}: duplicate slug`] : []), ...(result.ok ? [] : [`${raw.slug}: ${result.errors.join('; ')}`])];
    // Added after the check, or an entry would count as its own duplicate.
    slugs.add(raw.slug);
    return problems;
  });
}
