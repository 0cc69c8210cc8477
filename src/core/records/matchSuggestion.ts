import { list, num, str, strArray, strOrNull, type Raw } from './readers';
import { parseCard, parseHumour, parseTrust, type HumourOverlap, type RoastCard, type TrustBadge } from './roastCard';

/** One of the people that Roast Match suggests today. */
export interface MatchSuggestion {
  id: string;
  other_id: string | null;
  username: string;
  avatar_url: string | null;
  bio: string | null;
  city: string | null;
  college: string | null;
  /** Posts that both reacted to. */
  proof: { content: string; tags: string[] }[];
  /** The other person wants to be friends. */
  incoming: boolean;
  rank: number;
  /** The match in percent; 0 when the server has none. */
  score: number;
  overlap_count: number;
  /** The key of the match's tier. */
  label: string;
  revealed: boolean;
  /** Shared reactions that are missing until both see each other. */
  to_reveal: number;
  reasons: string[];
  top_reason: string | null;
  /** "new" until the user has done something about it. */
  status: string;
  alias: string | null;
  seed: number;
  shared_buzz: string[];
  /** The tiles of the card that the user reacted to today. */
  reacted: string[];
  card: RoastCard | null;
  thread: string | null;
  humour?: HumourOverlap;
  trust?: TrustBadge[];
}

export function toMatchSuggestion(raw: Raw): MatchSuggestion {
  const humour = parseHumour(raw.humour);
  const trust = parseTrust(raw.trust);
  return {
    id: str(raw.id),
    other_id: strOrNull(raw.other_id),
    username: str(raw.username, 'roaster'),
    avatar_url: strOrNull(raw.avatar_url),
    bio: strOrNull(raw.bio),
    city: strOrNull(raw.city),
    college: strOrNull(raw.college),
    proof: list(raw.proof, ({ content, tags }) => ({ content: str(content), tags: strArray(tags) })),
    incoming: raw.incoming === true,
    rank: num(raw.rank),
    score: num(raw.score),
    overlap_count: num(raw.overlap_count),
    label: str(raw.label, 'warming_up'),
    revealed: raw.revealed === true,
    to_reveal: num(raw.to_reveal),
    reasons: strArray(raw.reasons),
    top_reason: strOrNull(raw.top_reason),
    status: str(raw.status, 'new'),
    alias: strOrNull(raw.alias),
    seed: num(raw.seed),
    shared_buzz: strArray(raw.shared_buzz),
    reacted: strArray(raw.reacted),
    card: parseCard(raw.card),
    thread: strOrNull(raw.thread),
    ...(humour && { humour }),
    ...(trust.length && { trust }),
  };
}
