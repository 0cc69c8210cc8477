import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { G } from '@/games/rooms/lobby/gameLook';
import type { TabletopPlayer } from '@/games/rooms/tabletopView';
import { useTurnCall } from '@/games/rooms/useTurnCall';
import { watchingLine } from '@/games/rooms/watchingLine';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import type { BoardTableProps } from './BoardRoom';
import { photoOf } from './photoOf';
import { TurnTray, type TurnTrayProps } from './TurnTray';
import { winWords } from './winWords';

interface BoardTrayProps extends Pick<TurnTrayProps, 'choosing' | 'moving' | 'color'> {
  table: BoardTableProps<{ quit: readonly string[]; deadline: number | null; timeUpAt?: number | null }>;
  /** The last move of the match has been seen. */
  over: boolean;
  /** Nothing moves, and somebody is to play. */
  idle: boolean;
  myTurn: boolean;
  /** I have no seat at this board. */
  watching: boolean;
  /** Whoever is on turn. */
  current: TabletopPlayer | undefined;
  /** What this game says of the turn. */
  words: { beat: string | null; status: string };
  dice: ReactNode;
}

/** Under the board: the turn with its dice, or why I have nothing to roll. */
export function BoardTray({ table, over, idle, myTurn, watching, current, words, dice, ...turn }: BoardTrayProps) {
  const { view, match, me, connected, offset, path, send, waiting, leave } = table;
  const deserted = table.deserted && !over;
  const played = match.quit.includes(me);
  const mine = myTurn && !played && !over;
  useTurnCall(path, mine);
  const absent = idle && current && !current.bot ? (match.quit.includes(current.id) ? 'A BOT PLAYS' : current.online ? null : 'AWAY') : null;
  // Whoever leaves holds no place, though their token may come in first.
  const gone = over && !match.timeUpAt && current && !view.placed?.some(({ id }) => id === current.id);
  const said = over
    ? { beat: match.timeUpAt ? 'TIME’S UP' : 'GAME OVER', status: winWords(view, me), hint: gone ? `A bot finished for ${current.name}, who has left.` : '' }
    : deserted
      ? { beat: 'ONLY BOTS LEFT', status: 'Your friends have gone', hint: 'You are watching bots play.' }
      : {
          beat: absent ?? words.beat,
          status: played ? 'A bot plays for you' : waiting ? 'Here we go!' : words.status,
          hint: watching ? watchingLine(view) : '',
        };
  return (
    <TurnTray
      {...turn}
      {...said}
      connected={connected}
      mine={mine}
      endsAt={idle && !deserted && match.deadline !== null ? match.deadline - offset : undefined}
      current={current && !played && !over && !deserted ? { ...current, photo: photoOf(current) } : undefined}
      thinking={idle}
    >
      {deserted ? <TrayButton label="Leave" onPress={leave} /> : played ? <TrayButton label="I’m back" onPress={() => send({ type: 'sync' })} /> : dice}
    </TurnTray>
  );
}

/** Takes the place of the dice. */
const TrayButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressScale onPress={onPress} style={styles.button}>
    <Text maxFontSizeMultiplier={1.3} style={styles.label}>
      {label}
    </Text>
  </PressScale>
);

const styles = StyleSheet.create({
  button: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16, borderRadius: 14, backgroundColor: G.accent },
  label: { fontFamily: F.black, fontSize: 15, color: G.bgBottom },
});
