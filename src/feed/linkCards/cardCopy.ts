/*
 * Tidies a preview's title and description so that a card doesn't say the same thing twice. The
 * title loses its site's name first, and the description is then judged against that shortened
 * title, the site's name and the domain. Texts that end up empty become null, so cards can test
 * them directly.
 */
import type { LinkPreview } from '@/core/posts/links';

interface CardCopy {
  title: string | null;
  description: string | null;
}

/**
 * Compared with a single character, the last one before the site's name.
 */
const SEPARATORS = '-–—|·';
/** What sites write under every page. */
const BOILERPLATE = ['enjoy the videos and music you love', 'watch, like and share', 'share your videos with friends'];

/** For comparing: without case, spaces and punctuation. */
const squash = (text: string) => text.toLowerCase().replace(/[\s\-–—|:·•_.,!?'"“”‘’()[\]]/g, '');

/** The page's title without the name of its site. */
function withoutSite(title: string, siteName: string): string {
  // For "How to make chai - YouTube", before is "How to make chai -" and cut is "How to make
  // chai". "Made for YouTube" ends in "r" before the name, so it stays whole, and so does a title
  // of which nothing would be left.
  for (const site of [siteName, 'YouTube', 'Vimeo']) {
    if (!site || title.slice(-site.length).toLowerCase() !== site.toLowerCase()) continue;
    const before = title.slice(0, -site.length).trimEnd();
    const cut = before.slice(0, -1).trimEnd();
    if (cut && SEPARATORS.includes(before.slice(-1))) return cut;
  }
  return title;
}

function saysNothingNew(description: string, title: string, others: string[]): boolean {
  const said = squash(description);
  const headline = squash(title);
  if (!said || others.some((other) => said === squash(other))) return true;
  if (BOILERPLATE.some((start) => description.toLowerCase().startsWith(start))) return true;
  // The empty headline is ruled out first because each text starts with an empty one, which would
  // drop any description shorter than 4 letters.
  return headline !== '' && (headline.includes(said) || (said.startsWith(headline) && said.length < headline.length + 4));
}

/** A preview's texts, tidied for a card. */
export function cardCopy(preview: Pick<LinkPreview, 'title' | 'description' | 'siteName' | 'domain'>): CardCopy {
  const siteName = preview.siteName?.trim() ?? '';
  const description = preview.description?.trim() ?? '';
  const title = withoutSite(preview.title?.trim() ?? '', siteName);
  const dropped = saysNothingNew(description, title, [siteName, preview.domain]);
  return { title: title || null, description: dropped ? null : description };
}
