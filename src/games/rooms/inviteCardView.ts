import type { RoomStatus } from '@/core/records/roomStatus';
import { serverNow } from '@/core/serverClock';
import { isXoxVariant, XOX_META } from '@/games/xox/xoxVariants';

/** What an invitation to a room knows of that room. */
export interface InviteCardRecord {
  game: string;
  status?: RoomStatus | null;
  expiresAt?: string | null;
  winner?: string | null;
  member?: boolean;
  watchable?: boolean;
}

export interface InviteCardView {
  status: RoomStatus;
  note: string | null;
  button: { label: string; action: 'open' | 'join' | 'rejoin' | 'watch' | null; enabled: boolean } | null;
  playAgain: boolean;
  dim: boolean;
}

/** An invitation runs out only while nobody plays: a match goes on, and its end stays worth reading. */
export function cardStatus({ status, expiresAt }: Pick<InviteCardRecord, 'status' | 'expiresAt'>, now = serverNow()): RoomStatus {
  const current = status ?? 'open';
  return current === 'open' && Date.parse(expiresAt ?? '') <= now ? 'expired' : current;
}

function runningButton({ member, watchable }: InviteCardRecord): InviteCardView['button'] {
  if (member) return { label: 'Rejoin', action: 'rejoin', enabled: true };
  if (watchable) return { label: 'Watch', action: 'watch', enabled: true };
  return { label: 'Playing', action: null, enabled: false };
}

/** `mine` is the card of whoever sent it. */
export function inviteCardView(card: InviteCardRecord, mine: boolean, now = serverNow()): InviteCardView {
  const status = cardStatus(card, now);
  const plain = { status, note: null, playAgain: false, dim: false };
  switch (status) {
    case 'open':
      return { ...plain, button: { label: mine ? 'Open' : 'Join', action: mine ? 'open' : 'join', enabled: true } };
    case 'in_progress':
      return { ...plain, note: 'Game in progress', button: runningButton(card) };
    case 'ended': {
      const winner = card.winner?.trim();
      return {
        ...plain,
        note: winner ? `Game over · ${winner} won` : 'Game over',
        button: null,
        playAgain: card.member === true && card.game !== 'squad' && card.game !== 'couples',
        dim: true,
      };
    }
    case 'expired':
      return { ...plain, note: 'Invite expired', button: { label: 'Expired', action: null, enabled: false }, dim: true };
  }
}

export function inviteCardA11y(title: string, code: string, { status, note, button, playAgain }: InviteCardView): string {
  const running = status === 'in_progress' && button?.enabled ? 'Game in progress. ' : '';
  const state = button ? `${button.enabled ? button.label : (note ?? button.label)}.` : `${note ?? 'Game over'}. Closed.`;
  return `${title} room ${code}. ${running}${state}${playAgain ? ' Play again available.' : ''}`;
}

export const inviteCardEmoji = (game: string, mode: string | null, emoji: string): string =>
  game === 'xox' && isXoxVariant(mode) ? XOX_META[mode].emoji : emoji || '🎮';
