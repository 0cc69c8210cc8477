/*
 * Fills the shared result page with the numbers of a finished deck battle: the headline by place,
 * the player's own figures and a count of right answers beside each name.
 */
import { RoomResult } from '../../rooms/page/RoomResult';
import { whoPlayed } from '../../rooms/page/whoPlayed';
import { deckLook } from '../deckPalette';
import type { DeckBattle } from './useDeckBattle';

interface BattleResultProps {
  room: DeckBattle;
  myId: string;
  send: (frame: Record<string, unknown>) => boolean;
  onLeave: () => void;
}

/**
 * The checks run in order, so last place is settled before the podium: 3 of 3 gets the podium
 * line, 4 of 4 the one about reading the cards, and 2 of 5 is one card short.
 */
const headlineOf = (rank: number, all: number) => {
  if (rank === 0) return 'What a battle';
  if (rank === 1) return 'The deck bows to you';
  if (rank === all) return all <= 3 ? 'A podium is a podium' : 'You read the cards. They didn’t read you';
  return rank <= 3 ? 'One card short of the crown' : 'Good fight. Shuffle again?';
};

/** How the battle ended, and the way into the next one. */
export function BattleResult({ room, myId, send, onLeave }: BattleResultProps) {
  const { players, code, deck } = room;
  // Undefined for someone who only watched, which leaves the stats out.
  const mine = whoPlayed(players, room).find(({ id }) => id === myId);
  return (
    <RoomResult
      live={{ room, myId, code, game: 'deck', isHost: room.hostId === myId, send }}
      gameName={deck.title}
      emoji={deck.emoji}
      accent={deckLook({ ...deck, palette: null, tagline: '' }).accent}
      kicker={`${deck.title.toUpperCase()} · FINAL`}
      headline={headlineOf}
      happy={(place) => place <= 3}
      stats={
        mine && [
          { label: 'Right', value: `${mine.correct}/${room.rounds}`, icon: 'check' },
          { label: 'Best streak', value: mine.best, icon: 'fire' },
        ]
      }
      players={players.map((player) => ({ ...player, tag: `${player.correct} right` }))}
      onLeave={onLeave}
    />
  );
}
