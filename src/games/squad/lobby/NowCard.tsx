/*
 * Draws the card for the squad's current or last game out of one `activity`. The flag `ended`
 * splits nearly everything: heading, line of text, avatars and buttons each have a running and a
 * finished form. A running game leads to `openSquadGame`, while a finished one can be started anew
 * through `onStart`, which the lobby shares with the grid and the vote card.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { fitLines } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { G, GR, GT } from '../../rooms/lobby/gameLook';
import { AvatarStack } from '../AvatarStack';
import { GameBadge } from '../GameBadge';
import { openSquadGame } from '../squadActions';
import { pickForActivity } from '../squadPicks';
import { barAction, lastGameLine, type SquadActivity, startedLine } from '../squadView';
import { useRoomOnScreen } from '../useRoomOnScreen';
import type { LobbyProps } from './lobbyProps';

/** What the squad plays, or played last. */
export function NowCard({ view, me, starting, onStart, activity }: LobbyProps & { activity: SquadActivity }) {
  // No room on screen becomes null, which `barAction` takes along with the squad and the member's
  // id.
  const room = useRoomOnScreen()?.code ?? null;
  const { game, mode, emoji, title, ended, playing, joined } = activity;
  // May come back empty. The badge then falls back to the activity's own game, mode and emoji on
  // purple, and a finished game gets no replay button.
  const pick = pickForActivity(game, mode);
  // While a game runs, an empty action shows the line that you are in it. The kind 'join' labels
  // the button Join; any other kind, or no action, labels it Continue.
  const action = barAction(view, me, room);
  const there = ended ? joined : playing;
  // With three ids in `playing` the running line ends in "3 playing"; with none it ends in
  // "waiting for players".
  const line = ended ? lastGameLine(activity) : `${startedLine(activity, me)} · ${playing.length ? `${playing.length} playing` : 'waiting for players'}`;
  // Stays null for picks with a `lobby`, as those ask for a step before the start and one tap
  // would not do. The hint below the button changes its wording with this value.
  const again = ended && pick && !pick.lobby ? pick : null;
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <GameBadge pick={pick ?? { game, mode, emoji, color: C.purple }} size={52} />
        <View style={styles.words}>
          <Text style={[GT.label, { color: ended ? G.gold : G.accent }]}>{ended ? 'LAST GAME · DONE' : 'NOW PLAYING'}</Text>
          <Text {...fitLines(2)} style={GT.title}>
            {title}
          </Text>
          <Text numberOfLines={2} style={styles.line}>
            {line}
          </Text>
        </View>
        <AvatarStack members={view.members.filter(({ id }) => there.includes(id))} size={28} max={3} ring={C.ink2} />
      </View>
      {again && (
        <Button3D label="Play again" tone="yellow" accessibilityLabel={`Play ${title} again with the squad`} disabled={starting !== null} onPress={() => onStart(again)} />
      )}
      {ended && <Text style={[styles.line, styles.hint]}>{again ? 'or pick the next game below' : 'Pick the next game below'}</Text>}
      {!ended && !action && <Text style={styles.here}>You’re in this game ✓</Text>}
      {!ended && <Button3D label={`${action?.kind === 'join' ? 'Join' : 'Continue'} ${title}`} size="lg" lines={2} onPress={openSquadGame} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 14, borderRadius: GR.card, backgroundColor: G.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  line: { fontFamily: F.semi, fontSize: 13, lineHeight: 17, color: G.muted },
  hint: { textAlign: 'center' },
  here: { fontFamily: F.heavy, fontSize: 14, textAlign: 'center', color: '#7BE32B' },
});
