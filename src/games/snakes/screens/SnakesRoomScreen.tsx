/*
 * Fits the game into the shared board room: it supplies the texts, the reader of the match, the
 * lobby's preview and options, and the table. The replay is made here, above the table, because
 * the room feeds it events and the table shows what comes of them. Settings are read afresh from
 * the raw room each time, so the lobby follows whatever the room holds.
 */
import { StyleSheet, View } from 'react-native';
import { objectOf, type Raw } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { SNAKES_SEAT } from '@/games/rooms/lobby/gameLook';
import { Image } from '@/platform/image';
import { useCalm } from '@/ui/calm';
import { BoardRoom } from '../../tabletop/BoardRoom';
import { useGamePrefs } from '../../tabletop/useGamePrefs';
import { BOARD_ART } from '../board/boardArt';
import type { SnakesSettings } from '../snakesRoom';
import { SNAKES_BOARDS, SNAKES_RULES, type SnakesBoardId } from '../snakesRules';
import { toSnakesView } from '../snakesView';
import { SNAKES_HOW } from './snakesHow';
import { SnakesOptions } from './SnakesOptions';
import { SnakesTable } from './SnakesTable';
import { useSnakesReplay } from './useSnakesReplay';

/**
 * Room can be named before its declaration because function declarations are hoisted.
 */
export const SnakesRoomScreen = withRoomGate('snakes', Room);

/**
 * The cast checks nothing at run time. `board` and `rules` must be ids from their tables, since
 * the subtitle and the tagline read a field straight off the entry.
 */
const settingsOf = (raw: Raw) => objectOf(raw.settings) as unknown as SnakesSettings;
/**
 * Read with the same seat % 4 as the colours, so the two lists must keep the same order.
 */
const SEAT_NAMES = ['Blue', 'Green', 'Red', 'Yellow'] as const;

function Room() {
  const me = useSession().me?.id ?? '';
  const replay = useSnakesReplay(me, useCalm());
  return (
    <BoardRoom
      game="snakes"
      title="Snakes & Ladders"
      emoji="🐍"
      rules={SNAKES_HOW}
      toMatch={toSnakesView}
      onEvents={replay.replaySnakesEvents}
      sub={(raw) => SNAKES_BOARDS[settingsOf(raw).board].name}
      tagline={(raw) => SNAKES_RULES[settingsOf(raw).rules].blurb}
      shareText="Snakes and ladders at my table. Mind the one at 98."
      lobby={({ view, isHost, send }) => ({
        preview: <Preview board={settingsOf(view.raw).board} />,
        settings: <SnakesOptions {...settingsOf(view.raw)} disabled={!isHost} onChange={(change) => send({ type: 'settings', ...change })} />,
        seatOf(id) {
          // In the lobby a seat is the place in the list of players: the third, at index 2, gets
          // the third colour and "Red". An id that is not among the players has no seat and gets
          // null.
          const seat = view.players.findIndex((player) => player.id === id);
          return seat < 0 ? null : { color: SNAKES_SEAT[seat % 4]!, label: SEAT_NAMES[seat % 4]! };
        },
      })}
      table={(props) => <SnakesTable {...props} replay={replay} />}
      scoreLabel={(_, __, score) => `Square ${score}`}
      winHeadline="Top of the ladder 👑"
    />
  );
}

/** The chosen board, before anybody stands on it. */
function Preview({ board }: { board: SnakesBoardId }) {
  const theme = useGamePrefs((prefs) => prefs.theme);
  // `accessible` makes the view one element for a screen reader, which then says the board's name.
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={`The board: ${SNAKES_BOARDS[board].name}`} style={styles.preview}>
      <Image source={BOARD_ART[board][theme]} contentFit="contain" cachePolicy="memory" transition={0} style={styles.board} />
    </View>
  );
}

const styles = StyleSheet.create({ preview: { alignItems: 'center' }, board: { width: 180, height: 180 } });
