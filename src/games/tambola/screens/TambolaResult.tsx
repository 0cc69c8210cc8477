import { ScrollView, StyleSheet, View } from 'react-native';
import { fmtScore } from '@/games/results/fmtScore';
import { ResultHero } from '@/games/results/ResultHero';
import type { ResultShare } from '@/games/results/resultRecord';
import { RecordMatch } from '@/games/rooms/invites/RecordMatch';
import { G } from '@/games/rooms/lobby/gameLook';
import { RematchDock } from '@/games/rooms/lobby/RematchDock';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { PRIZE_LABELS } from '../tambolaRules';
import type { TambolaTable } from './useTambolaRoom';

interface TambolaResultProps {
  room: TambolaTable;
  myId: string;
  onRematch: () => void;
  onLeave: () => void;
  onSettings?: () => void;
}

const ACCENT = '#8C54E6';
const ORDINALS = ['', '1st', '2nd', '3rd'];

/** Who won what, and the way into the next game. */
export function TambolaResult({ room, myId, onRematch, onLeave, onSettings }: TambolaResultProps) {
  const { players, seats, prizes, code, xp } = room;
  const placeOf = (points: number) => players.findIndex((player) => player.points === points) + 1;
  const mine = players.find(({ id }) => id === myId);
  const place = mine ? placeOf(mine.points) : 0;
  const faceOf = (id: string) => seats.find((seat) => seat.id === id);
  const own = prizes.filter(({ winnerIds }) => winnerIds.includes(myId)).map(({ id }) => PRIZE_LABELS[id]);
  const house = prizes.find(({ id }) => id === 'full')?.winners ?? [];
  const isWinner = place === 1 && mine!.points > 0;
  const share: ResultShare | null = mine
    ? {
        gameId: 'tambola',
        emoji: '🎱',
        score: mine.points,
        rank: place,
        players: players.length,
        podium: players.slice(0, 3).map(({ id, name, points }) => ({ name, score: points, me: id === myId, avatar: faceOf(id)?.photo, mascot: faceOf(id)?.mascot })),
        code,
        accent: ACCENT,
      }
    : null;
  return (
    <View style={styles.screen}>
      <RecordMatch game="tambola" code={code} games={room.games} />
      <RoomBackdrop lamp="#5B2F79" />
      <ScrollView contentContainerStyle={styles.page}>
        <ResultHero
          share={share}
          accent={ACCENT}
          kicker={xp ? 'FAMILY TAMBOLA · FINAL' : 'FAMILY TAMBOLA · JUST FOR FUN'}
          big={isWinner ? 'YOU WIN' : place > 0 ? `${ORDINALS[place] ?? `${place}th`} of ${players.length}` : 'FINAL'}
          headline={own.length ? own.join(' · ') : 'One number away. As always.'}
          sub={house.length ? `Full house: ${house.map((name) => `@${name}`).join(', ')}` : 'Nobody filled the house'}
          outcome={isWinner || own.length ? 'win' : 'lose'}
          emoji="🎱"
          ranks={players.map(({ id, name, points }) => ({
            id,
            rank: placeOf(points),
            name: id === myId ? 'You' : name,
            score: fmtScore(points),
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
