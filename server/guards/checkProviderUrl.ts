/*
 * Parses a base URL and runs it through a fixed row of rules, of which the first broken one gives
 * the error. A URL that passes is handed back parsed. Names are judged by their ending, addresses
 * by the network they lie in.
 */
import { parseUrl } from '@/core/parseUrl';
import { isPublicAddress, readV4 } from './publicAddress';

export type ProviderUrlCheck = { ok: true; url: URL } | { ok: false; error: string };

/**
 * A URL reports its protocol's default port as an empty text, so https on 443 matches the first
 * entry.
 */
const PORTS = ['', '443', '8443'];
const LOCAL_NAME = /(?:^|\.)localhost$|\.(?:local|internal)$/;

function faultOf(url: URL, production: boolean): string | null {
  if (url.username || url.password) return 'Credentials must not be embedded in the URL.';
  if (url.protocol !== 'https:' && (production || url.protocol !== 'http:')) return 'Provider must use HTTPS.';
  if (!PORTS.includes(url.port)) return `Port ${url.port} is not allowed.`;
  if (url.search || url.hash) return 'Base URL must not include a query or fragment.';
  // A final dot changes nothing for the resolver.
  const host = url.hostname.toLowerCase().replace(/\.+$/, '');
  if (LOCAL_NAME.test(host)) return 'Local hostnames are blocked.';
  // An IPv6 host has colons, which no name can contain. The test must come first, because the
  // address check answers false for names too and would refuse every provider that has one.
  const isAddress = host.includes(':') || readV4(host) !== null;
  if (isAddress && !isPublicAddress(host)) return 'Private, loopback and metadata addresses are blocked.';
  return null;
}

/** Whether the system may be set up to call this base address of an outside service. */
export function checkProviderUrl(text: string, { production }: { production: boolean }): ProviderUrlCheck {
  const url = parseUrl(text);
  if (!url) return { ok: false, error: 'Base URL is not a valid URL.' };
  const error = faultOf(url, production);
  return error ? { ok: false, error } : { ok: true, url };
}
