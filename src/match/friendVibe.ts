import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import { list, num, str, strArray, strOrNull, type Raw } from '@/core/records/readers';

/** A friend, and how alike the two laugh. */
export interface FriendVibe extends Pick<MatchSuggestion, 'username' | 'avatar_url' | 'label' | 'score' | 'top_reason' | 'proof' | 'reasons' | 'shared_buzz'> {
  other_id: string;
  shared_count: number;
}

export const toFriendVibe = (raw: Raw): FriendVibe => ({
  other_id: str(raw.other_id),
  username: str(raw.username, 'roaster'),
  avatar_url: strOrNull(raw.avatar_url),
  label: str(raw.label, 'warming_up'),
  score: num(raw.score),
  top_reason: strOrNull(raw.top_reason),
  proof: list(raw.proof, ({ content, tags }) => ({ content: str(content), tags: strArray(tags) })),
  shared_count: num(raw.shared_count),
  reasons: strArray(raw.reasons),
  shared_buzz: strArray(raw.shared_buzz),
});

const FRIEND = 'friend:';

/** Of a friend there is no match that could be snoozed or reported. */
export const isFriendsId = (id: string): boolean => id.startsWith(FRIEND);

/** Opens like a match that has long been revealed. */
export const friendAsSuggestion = ({ shared_count, ...friend }: FriendVibe): MatchSuggestion => ({
  ...friend,
  id: `${FRIEND}${friend.other_id}`,
  overlap_count: shared_count,
  bio: null,
  city: null,
  college: null,
  alias: null,
  card: null,
  thread: null,
  incoming: false,
  rank: 0,
  seed: 0,
  to_reveal: 0,
  revealed: true,
  status: 'friends',
  reacted: [],
});
