/*
 * Draws one game as two separate press areas side by side: the wide one starts it through
 * `onStart`, the small one votes through `voteNext`. While any start is under way the wide area is
 * disabled on each tile, but voting stays open. Whether a start succeeded is the lobby's concern;
 * this tile just reflects `starting` and the row's numbers.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { fitLines, fitWords } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { guardDoubleTap } from '@/ui/touch/DoubleTapGuard';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { alpha, G, GR } from '../../rooms/lobby/gameLook';
import { GameBadge } from '../GameBadge';
import { sayReconnecting } from '../sayReconnecting';
import { voteNext } from '../squadActions';
import type { PickRow, SquadPick } from '../squadPicks';

/**
 * `voted` and `starting` come from above, so the tile holds no state of its own and follows what
 * the lobby passes down.
 */
interface PickTileProps {
  row: PickRow;
  me: string;
  voted: boolean;
  /**
   * Id of the pick being started, or null. It must be null when idle, since the start area is
   * disabled by a test against null, and an empty string would lock it.
   */
  starting: string | null;
  onStart: (pick: SquadPick) => void;
}

/** Starts a game for the squad, or votes for it. */
export function PickTile({ row, me, voted, starting, onStart }: PickTileProps) {
  // A pick that does not fit is dimmed and its chip turns to the warning colour, yet it can still
  // be pressed.
  const { id, name, blurb, min, fits, chip, votes, top, lobby } = row;
  // True on the one tile that was tapped, which swaps its blurb for the opening text. The other
  // tiles are disabled too but keep their blurb.
  const busy = starting === id;
  // Carries its own leading space, so both spoken labels can append it directly. One vote gives "
  // 1 vote", three give " 3 votes", and none gives an empty string that drops the phrase.
  const count = votes ? ` ${votes} ${votes === 1 ? 'vote' : 'votes'}` : '';
  const how = lobby ? `You ${lobby.note} first.` : 'Starts in one tap.';
  // The tick and the double-tap guard come before the vote, so they happen whether or not it goes
  // out.
  const vote = () => {
    haptic.tick();
    guardDoubleTap();
    // A falsy result means the vote was not taken on, and the member is told to try again. The
    // tile does not mark itself as voted; that waits for new props.
    if (!voteNext(id, me)) sayReconnecting();
  };
  // Later styles win in the array: a squad pick that is being started shows the accent border
  // instead of the gold one.
  return (
    <View style={[styles.tile, top && styles.top, busy && styles.busy, !fits && styles.dim]}>
      <PressScale
        aria-label={`Start ${name} for the squad. ${blurb} ${fits ? chip : `Needs ${min} or more players`}. ${how}${count && `${count}.`}`}
        aria-busy={busy}
        disabled={starting !== null}
        feedback="none"
        onPress={() => onStart(row)}
        style={styles.about}
      >
        <GameBadge pick={row} size={46} />
        <View style={styles.words}>
          <Text {...fitWords(name, 0.8)} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={2} style={styles.blurb}>
            {busy ? 'Opening the room…' : blurb}
          </Text>
          <Text {...fitLines(2)} style={[styles.chip, !fits && styles.warn]}>
            {top ? 'SQUAD PICK · ' : ''}
            {chip}
            {` · ${lobby ? lobby.note : 'one tap'}`}
          </Text>
        </View>
      </PressScale>
      <PressScale
        aria-label={`${voted ? `Remove your vote for ${name}` : `Vote ${name} up next`}${count && `.${count} so far`}`}
        aria-pressed={voted}
        feedback="none"
        onPress={vote}
        style={[styles.vote, voted && styles.voted]}
      >
        <Icon name="not-interested" size={22} color={voted ? '#8BE04A' : G.text} weight={voted ? 'fill' : 'bold'} style={styles.thumbUp} />
        {votes > 0 && (
          <Text allowFontScaling={false} style={styles.votes}>
            {votes}
          </Text>
        )}
      </PressScale>
    </View>
  );
}

/**
 * The transparent 2-point border on `tile` keeps the size unchanged when `top` or `busy` colours
 * it.
 */
const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'center', padding: 10, borderRadius: GR.card, borderWidth: 2, borderColor: 'transparent', backgroundColor: G.surface },
  top: { borderColor: G.gold },
  busy: { borderColor: G.accent },
  dim: { opacity: 0.6 },
  about: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.heavy, fontSize: 16, lineHeight: 20, color: G.text },
  blurb: { fontFamily: F.semi, fontSize: 13, lineHeight: 17, color: G.muted },
  chip: { marginTop: 2, fontFamily: F.heavy, fontSize: 11.5, lineHeight: 15, color: G.muted },
  warn: { color: G.warning },
  vote: { flexDirection: 'row', gap: 5, minWidth: 48, height: 48, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center', marginLeft: 8, borderRadius: GR.button, backgroundColor: G.raised },
  voted: { backgroundColor: alpha(G.accent, 0.4) },
  thumbUp: { transform: [{ rotate: '180deg' }] },
  votes: { fontFamily: F.black, fontSize: 15, color: G.text },
});
