type Piece = string | number;

export interface Route<Names extends string[]> {
  (...pieces: { [K in keyof Names]: Piece }): string;
  /** The same path as the server's router wants it: `/v1/posts/:postId`. */
  readonly pattern: string;
}

function encodePiece(piece: Piece): string {
  const text = String(piece);
  if (text === '' || text === '.' || text === '..') throw new RangeError(`"${text}" is no piece of a path`);
  return encodeURIComponent(text);
}

/**
 * Declares a path once for the client and the server:
 * `const post = route`/v1/posts/${'postId'}`` gives `post(id)` and `post.pattern`.
 */
export function route<const Names extends string[]>(texts: TemplateStringsArray, ...names: Names): Route<Names> {
  const build = (...pieces: Piece[]) =>
    texts.reduce((built, text, i) => built + encodePiece(pieces[i - 1] ?? '') + text);
  const pattern = texts.reduce((built, text, i) => `${built}:${names[i - 1]}${text}`);
  return Object.assign(build, { pattern }) as unknown as Route<Names>;
}

/** Query text of the parameters that are set; empty ones are left out. */
export function qs(params: Record<string, string | number | boolean | null | undefined>): string {
  return Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
}
