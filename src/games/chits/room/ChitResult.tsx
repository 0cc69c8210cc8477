import { ScrollView, StyleSheet, View } from 'react-native';
import { fmtScore } from '@/games/results/fmtScore';
import { ResultHero } from '@/games/results/ResultHero';
import type { ResultShare } from '@/games/results/resultRecord';
import { RecordMatch } from '@/games/rooms/invites/RecordMatch';
import { G } from '@/games/rooms/lobby/gameLook';
import { RematchDock } from '@/games/rooms/lobby/RematchDock';
import { RoomBackdrop } from '@/games/rooms/lobby/RoomBackdrop';
import { SaveDeckButton } from '../../community-deck/SaveDeckButton';
import { CHIT_GAMES } from '../chitGames';
import { chitGameId } from '../chitModes';
import type { ChitRoom } from './useChitRoom';

interface ChitResultProps {
  room: ChitRoom;
  me: string;
  onRematch: () => void;
  onLeave: () => void;
  onSettings?: () => void;
}

const ACCENT = '#FFC800';

/** How the chits fell, and the way into the next game. */
export function ChitResult({ room, me, onRematch, onLeave, onSettings }: ChitResultProps) {
  const { players, people, code, mode, mayhem } = room;
  const { title, emoji } = CHIT_GAMES[mode];
  const mine = players.find(({ id }) => id === me);
  const placeOf = (score: number) => players.findIndex((player) => player.score === score) + 1;
  const place = mine ? placeOf(mine.score) : 0;
  const faceOf = (id: string) => people.find((person) => person.id === id);
  const mvp = mayhem?.mvp ? (mayhem.mvp === me ? 'You are' : `${faceOf(mayhem.mvp)?.name} is`) : null;
  const share: ResultShare | null = mine
    ? {
        gameId: chitGameId(mode),
        gameName: title,
        emoji,
        score: mine.score,
        rank: place,
        players: players.length,
        podium: players.slice(0, 3).map(({ id, name, score }) => ({ name, score, me: id === me, avatar: faceOf(id)?.photo, mascot: faceOf(id)?.mascot })),
        code,
        accent: ACCENT,
      }
    : null;
  return (
    <View style={styles.screen}>
      <RecordMatch game="chits" code={code} games={room.games} />
      <RoomBackdrop lamp="#7A3A1E" />
      <ScrollView contentContainerStyle={styles.page}>
        <ResultHero
          share={share}
          accent={ACCENT}
          kicker={`${title.toUpperCase()} · FINAL`}
          big={place === 1 ? 'YOU WIN' : mine ? `#${place} of ${players.length}` : 'FINAL'}
          headline={mvp ? `${mvp} the MVP 🔥` : place === 1 ? 'Every chit was on your side' : 'Blame the folding, not the chits'}
          outcome={place === 1 ? 'win' : mine ? 'lose' : undefined}
          emoji={emoji}
          ranks={players.map(({ id, name, score, bot }) => ({
            id,
            rank: placeOf(score),
            name: id === me ? 'You' : name,
            score: fmtScore(score),
            me: id === me,
            tag: bot ? 'BOT' : undefined,
            avatar: faceOf(id)?.photo,
            mascot: faceOf(id)?.mascot,
          }))}
        />
        {mayhem && (
          <View style={styles.keep}>
            <SaveDeckButton kind="chits" gameType="prompt_vote" title={`Our ${title}`} cards={mayhem.played} players={players.length} emoji={emoji} />
          </View>
        )}
      </ScrollView>
      <RematchDock players={people} rematch={room.rematch} me={me} onRematch={onRematch} onLeave={onLeave} onSettings={onSettings} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: G.bgBottom },
  page: { flexGrow: 1 },
  keep: { paddingHorizontal: 16, paddingBottom: 8 },
});
