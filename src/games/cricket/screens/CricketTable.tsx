/*
 * Shows the ball in play and takes the taps of both players and umpire. What it displays comes
 * from the room in live; the only state kept here is the measured width of the button grid. The
 * same eight buttons send a call for a player and the actual outcome for the umpire, which is why
 * their disabled state and multiplier depend on the role. Disabling only guides the hand, since
 * the room's handlers check the phase again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ReactionTray } from '@/games/rooms/chat/ReactionTray';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { Avatar } from '@/ui/Avatar';
import { Button3D } from '@/ui/Button3D';
import { dense, fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { fmtScore, type Outcome, OUTCOME_LABEL, OUTCOMES } from '../cricketView';
import { CricketGround } from './CricketGround';
import { LockCountdown } from './LockCountdown';
import { INK_ON, OUTCOME_COLOUR } from './outcomeColour';
import { OutcomeButton } from './OutcomeButton';
import type { CricketLive } from './useCricketRoom';

/**
 * Used for both the button width and the grid's style; the two must agree or four buttons no
 * longer fit a row.
 */
const GAP = 8;
/**
 * Texts for the small round balls; outcomes not listed here show their own id, such as '4'.
 */
const SHORT: Partial<Record<Outcome, string>> = { dot: '•', wicket: 'W', extra: 'Ex' };

export function CricketTable({ live }: { live: CricketLive }) {
  const { bottom } = useSafeAreaInsets();
  // The buttons wait until this is above 0, because their size is calculated from it.
  const [width, setWidth] = useState(0);
  const { room, myId, path, send, play, offset } = live;
  // Where the calls were locked, the ball can be voided.
  const pointerEvents = useArrivalTouch(`${room?.status}`);
  // Has to come after the hooks above, as React needs the same hooks in the same order on every
  // render.
  if (!room) return null;
  const { seats, mode, status, lockAt, opensAt, history, score, leaderboard, myPick, myMult, power, pickCount, umpire, spectating, round, legalBalls, overs, endReason } = room;
  // The role decides what a tap means. An umpire's buttons work while a ball is awaited and show a
  // plain multiplier of 1; a player's work while calls are open and show what a right call is
  // worth to them.
  const isUmpire = mode === 'umpire' && umpire?.id === myId;
  // True while the outcome is awaited. The status alone isn't enough: a result on show is 'locked'
  // too, but has an opensAt.
  const bowled = status === 'locked' && opensAt === 0;
  // Three gaps lie between four buttons. A width of 366 gives (366 − 24) / 4 = 85.5, so 85;
  // rounding up would push the fourth button onto the next line.
  const button = Math.floor((width - 3 * GAP) / 4);
  // Only a seat that is known to be offline counts as lost; if the seat isn't found, the text
  // stays 'decides…'.
  const decides = seats.find(({ id }) => id === umpire?.id)?.online === false ? 'has lost the line…' : 'decides…';
  // Null stands for the countdown. The order matters: a result on show has to be recognised before
  // the role is looked at, or the umpire would be asked again about a ball already settled.
  const note = status === 'open' ? null : opensAt ? (endReason ?? 'Next ball in a moment…') : isUmpire ? 'What happened?' : mode === 'umpire' ? `${umpire?.name} ${decides}` : 'The bowler runs in…';
  // The strip shows the last six balls, voided ones included, which needn't be those of the
  // current over. The power button follows the room's own conditions: between overs, no ball
  // awaited, one left and the match not over. Equal points share a place, because the first player
  // with those points sets it: 12, 9, 9 and 4 give the places 1, 2, 2 and 4.
  return (
    <View style={styles.fill}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.strip}>
          <Text {...fitOne()} style={ks.kicker}>
            BALL {round} · {Math.floor(legalBalls / 6)}.{legalBalls % 6} OF {overs} OV
            {power ? ' · ⚡ POWER' : ''}
          </Text>
          <View style={styles.line}>
            <Text {...fitOne(0.6)} style={styles.score}>
              {fmtScore(score)}
            </Text>
            <View style={styles.balls}>
              {history.slice(-6).map(({ n, outcome }) => (
                <View key={n} style={[styles.ball, { backgroundColor: outcome ? OUTCOME_COLOUR[outcome] : '#333333' }]}>
                  <Text aria-label={outcome ? OUTCOME_LABEL[outcome] : 'Voided'} allowFontScaling={false} style={[styles.ballText, outcome && INK_ON.includes(outcome) && styles.ink]}>
                    {outcome ? (SHORT[outcome] ?? outcome) : '–'}
                  </Text>
                </View>
              ))}
            </View>
          </View>
        </View>
        {room.liveStatus !== '' && (
          <Text maxFontSizeMultiplier={1.3} style={styles.small}>
            {room.liveStatus}
          </Text>
        )}
        <CricketGround />
        <View style={styles.state}>
          {note === null ? <LockCountdown lockAt={lockAt} offset={offset} /> : <Text {...dense} style={styles.note}>{note}</Text>}
          <Text {...dense} numberOfLines={1} style={[styles.small, styles.whole]}>
            {status === 'open' && !myPick && !isUmpire && !spectating ? 'Call the next ball' : `${pickCount} called`}
          </Text>
        </View>
        <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.grid}>
          {width > 0 &&
            OUTCOMES.map((id) => (
              <OutcomeButton
                key={id}
                id={id}
                picked={!isUmpire && myPick === id}
                disabled={isUmpire ? !bowled : status !== 'open' || spectating}
                width={button}
                mult={isUmpire ? 1 : myMult}
                onPress={(outcome) => play({ type: isUmpire ? 'ball' : 'call', outcome })}
              />
            ))}
        </View>
        {isUmpire ? (
          <View style={[ks.card, styles.panel]}>
            <Text style={ks.h2}>You are the umpire</Text>
            <Text style={ks.body}>Lock the calls before the run-up. Then tap what happened. You make no calls yourself.</Text>
            <View style={styles.row}>
              {status === 'open' ? (
                <Button3D label="LOCK CALLS" tone="yellow" size="sm" onPress={() => play({ type: 'lock' })} style={styles.fill} />
              ) : (
                <Button3D label="VOID BALL" tone="dark" size="sm" disabled={!bowled} onPress={() => play({ type: 'ball', outcome: null })} style={[styles.fill, { pointerEvents }]} />
              )}
              <Button3D
                label={power ? 'POWER IS ON' : `⚡ POWER · ${room.powerLeft}`}
                accessibilityLabel={`Power over, ${room.powerLeft} left`}
                tone="purple"
                size="sm"
                disabled={power || room.powerLeft < 1 || legalBalls % 6 !== 0 || bowled || endReason !== null}
                onPress={() => play({ type: 'power' })}
                style={styles.fill}
              />
            </View>
          </View>
        ) : (
          spectating && <Text style={styles.small}>You’re watching. You play from the next match on.</Text>
        )}
        {leaderboard.map(({ id, name, points, streak }) => (
          <View key={id} style={[styles.player, id === myId && styles.me]}>
            <Text maxFontSizeMultiplier={1.3} style={[styles.place, id === myId && styles.ink]}>
              {1 + leaderboard.findIndex((other) => other.points === points)}
            </Text>
            <Avatar seed={id} url={seats.find((seat) => seat.id === id)?.photo} size={30} />
            <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={[styles.name, id === myId && styles.ink]}>
              {id === myId ? 'You' : name}
              {streak >= 2 ? ` 🔥${streak}` : ''}
            </Text>
            <Text maxFontSizeMultiplier={1.3} style={[styles.points, id === myId && styles.ink]}>
              {points}
            </Text>
          </View>
        ))}
        <Text style={styles.foot}>🛡️ For fun only. No money, no bets.</Text>
      </ScrollView>
      <ReactionTray path={path} send={send} size={28} style={{ flexGrow: 0, marginBottom: Math.max(bottom, 6) }} />
    </View>
  );
}

/**
 * The page has to grow to the height of the scroll view, since the ground starts from a basis of 0
 * and lives on spare height alone. The minimum heights of the grid and the state row hold their
 * space while the buttons are unmeasured and when the countdown gives way to a note.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, gap: 8, paddingHorizontal: 12, paddingTop: 6, paddingBottom: 10 },
  strip: { gap: 2, padding: 12, borderRadius: radius.lg, backgroundColor: 'rgba(10,20,16,0.72)' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  score: { flex: 1, minWidth: 0, fontFamily: F.display, fontSize: 23, lineHeight: 29, color: '#FFFFFF' },
  balls: { flexDirection: 'row', gap: 4 },
  ball: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  ballText: { fontFamily: F.black, fontSize: 12, color: '#FFFFFF' },
  ink: { color: '#081216' },
  state: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, minHeight: 30 },
  note: { flexShrink: 1, fontFamily: F.display, fontSize: 20, lineHeight: 25, color: '#FFFFFF' },
  small: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, color: P.dim },
  whole: { flexShrink: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, minHeight: 160 },
  panel: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  player: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40, paddingHorizontal: 12, borderRadius: radius.sm, backgroundColor: P.card },
  me: { backgroundColor: P.warn },
  place: { width: 20, fontFamily: F.black, fontSize: 15, color: P.dim },
  name: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: '#FFFFFF' },
  points: { fontFamily: F.black, fontSize: 15, color: '#FFC93C' },
  foot: { marginTop: 4, fontFamily: F.semi, fontSize: 12, lineHeight: 16, textAlign: 'center', color: P.dim },
});
