import type { BuzzCardData } from '../buzzRecords';
import type { SharedPulse } from './cardPulse';

interface SharedAuthor {
  username: string;
  avatar_url: string | null;
  cover_url?: string | null;
}

export interface SharedReview {
  id: string;
  rating: number;
  text: string;
  spoiler: boolean;
  anonymous?: boolean;
  author: SharedAuthor | null;
}

export interface SharedTake {
  id: string;
  text: string;
  anonymous?: boolean;
  author: SharedAuthor | null;
}

/** What can be shared of a page: itself, a review, a hot take, or one's own verdict. */
export type BuzzCardInput = {
  entity: Pick<BuzzCardData, 'slug' | 'name' | 'type' | 'emoji' | 'region' | 'image_url' | 'cover_url' | 'dp_url'>;
  pulse: SharedPulse | null;
  rating: { avg: number | null; count: number } | null;
} & (
  | { kind: 'entity'; topReview?: SharedReview | null }
  | { kind: 'review'; review: SharedReview }
  | { kind: 'take'; post: SharedTake }
  | { kind: 'verdict'; verdict: { label: string; emoji: string } }
);

/** The review or post that the card is about, or the review that it quotes. */
export const quotedIn = (input: BuzzCardInput): SharedReview | SharedTake | null =>
  input.kind === 'review' ? input.review : input.kind === 'take' ? input.post : input.kind === 'entity' ? (input.topReview ?? null) : null;

/** Names nobody: neither who wrote it nor who shares it. */
export function isAnonymousCard(input: BuzzCardInput): boolean {
  const quoted = quotedIn(input);
  return quoted !== null && (quoted.anonymous === true || quoted.author === null);
}
