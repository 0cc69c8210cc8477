import { useState } from 'react';
import type { BuzzRef } from '@/buzz/buzzRecords';
import { MAX_POST_ENTITIES } from '@/buzz/buzzRules';
import { addEntity, entityIdsFor, removeEntity } from '@/buzz/buzzTags';
import { findEntityRanges } from '@/core/posts/buzzMentions';

/** A tagged Buzz page as a composer keeps it. */
export type TaggedBuzz = BuzzRef & { dp_url?: string };
type Taggable = BuzzRef & { dp_url?: string | null };

export const refOf = ({ id, slug, name, type, emoji, dp_url }: Taggable): TaggedBuzz => ({
  id,
  slug,
  name,
  type,
  emoji,
  ...(dp_url && { dp_url }),
});

interface StartingTags {
  picks?: readonly Taggable[];
  attached?: readonly Taggable[];
}

/** The Buzz pages of a text: picked ones count while it mentions them, attached ones always. */
export function useComposerBuzz(text: string, start: StartingTags = {}) {
  const [picks, setPicks] = useState(() => (start.picks ?? []).map(refOf));
  const [attached, setAttached] = useState(() => (start.attached ?? []).map(refOf));

  const mentioned = findEntityRanges(text, picks).map(({ entity }) => entity);
  const tagged = [...mentioned, ...attached].reduce<TaggedBuzz[]>(addEntity, []).slice(0, MAX_POST_ENTITIES);
  return {
    picks,
    attached,
    tagged,
    ids: entityIdsFor(text, picks, attached),
    addPick: (page: Taggable) => setPicks((pages) => addEntity(pages, refOf(page))),
    attach: (page: Taggable) => setAttached((pages) => addEntity(pages, refOf(page))),
    remove(id: string) {
      setPicks((pages) => removeEntity(pages, id));
      setAttached((pages) => removeEntity(pages, id));
    },
  };
}

export type ComposerBuzz = ReturnType<typeof useComposerBuzz>;
