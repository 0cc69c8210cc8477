import { StyleSheet, Text, View } from 'react-native';
import { GameAvatar } from '@/games/rooms/lobby/GameAvatar';
import { G } from '@/games/rooms/lobby/gameLook';
import type { TabletopPlayer } from '@/games/rooms/tabletopView';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { photoOf } from '../../tabletop/photoOf';
import type { Mood } from '../../tabletop/useTableMoments';
import type { DrawView } from '../drawView';

interface ScoreChipsProps {
  players: readonly TabletopPlayer[];
  match: DrawView;
  nameOf: (id: string) => string;
  seatColor: (id: string) => string;
  moods: Readonly<Record<string, Mood>>;
}

/** Who plays, who draws, who has it. */
export function ScoreChips({ players, match: { drawerId, guessed, score }, nameOf, seatColor, moods }: ScoreChipsProps) {
  return (
    <View style={styles.row}>
      {players.map((player) => {
        const { id, mascot, online, bot } = player;
        const draws = id === drawerId;
        const points = score[id] ?? 0;
        return (
          <View
            key={id}
            accessible
            aria-label={`${nameOf(id)}, ${points} points${draws ? ', draws' : guessed.includes(id) ? ', has guessed it' : ''}`}
            style={[styles.chip, draws && styles.draws]}
          >
            <GameAvatar
              id={id}
              mascot={mascot}
              photo={photoOf(player)}
              size={28}
              color={seatColor(id)}
              active={draws}
              bot={bot}
              offline={!online}
              mood={moods[id]?.m}
              moodKey={moods[id]?.k}
            />
            <View style={styles.words}>
              <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
                {nameOf(id)}
              </Text>
              <Text {...fitOne(0.7)} style={styles.points}>
                {draws ? '✏️ ' : guessed.includes(id) ? '✅ ' : ''}
                {points}
              </Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 3, paddingHorizontal: 3 },
  chip: {
    flex: 1,
    maxWidth: 130,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingVertical: 3,
    paddingLeft: 2,
    paddingRight: 3,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  draws: { borderColor: G.gold },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.bold, fontSize: 12, lineHeight: 15, color: G.text },
  points: { fontFamily: F.black, fontSize: 12.5, lineHeight: 15, fontVariant: ['tabular-nums'], color: G.gold },
});
