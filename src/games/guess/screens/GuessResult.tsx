import { ScrollView, StyleSheet, View } from 'react-native';
import { RecordMatch } from '@/games/rooms/invites/RecordMatch';
import { G } from '@/games/rooms/lobby/gameLook';
import { RematchDock } from '@/games/rooms/lobby/RematchDock';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { fmtScore } from '@/games/results/fmtScore';
import { ResultHero } from '@/games/results/ResultHero';
import type { ResultShare } from '@/games/results/resultRecord';
import { packOf } from './packOf';
import type { GuessRoom } from './useGuessRoom';

interface GuessResultProps {
  room: GuessRoom;
  myId: string;
  onRematch: () => void;
  onLeave: () => void;
  onSettings?: () => void;
}

const ORDINALS = ['', '1st', '2nd', '3rd'];
const ordinal = (place: number) => ORDINALS[place] ?? `${place}th`;

const headlineOf = (place: number, all: number) => {
  if (place === 0) return 'What a room';
  if (place === 1) return 'You knew it all along';
  if (place === all) return all <= 3 ? 'A podium is a podium' : 'Somebody has to hold the table';
  return place <= 3 ? 'So close to the crown' : 'Good game. Ready for a comeback?';
};

/** How the match ended, and the way into the next one. */
export function GuessResult({ room, myId, onRematch, onLeave, onSettings }: GuessResultProps) {
  const { players, seats, code, teamScores, xp } = room;
  const place = players.findIndex(({ id }) => id === myId) + 1;
  const mine = players[place - 1];
  const faceOf = (id: string) => seats.find((seat) => seat.id === id);
  const accent = packOf(room).colors[0];
  const podium = players.slice(0, 3).map(({ id, name, score }) => ({ name, score, me: id === myId, avatar: faceOf(id)?.photo, mascot: faceOf(id)?.mascot }));
  const share: ResultShare | null = mine
    ? { gameId: 'guess', emoji: '🎯', score: mine.score, rank: place, players: players.length, podium, code, accent }
    : null;
  const teamLine = teamScores ? `Team A ${fmtScore(teamScores.A)} · Team B ${fmtScore(teamScores.B)}` : undefined;
  return (
    <View style={styles.screen}>
      <RecordMatch game="guess" code={code} games={room.games} />
      <RoomBackdrop />
      <ScrollView contentContainerStyle={styles.page}>
        <ResultHero
          share={share}
          accent={accent}
          kicker={xp ? 'GUESS ANYTHING · FINAL' : 'GUESS ANYTHING · JUST FOR FUN'}
          big={place === 1 ? 'YOU WIN' : place > 0 ? `${ordinal(place)} of ${players.length}` : 'FINAL'}
          headline={headlineOf(place, players.length)}
          sub={teamLine}
          outcome={place === 0 || place <= 3 ? 'win' : 'lose'}
          emoji="🎯"
          ranks={players.map(({ id, name, score }, i) => ({
            id,
            rank: i + 1,
            name: id === myId ? 'You' : name,
            score: fmtScore(score),
            me: id === myId,
            tag: faceOf(id)?.bot ? 'BOT' : undefined,
            avatar: faceOf(id)?.photo,
            mascot: faceOf(id)?.mascot,
          }))}
        />
      </ScrollView>
      <RematchDock players={seats} rematch={room.rematch} me={myId} onRematch={onRematch} onLeave={onLeave} onSettings={onSettings} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: G.bgBottom },
  page: { flexGrow: 1 },
});
