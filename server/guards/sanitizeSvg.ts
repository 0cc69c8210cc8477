import { DENIED_ELEMENTS, isHarmlessSvg } from './isHarmlessSvg';

export const SVG_MAX_BYTES = 65_536;
const MAX_RAW_LENGTH = 131_072;

const SVG_NAMESPACE = 'http://www.w3.org/2000/svg';
const VALUE = `(?:"[^"]*"|'[^']*'|[^\\s>]+)`;
const HANDLERS = new RegExp(`\\son[a-z]+\\s*=\\s*${VALUE}`, 'gi');
const OUTSIDE_LINKS = /\s(?:xlink:)?href\s*=\s*(?:"(?!#)[^"]*"|'(?!#)[^']*')/gi;
const SIZES = new RegExp(`\\s(?:width|height)\\s*=\\s*${VALUE}`, 'gi');

/**
 * Replaces each stretch from an opening to the first end after it. One pass whatever the text holds:
 * once an end is missing, no later opening can have one.
 */
function replaceSpans(text: string, opening: RegExp, end: RegExp, instead = ''): string {
  let result = '';
  let done = 0;
  for (;;) {
    opening.lastIndex = done;
    const opened = opening.exec(text);
    if (!opened) break;
    end.lastIndex = opening.lastIndex;
    if (!end.test(text)) break;
    result += text.slice(done, opened.index) + instead;
    done = end.lastIndex;
  }
  return result + text.slice(done);
}

function withoutDenied(svg: string): string {
  let left = svg;
  for (const name of DENIED_ELEMENTS) {
    const opening = new RegExp(`<${name}\\b`, 'gi');
    left = replaceSpans(left, opening, new RegExp(`</${name}\\s*>`, 'gi'));
    left = replaceSpans(left, opening, />/g);
  }
  return left;
}

const sizeIn = (attributes: string, name: 'width' | 'height') =>
  new RegExp(`\\s${name}\\s*=\\s*["']?([\\d.]+)`, 'i').exec(attributes)?.[1];

const withoutSlash = (attributes: string) => (attributes.endsWith('/') ? attributes.slice(0, -1).trimEnd() : attributes);

/** The root's attributes with a view box and a namespace, and without a size of its own. */
function rootAttributes(sent: string): string | null {
  let attributes = sent;
  if (!/\sviewBox\s*=/.test(attributes)) {
    const [width, height] = [sizeIn(attributes, 'width'), sizeIn(attributes, 'height')];
    if (!width || !height) return null;
    attributes = `${withoutSlash(attributes)} viewBox="0 0 ${width} ${height}"`;
  }
  attributes = attributes.replace(SIZES, '');
  if (!/\sxmlns\s*=/.test(attributes)) attributes = ` xmlns="${SVG_NAMESPACE}"${attributes}`;
  return withoutSlash(attributes);
}

/** An outside SVG made safe to show, or null when it can't be. */
export function sanitizeSvg(text: unknown): string | null {
  if (typeof text !== 'string' || !text || text.length > MAX_RAW_LENGTH || /<!(?:DOCTYPE|ENTITY)/i.test(text)) return null;
  let svg = replaceSpans(text, /<\?xml/gi, /\?>/g);
  svg = replaceSpans(svg, /<!--/g, /-->/g);
  svg = replaceSpans(svg, /<!\[CDATA\[/g, /\]\]>/g);
  svg = withoutDenied(svg).replace(HANDLERS, '').replace(OUTSIDE_LINKS, '');
  svg = replaceSpans(svg, /url\((?!#)/gi, /\)/g, 'none');
  svg = svg.replace(/@import[^;]*;?/gi, '').trim();

  const root = /<\/svg\s*>$/i.test(svg) && /<svg\b([^>]*)>/i.exec(svg);
  if (!root) return null;
  const attributes = rootAttributes(root[1]!);
  if (attributes === null) return null;
  const cleaned = `<svg${attributes}>${svg.slice(root.index + root[0].length)}`.replace(/>\s+</g, '><');
  return isHarmlessSvg(cleaned) && new TextEncoder().encode(cleaned).length <= SVG_MAX_BYTES ? cleaned : null;
}
