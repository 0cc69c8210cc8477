import { StyleSheet, View } from 'react-native';
import { allTied, TIED } from '../../results/allTied';
import { fmtScore } from '../../results/fmtScore';
import { ordinal } from '../../results/ordinal';
import { ResultHero } from '../../results/ResultHero';
import type { ResultShare } from '../../results/resultRecord';
import { RecordMatch } from '../../rooms/invites/RecordMatch';
import { G } from '../../rooms/lobby/gameLook';
import { RematchDock } from '../../rooms/lobby/RematchDock';
import { RoomBackdrop } from '../../rooms/lobby/RoomBackdrop';
import { ResultScroll } from '../../rooms/page/ResultScroll';
import { deckLook } from '../deckPalette';
import type { DeckBattle } from './useDeckBattle';

interface BattleResultProps {
  room: DeckBattle;
  myId: string;
  onRematch: () => void;
  onLeave: () => void;
  onSettings?: () => void;
}

const headlineOf = (rank: number, all: number) => {
  if (rank === 0) return 'What a battle';
  if (rank === 1) return 'The deck bows to you';
  if (rank === all) return all <= 3 ? 'A podium is a podium' : 'You read the cards. They didn’t read you';
  return rank <= 3 ? 'One card short of the crown' : 'Good fight. Shuffle again?';
};

/** How the battle ended, and the way into the next one. */
export function BattleResult({ room, myId, onRematch, onLeave, onSettings }: BattleResultProps) {
  const { players, seats, code, deck } = room;
  const mine = players.find(({ id }) => id === myId);
  const rank = mine?.rank ?? 0;
  const faceOf = (id: string) => seats.find((seat) => seat.id === id);
  const { accent } = deckLook({ ...deck, palette: null, tagline: '' });
  const podium = players.slice(0, 3).map(({ id, name, score }) => ({ name, score, me: id === myId, avatar: faceOf(id)?.photo, mascot: faceOf(id)?.mascot }));
  const share: ResultShare | null = mine
    ? { gameId: 'deck', gameName: deck.title, emoji: deck.emoji, score: mine.score, rank, players: players.length, podium, code, accent }
    : null;
  return (
    <View style={styles.screen}>
      <RecordMatch game="deck" code={code} games={room.games} />
      <RoomBackdrop />
      <ResultScroll>
        <ResultHero
          share={share}
          accent={accent}
          kicker={`${deck.title.toUpperCase()} · FINAL`}
          big={allTied(players) ? 'DRAW' : rank === 1 ? 'YOU WIN' : rank > 0 ? `${ordinal(rank)} of ${players.length}` : 'FINAL'}
          headline={allTied(players) ? TIED : headlineOf(rank, players.length)}
          outcome={rank <= 3 ? 'win' : 'lose'}
          emoji={deck.emoji}
          stats={
            mine && [
              { label: 'Right', value: `${mine.correct}/${room.rounds}`, icon: 'check' },
              { label: 'Best streak', value: mine.best, icon: 'fire' },
            ]
          }
          ranks={players.map(({ id, name, score, rank: place, correct }) => ({
            id,
            rank: place,
            name: id === myId ? 'You' : name,
            score: fmtScore(score),
            me: id === myId,
            tag: faceOf(id)?.bot ? 'BOT' : `${correct} right`,
            avatar: faceOf(id)?.photo,
            mascot: faceOf(id)?.mascot,
          }))}
        />
      </ResultScroll>
      <RematchDock players={seats} rematch={room.rematch} me={myId} onRematch={onRematch} onLeave={onLeave} onSettings={onSettings} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: G.bgBottom },
});
