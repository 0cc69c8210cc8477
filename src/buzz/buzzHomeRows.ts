/*
 * Turns the sections of a Buzz list into one flat run of keyed rows: headings, hashtags, rails,
 * cards and plain rows. Sections are taken in order, and a shared set of ids remembers which pages
 * have stood as a card or a row, so that discover and the later pages do not repeat them. Rails
 * stay outside that set. Cards of later pages come last and carry on the numbering of the discover
 * rows. A separate helper picks the posts with the strongest response.
 */
import type { Post } from '@/core/records/post';
import { num } from '@/core/records/readers';
import { inCategory } from './buzzCategories';
import { friendsText } from './buzzLabels';
import type { BuzzCardData } from './buzzRecords';
import type { BuzzSection, Hashtag, SectionSource } from './buzzSections';

interface Placed {
  key: string;
  e: BuzzCardData;
  position: number;
  source: SectionSource;
}

/** One row of a Buzz list. */
export type BuzzHomeRow =
  | { kind: 'head'; key: string; title: string; source?: SectionSource; hint?: string }
  | { kind: 'tags'; key: string; items: Hashtag[] }
  | { kind: 'rail'; key: string; items: { e: BuzzCardData; note: string | null }[]; source: SectionSource }
  | ({ kind: 'card' } & Placed)
  | ({ kind: 'row' } & Placed);

const TAGS_SHOWN = 12;
const CARDS_SHOWN = 10;

/**
 * A source that is missing here leaves the section its own title.
 */
const TRENDING_TITLES: Readonly<Partial<Record<SectionSource, string>>> = { popular: 'Popular right now', curated: 'Start with these' };

function friendsNote(names: readonly string[], friends: number): string | null {
  const who = friendsText(names, friends);
  // The verb follows the count, not the number of names: one friend "is", several "are". Without
  // names and count there is no note.
  return who && `${who} ${friends === 1 ? 'is' : 'are'} on it`;
}

/** Lays the sections of a Buzz list out in rows; with a category, only what belongs to it. `more` are cards of later pages. */
export function buildHomeRows(
  sections: readonly BuzzSection[],
  { category, more = [] }: { category?: string | null; more?: readonly BuzzCardData[] } = {},
): BuzzHomeRow[] {
  const rows: BuzzHomeRow[] = [];
  // Ids that stand as a card or a row; order matters, since a section only knows what was placed
  // before it.
  const shown = new Set<string>();
  const fits = ({ type, slug }: BuzzCardData) => inCategory(type, category, slug);
  // The source of the latest discover section that added rows; cards of later pages inherit it.
  let listSource: SectionSource = 'popular';
  let discovered = false;
  // Runs on through all discover sections and the later pages, while trending cards count from 0
  // in their own section.
  let position = 0;

  const addRow = (e: BuzzCardData) => {
    // The callers filter against `shown` beforehand, but one batch can hold the same page twice;
    // this check catches the second.
    if (shown.has(e.id)) return;
    shown.add(e.id);
    rows.push({ kind: 'row', key: `r:${e.id}`, e, position, source: listSource });
    position += 1;
  };

  for (const [i, section] of sections.entries()) {
    // The index keeps keys apart when two sections have the same kind.
    const key = `${section.kind}:${i}`;
    const head = { kind: 'head', key: `h:${key}`, title: section.title } as const;

    if (section.kind === 'trending_hashtags') {
      if (category || section.items.length === 0) continue;
      rows.push({ ...head, source: section.source }, { kind: 'tags', key, items: section.items.slice(0, TAGS_SHOWN) });
      continue;
    }
    if (section.kind === 'friends_buzzing') {
      // Cards of this rail are not added to `shown`, so a page that friends follow can appear
      // again further down.
      const items = section.items.filter(fits).map((e) => ({ e, note: friendsNote(e.friend_names, e.friends) }));
      if (items.length > 0) rows.push({ ...head, hint: 'your friends' }, { kind: 'rail', key, items, source: 'popular' });
      continue;
    }

    const { source } = section;
    const items = section.items.filter(fits);
    if (section.kind === 'discover') {
      // Looked at before the heading is pushed, so a section whose pages were all shown leaves no
      // bare heading behind.
      const fresh = items.filter(({ id }) => !shown.has(id));
      if (fresh.length === 0) continue;
      [discovered, listSource] = [true, source];
      rows.push({ ...head, source });
      fresh.forEach(addRow);
    } else if (items.length > 0 && section.kind === 'trending') {
      rows.push({ ...head, title: TRENDING_TITLES[source] ?? section.title, source });
      for (const [place, e] of items.slice(0, CARDS_SHOWN).entries()) {
        // Only the cards placed here are marked; those past the tenth may still turn up in
        // discover.
        shown.add(e.id);
        rows.push({ kind: 'card', key: `c:${e.id}`, e, position: place, source });
      }
    } else if (items.length > 0) {
      rows.push({ ...head, source }, { kind: 'rail', key, items: items.map((e) => ({ e, note: null })), source });
    }
  }

  const rest = more.filter((e) => fits(e) && !shown.has(e.id));
  // After a discover section the later cards simply continue its list; only without one do they
  // need a heading.
  if (rest.length > 0 && !discovered) rows.push({ kind: 'head', key: 'h:more', title: 'More to roast', source: listSource });
  rest.forEach(addRow);
  return rows;
}

/**
 * A reaction weighs 2 and a comment 3: three reactions and two comments make 2 × 3 + 3 × 2 = 12.
 */
const heat = ({ reactions, comment_count }: Pick<Post, 'reactions' | 'comment_count'>): number =>
  2 * Object.values(reactions).reduce((sum, n) => sum + num(n), 0) + 3 * num(comment_count);

/** The posts that people reacted to the most; those that nobody did are left out. */
export const hotRoasts = <P extends Pick<Post, 'reactions' | 'comment_count'>>(posts: readonly P[], n = 3): P[] =>
  posts
    .filter((post) => heat(post) > 0)
    .sort((a, b) => heat(b) - heat(a))
    .slice(0, n);
