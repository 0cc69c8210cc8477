/**
 * Parses a small part of Markdown into blocks of text spans, and can flatten those blocks to plain
 * text again. parseMarkdownLite goes line by line, gathers plain lines into a paragraph and closes
 * it before a heading, a list item, a blank line or the end. The text of each block or item goes
 * through parseInline, which splits off the bold runs.
 */
interface TextSpan {
  text: string;
  bold?: true;
}

export type MarkdownBlock =
  | { type: 'h'; level: 1 | 2 | 3; spans: TextSpan[] }
  | { type: 'p'; spans: TextSpan[] }
  | { type: 'ul' | 'ol'; items: TextSpan[][] };

const MAX_BLOCKS = 80;
/**
 * One to three hashes must be followed by a space, so "#### Note" stays paragraph text. Closing
 * hashes are dropped: "## Size guide ##" gives level 2 and "Size guide".
 */
const HEADING = /^(#{1,3})\s+(?=\S)(.*?)(?:\s+#+)?$/;
const BULLET = /^[-*•]\s+(.+)$/;
const NUMBERED = /^\d{1,3}[.)]\s+(.+)$/;

/** Bold runs stand between two pairs of stars; whatever has no partner stays as it was typed. */
export function parseInline(text: string): TextSpan[] {
  const spans: TextSpan[] = [];
  const plain = (more: string) => {
    const last = spans.at(-1);
    if (!more) return;
    if (last && !last.bold) last.text += more;
    else spans.push({ text: more });
  };
  let at = 0;
  while (at < text.length) {
    const open = text.indexOf('**', at);
    const close = open < 0 ? -1 : text.indexOf('**', open + 2);
    if (close < 0) break;
    plain(text.slice(at, open));
    // Four stars in a row enclose nothing and are kept as text; plain joins them to their
    // neighbours, so "x****y" is one span.
    if (close === open + 2) plain('****');
    else spans.push({ text: text.slice(open + 2, close), bold: true });
    at = close + 2;
  }
  plain(text.slice(at));
  return spans;
}

/** Headings, paragraphs, lists and bold: as much as a product's description needs. */
export function parseMarkdownLite(text: unknown, max = MAX_BLOCKS): MarkdownBlock[] {
  const blocks: MarkdownBlock[] = [];
  let paragraph: string[] = [];
  const endParagraph = () => {
    if (paragraph.length) blocks.push({ type: 'p', spans: parseInline(paragraph.join('\n')) });
    paragraph = [];
  };
  const addItem = (type: 'ul' | 'ol', item: string) => {
    endParagraph();
    const last = blocks.at(-1);
    // A blank line adds no block, so "1) one", a blank line and "2. two" still end up in one list.
    if (last?.type === type) last.items.push(parseInline(item));
    else blocks.push({ type, items: [parseInline(item)] });
  };

  for (const raw of (typeof text === 'string' ? text : '').split(/\r\n?|\n/)) {
    const line = raw.trim();
    const heading = HEADING.exec(line);
    const bullet = BULLET.exec(line)?.[1];
    const numbered = NUMBERED.exec(line)?.[1];
    if (!line) endParagraph();
    else if (heading) {
      endParagraph();
      blocks.push({ type: 'h', level: heading[1]!.length as 1 | 2 | 3, spans: parseInline(heading[2]!) });
    } else if (bullet) addItem('ul', bullet);
    else if (numbered) addItem('ol', numbered);
    else paragraph.push(line);
  }
  endParagraph();
  // The limit counts blocks, not list items, and is applied after the whole text is parsed.
  return blocks.slice(0, max);
}

const wordsOf = (spans: readonly TextSpan[]) => spans.map(({ text }) => text).join('');

export const markdownLiteToText = (text: unknown): string =>
  parseMarkdownLite(text)
    .map((block) => ('items' in block ? block.items.map((item) => `• ${wordsOf(item)}`).join('\n') : wordsOf(block.spans)))
    .join('\n');
