import type { PostEntity } from '../records/post';
import { type RichSegment, splitRichText } from './richText';

/** What a text needs of a Buzz page to mention it. */
export type MentionedEntity = Omit<PostEntity, 'source' | 'thumb'> & { thumb?: string | null };

export interface EntityRange<Entity> {
  start: number;
  end: number;
  entity: Entity;
}

interface EntitySegment {
  t: string;
  entity: MentionedEntity;
}

const MAX_REMEMBERED = 200;

const escaped = (text: string) => text.replace(/[\\^$.*+?()[\]{}|/-]/g, '\\$&');

function mentionPattern(name: string, slug: string | null | undefined): RegExp | null {
  const words = name.trim().split(/\s+/).filter(Boolean).map(escaped);
  if (words.length === 0) return null;
  const forms = [words.join('\\s+'), words.join(''), ...(slug ? [escaped(slug)] : [])];
  return new RegExp(`@(?:${forms.join('|')})`, 'gi');
}

const glued = (before: string, after: string) => /(?![\ufe0f\u20e3])[\p{L}\p{M}\p{N}_@#/]/u.test(before) || /[\p{L}\p{M}\p{N}_-]/u.test(after);

/** Where the text mentions the Buzz pages, by name or slug. Of two that overlap the longer one counts. */
export function findEntityRanges<Entity extends { name: string; slug?: string | null }>(
  text: string,
  entities: readonly Entity[],
): EntityRange<Entity>[] {
  if (!text.includes('@')) return [];
  const found: EntityRange<Entity>[] = [];
  for (const entity of entities) {
    const pattern = mentionPattern(entity.name, entity.slug);
    for (const { 0: mention, index: start } of pattern ? text.matchAll(pattern) : []) {
      const end = start + mention.length;
      if (!glued(text.charAt(start - 1), text.charAt(end))) found.push({ start, end, entity });
    }
  }
  found.sort((a, b) => a.start - b.start || b.end - a.end);
  let free = 0;
  return found.filter(({ start, end }) => {
    if (start < free) return false;
    free = end;
    return true;
  });
}

// Pages seen lately, so that a text without a list of its own can still link them. The last one added stands last.
const remembered = new Map<string, MentionedEntity>();

/** A name that could be somebody's handle always means that person. */
const notAHandle = (name: string) => !/^[\w.]{3,20}$/.test(name.trim());

export function rememberEntities(entities: readonly MentionedEntity[]): void {
  for (const { id, slug, name, type, emoji, thumb } of entities) {
    if (!slug || !name || !notAHandle(name)) continue;
    const key = name.trim().toLowerCase();
    if (remembered.get(key)?.slug === slug) continue;
    remembered.delete(key);
    remembered.set(key, { id, slug, name, type, emoji: emoji ?? null, ...(thumb !== undefined && { thumb: thumb || null }) });
    const [oldest] = remembered.keys();
    if (remembered.size > MAX_REMEMBERED && oldest !== undefined) remembered.delete(oldest);
  }
}

/** Quickly leaves out most of those that the text can't mention. */
function rememberedFor(text: string): MentionedEntity[] {
  if (remembered.size === 0 || !text.includes('@')) return [];
  const run = text.toLowerCase().replace(/\s+/g, '');
  return [...remembered].flatMap(([name, entity]) =>
    run.includes(`@${name.replace(/\s+/g, '')}`) || run.includes(`@${entity.slug.toLowerCase()}`) ? [entity] : [],
  );
}

/** The text cut at its links, mentions, hashtags and Buzz pages; when not `rich`, at its links alone. */
export function splitWithEntities(
  text: string | null | undefined,
  entities?: readonly MentionedEntity[] | null,
  rich = true,
): (RichSegment | EntitySegment)[] {
  if (!text) return [];
  if (entities) rememberEntities(entities);
  if (!rich) return splitRichText(text, false);
  const segments: (RichSegment | EntitySegment)[] = [];
  let at = 0;
  for (const { start, end, entity } of findEntityRanges(text, entities?.length ? entities : rememberedFor(text))) {
    segments.push(...splitRichText(text.slice(at, start)), { t: text.slice(start, end), entity });
    at = end;
  }
  return [...segments, ...splitRichText(text.slice(at))];
}
