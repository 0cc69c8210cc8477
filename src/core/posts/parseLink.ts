interface ParsedLink {
  scheme: 'http' | 'https';
  /** Lower case, without a user part. */
  host: string;
  port: string;
  path: string;
  /** With its question mark; empty without one. */
  query: string;
  /** With its hash sign; empty without one. */
  hash: string;
}

// Each part begins with a sign that the one before can't hold, so that no text makes the match go back and forth.
const LINK = /^(https?):\/\/([^/?#]*)(\/[^?#]*)?(\?[^#]*)?(#.*)?$/i;

export function parseLink(text: string): ParsedLink | null {
  const match = LINK.exec(text);
  if (!match) return null;
  const [, scheme = '', authority = '', path = '/', query = '', hash = ''] = match;
  const address = authority.slice(authority.lastIndexOf('@') + 1);
  const port = address.startsWith('[') ? undefined : /:(\d{1,5})$/.exec(address)?.[1];
  const host = (port ? address.slice(0, -port.length - 1) : address).toLowerCase().replace(/\.$/, '');
  if (!host) return null;
  return { scheme: scheme.toLowerCase() as ParsedLink['scheme'], host, port: port ?? '', path, query, hash };
}
