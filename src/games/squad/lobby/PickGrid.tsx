/*
 * Lists the startable games in groups, each row a `PickTile`. Squad size and votes go through
 * `pickRows`, whose rows are then counted for the intro text and split by group. Taps are not
 * handled here: the tiles get `onStart` and `starting` handed on from the lobby.
 */
import { useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isPlayable } from '@/games/catalogue/playable';
import { F } from '@/ui/tokens';
import { G, GT } from '../../rooms/lobby/gameLook';
import { pickRows, SQUAD_PICK_GROUPS, SQUAD_PICKS } from '../squadPicks';
import { myVote } from '../squadView';
import type { LobbyProps } from './lobbyProps';
import { PickTile } from './PickTile';

/** Everything that a squad can start. */
export function PickGrid({ view: { members, votes, activity }, me, starting, onStart }: LobbyProps) {
  const size = members.length;
  // A pick stays when any one of its id, its game or the joined form passes `isPlayable`; for game
  // "ludo" with mode "quick" the last is "ludo-quick". The rows are worked out anew when the size
  // or the votes object changes, not on each render.
  const rows = useMemo(() => pickRows(size, votes, SQUAD_PICKS.filter(({ id, game, mode }) => [id, game, `${game}-${mode}`].some(isPlayable))), [size, votes]);
  // A smaller game can be started as well, but not everybody plays.
  const fitting = rows.filter(({ fits, max }) => fits && size <= max).length;
  // One vote per member is assumed: the tile whose id equals this value is drawn as voted.
  const mine = myVote(votes, me);
  return (
    <View style={styles.all}>
      <View>
        <Text accessibilityRole="header" style={GT.title}>
          {activity && !activity.ended ? 'Switch the squad to…' : 'Pick a game'}
        </Text>
        <Text style={styles.sub}>
          Tap a game to start it. Everyone gets a Join button. Tap the thumb to vote for what’s next. {fitting} of {rows.length} fit your{' '}
          {size === 1 ? 'squad of 1' : `${size} players`}.
        </Text>
      </View>
      {SQUAD_PICK_GROUPS.map(({ id, title, sub }) => {
        // Keeps the order that `pickRows` gave. A group with no playable pick is left out together
        // with its heading.
        const own = rows.filter(({ group }) => group === id);
        return (
          own.length > 0 && (
            <View key={id} style={styles.group}>
              <View>
                <Text accessibilityRole="header" style={styles.title}>
                  {title}
                </Text>
                <Text style={styles.sub}>{sub}</Text>
              </View>
              {own.map((row) => (
                <PickTile key={row.id} row={row} me={me} voted={mine === row.id} starting={starting} onStart={onStart} />
              ))}
            </View>
          )
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { gap: 16 },
  group: { gap: 8 },
  title: { fontFamily: F.heavy, fontSize: 17, lineHeight: 22, color: G.text },
  sub: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: G.muted },
});
