/** Elements that run, embed, animate or only talk, in the order in which they are removed. */
export const DENIED_ELEMENTS = [
  'script', 'foreignObject', 'iframe', 'object', 'embed', 'image', 'audio', 'video', 'canvas', 'animate', 'set',
  'animateMotion', 'animateTransform', 'handler', 'listener', 'a', 'metadata', 'title', 'desc',
] as const; // prettier-ignore

/** Elements of HTML at which a page takes the picture for ended, so that the rest would become part of the page. */
const ENDING =
  'b big blockquote body br center code dd div dl dt em embed h1 h2 h3 h4 h5 h6 head hr i img li listing menu meta nobr ol p pre ruby s small span strike strong sub sup table tt u ul var';
const refused = new Set([...DENIED_ELEMENTS.map((name) => name.toLowerCase()), ...ENDING.split(' ')]);

/** Attributes of HTML and XML that fetch something by themselves, or make `#name` mean another file. */
const FETCHING = new Set(['xml:base', 'src', 'srcset', 'imagesrcset', 'background', 'action', 'formaction', 'http-equiv']);

const FORBIDDEN_TEXT =
  /javascript:|vbscript:|data:|url\((?!#)|\b(?:src|image|image-set|cross-fade)\(|@import|<script|<foreignObject|\son[a-z]+\s*=/i;
/** Without a document type only these five have a meaning. */
const UNKNOWN_REFERENCE = /&(?!(?:amp|lt|gt|quot|apos);)[a-z][a-z\d]*;/i;

const ATTRIBUTES = /[\s/]*([^\s"'>/=]+)(?:\s*=\s*("[^"]*"|'[^']*'|[^\s"'>=`]+))?/gy;

const character = (code: number) => (code <= 0x10ffff ? String.fromCodePoint(code) : '');

/** The text as a browser takes it: references and CSS escapes resolved, without the characters that addresses may hide. */
const asRead = (text: string) =>
  text
    .replace(/&#(?:x([\da-f]+)|(\d+));?/gi, (_, hex?: string, decimal?: string) => character(hex ? parseInt(hex, 16) : Number(decimal)))
    .replace(/\\(?:([\da-f]{1,6})\s?)?/gi, (_, hex?: string) => (hex ? character(parseInt(hex, 16)) : ''))
    // oxlint-disable-next-line no-control-regex -- These are what is looked for.
    .replace(/[\x00-\x1f\x7f]/g, '');

function isHarmlessAttribute(sentName: string, value = ''): boolean {
  const name = sentName.toLowerCase();
  if (name.startsWith('xmlns')) return true;
  const local = name.slice(name.indexOf(':') + 1);
  if (local === 'href') return /^["']#/.test(value);
  return !local.startsWith('on') && !FETCHING.has(name);
}

/** `tag` is what follows a "<", up to the next one. Whatever XML and HTML could read differently is refused. */
function isHarmlessTag(tag: string): boolean {
  if (/^\/[a-z][\w.:-]*\s*>/i.test(tag)) return !/^\/(?:p|br)\b/i.test(tag);
  const name = /^[a-z][\w.:-]*(?=[\s/>])/i.exec(tag)?.[0];
  // Drawing programs add elements of their own; a prefix makes no script harmless.
  if (!name || refused.has(name.slice(name.lastIndexOf(':') + 1).toLowerCase())) return false;
  if (/^font\s[^>]*\b(?:color|face|size)\b/i.test(tag)) return false;
  let rest = name.length;
  for (const [text, attribute, value] of tag.slice(rest).matchAll(ATTRIBUTES)) {
    if (!isHarmlessAttribute(attribute!, value)) return false;
    rest += text.length;
  }
  return /^[\s/]*>/.test(tag.slice(rest));
}

/** Whether the picture ends with its text, and not before. */
function isOnePicture(tags: readonly string[]): boolean {
  let open = 0;
  return tags.every((tag, i) => {
    if (/^svg\b[^>]*(?<!\/)>/i.test(tag)) open += 1;
    else if (/^\/svg\b/i.test(tag)) open -= 1;
    return open > 0 || i === tags.length - 1;
  });
}

/** The last word on a cleaned picture, for what came together only while other things were cut out. */
export function isHarmlessSvg(svg: string): boolean {
  if (UNKNOWN_REFERENCE.test(svg) || FORBIDDEN_TEXT.test(svg) || FORBIDDEN_TEXT.test(asRead(svg))) return false;
  const [before, ...tags] = svg.split('<');
  return before === '' && tags.every(isHarmlessTag) && isOnePicture(tags);
}
