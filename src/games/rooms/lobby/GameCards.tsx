import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { GamePicture } from '../invites/GamePicture';
import { P } from '../stage/stageLook';

interface GameCardsProps<Id extends string> {
  /** Whose rooms play them. */
  game: string;
  games: readonly { id: Id; emoji: string; title: string; line: string }[];
  value: Id;
  onChange: (id: Id) => void;
}

/** One of several games that a room can play. */
export const GameCards = <Id extends string>({ game, games, value, onChange }: GameCardsProps<Id>) => (
  <View role="radiogroup" aria-label="Pick a game" style={styles.list}>
    {games.map(({ id, emoji, title, line }) => {
      const on = id === value;
      return (
        <PressScale
          key={id}
          role="radio"
          aria-label={`${title}. ${line}`}
          aria-checked={on}
          feedback="tick"
          sound="tap"
          onPress={() => onChange(id)}
          style={[styles.card, on && styles.on]}
        >
          <View aria-hidden>
            <GamePicture game={game} mode={id} emoji={emoji} size={56} />
          </View>
          <View style={styles.words}>
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.line}>{line}</Text>
          </View>
          <View style={[styles.mark, on && styles.marked]}>{on && <Icon name="check" size={14} color="#081216" weight="bold" />}</View>
        </PressScale>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 8, marginTop: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingLeft: 10,
    paddingRight: 14,
    paddingVertical: 8,
    borderRadius: radius.md,
    borderWidth: 2,
    borderColor: P.line,
    backgroundColor: P.card,
  },
  on: { borderColor: P.accent, backgroundColor: '#1B3218' },
  words: { flex: 1, minWidth: 0, gap: 1 },
  title: { fontFamily: F.black, fontSize: 15.5, color: '#FFFFFF' },
  line: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: P.dim },
  mark: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12, borderWidth: 2, borderColor: 'rgba(255,255,255,0.35)' },
  marked: { borderColor: P.accent, backgroundColor: P.accent },
});
