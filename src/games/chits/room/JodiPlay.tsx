/*
 * Plays the pair-finding game: one player draws a name from each bowl, and after a miss the others
 * may get a chance to name the right partner. All game state comes from room.jodi, and taps only
 * send a draw or steal frame. A key made of turn and phase ties the local parts together: it marks
 * when sounds and bursts are due, which banner is new and whether a steal was already picked. The
 * panel's lower half is chosen from the phase, the drawer and the steal.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { isSeated } from '@/games/rooms/exit/isSeated';
import { BoardPage } from '@/games/rooms/stage/BoardPage';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { TimerBar } from '@/games/rooms/stage/TimerBar';
import { ComboBanner } from '@/motion/ComboBanner';
import { juice } from '@/motion/juice';
import { ParticleBurst, type ParticleBurstHandle } from '@/motion/particles/ParticleBurst';
import { PopIn } from '@/motion/PopIn';
import { useTrigger } from '@/motion/useTrigger';
import { useNavFocused } from '@/ui/activity';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useKeyedState } from '@/ui/useKeyedState';
import type { JodiDraw, JodiState } from '../chitState';
import type { PanelProps } from './useChitRoom';
import { Watching } from './Watching';

/** Names of more letters are written smaller. */
const LONG = 10;

/**
 * The order of the tests matters. A match comes first, then a finished steal, then a window still
 * open, and only what is left counts as a plain miss. The partner is named in that last case
 * alone, so it isn't given away while others may still steal. A match worth 100 reads "Jodi!
 * +100", one worth 250 adds the streak bonus.
 */
function verdictOf(last: JodiDraw, steal: JodiState['steal'], nameOf: PanelProps['nameOf']): string {
  if (last.match) return `Jodi! +${last.points}${last.points > 100 ? ' · streak bonus 🔥' : ''}`;
  if (last.stealBy) return `${nameOf(last.stealBy, true)} stole it: ${last.left} + ${last.partner} 🏃 +${last.points}`;
  if (steal) return 'Not a jodi 💀 Steal window open!';
  return last.partner ? `Missed. ${last.left}'s jodi is ${last.partner}.` : 'Not a jodi 💀';
}

/** Two bowls, one name from each. */
export function JodiPlay({ room, me, offset, nameOf, play }: PanelProps) {
  // Only rendered for a room in jodi mode, where this part of the state is filled.
  const jodi = room.jodi!;
  const { drawer, last, steal, turns } = jodi;
  // The phase belongs in the key: turn 4 passes from "4/draw" to "4/steal" without the count
  // changing, and the buzz for a miss hangs on that step.
  const turn = `${turns}/${room.phase}`;
  // Remembers a steal that went out before the room lists this player in steal.tried, so the
  // options give way to "Locked in" at once. It is set only when play reports success; otherwise
  // the options stay for another try. Being keyed by turn, it doesn't lock the next steal.
  const [pick, setPick] = useKeyedState<string | null>(turn, null);
  const burst = useRef<ParticleBurstHandle>(null);
  // Carries the turn it was made in, and the banner is triggered by that rather than by the
  // current turn. Turns without a shout, such as a miss, leave it alone, so old text isn't shown
  // again.
  const [shout, setShout] = useState({ text: '', sub: '', turn });
  const shown = useNavFocused();
  // Sound, touch and burst go with the change of turn or phase, not with each new copy of the
  // room, which would repeat them.
  useTrigger(turn, () => {
    // While another screen is in front the effects are skipped, and nothing keeps them for later.
    if (!shown) return;
    // Asked first, because an open steal window means the last draw missed.
    if (room.phase === 'steal') {
      haptic.warn();
      sfx.play('buzz');
    } else if (last?.match) {
      // Every third match in a row counts: a streak of 3 or 6 gets the bonus sound and the STREAK
      // banner, 4 only "JODI!". The test for more than 0 is needed because 0 % 3 is 0 as well.
      const bonus = last.streak > 0 && last.streak % 3 === 0;
      haptic.success();
      sfx.play(bonus ? 'streak' : 'correct');
      burst.current?.burst({ kind: 'emoji', emojis: ['💞', '✨', '💖'], count: 12, power: 0.9, y: 260 });
      setShout({ text: bonus ? `STREAK x${last.streak} 🔥` : 'JODI! 💞', sub: `+${last.points}`, turn });
    } else if (last?.stealBy) {
      juice.coin();
      setShout({ text: 'CHORI! 🏃', sub: `+${last.points}`, turn });
    }
  });
  const mine = drawer === me;
  // A player without an entry has no streak yet, and the footer then explains the bonus instead of
  // showing a number.
  const streak = jodi.streaks[me] ?? 0;
  const draw = () => {
    juice.deal();
    play({ type: 'draw' });
  };
  // Only the drawer gets the button, and only in the draw phase; for everyone else the dock is
  // false and renders nothing.
  const dock = room.phase === 'draw' && mine && <Button3D label="DRAW FROM BOTH BOWLS" size="lg" onPress={draw} />;
  return (
    <BoardPage
      head={<TimerBar endsAt={room.endsAt} totalMs={room.endsAt - room.phaseAt} offset={offset} />}
      dock={dock}
      effects={
        <>
          <ParticleBurst ref={burst} />
          <ComboBanner trigger={shout.turn} text={shout.text} sub={shout.sub} />
        </>
      }
    >
      <View style={styles.bowls}>
        <Bowl count={jodi.leftCount} label="LEFT BOWL" />
        <View style={styles.middle}>
          <Text style={styles.found}>
            {jodi.matched}/{jodi.total}
          </Text>
          <Text maxFontSizeMultiplier={1} style={styles.small}>
            JODIS FOUND
          </Text>
        </View>
        <Bowl count={jodi.rightCount} label="RIGHT BOWL" />
      </View>
      {last && (
        <View style={styles.last}>
          <Text style={ks.body}>{nameOf(last.by, true)} drew</Text>
          <View style={styles.pair}>
            <NameChit name={last.left} color="#FFC800" />
            {last.match ? <Text style={styles.sign}>💞</Text> : <Icon name="close" size={26} color={P.bad} weight="bold" />}
            <NameChit name={last.right} color="#FF6FB5" />
          </View>
          <Text aria-live="polite" style={styles.verdict}>
            {verdictOf(last, steal, nameOf)}
          </Text>
        </View>
      )}
      {room.phase === 'draw' && !mine && <Text style={styles.wait}>{nameOf(drawer, true)} is drawing…</Text>}
      {steal &&
        (steal.drawer === me ? (
          <Text style={styles.wait}>Others are trying to steal…</Text>
        ) : !isSeated(me, room.seats) ? (
          <Watching room={room} me={me} />
        ) : steal.tried.includes(me) || pick ? (
          <Text style={styles.wait}>Locked in. Fingers crossed 🤞</Text>
        ) : (
          <>
            <Text style={styles.wait}>Steal! Who is {steal.left}&apos;s jodi?</Text>
            <View style={styles.options}>
              {steal.options.map((name) => (
                <PressScale
                  key={name}
                  aria-label={`Steal with ${name}`}
                  feedback="tap"
                  onPress={() => play({ type: 'steal', name }) && setPick(name)}
                  style={styles.option}
                >
                  <Text {...fitOne(0.7)} style={styles.optionText}>
                    {name}
                  </Text>
                </PressScale>
              ))}
            </View>
          </>
        ))}
      <Text style={styles.streak}>{streak > 0 ? `Your streak: ${streak} 🔥 (every 3rd match +150)` : 'Match 3 in a row for a +150 streak bonus'}</Text>
    </BoardPage>
  );
}

/**
 * The count is how many names are left in this bowl, as the room reports it.
 */
const Bowl = ({ count, label }: { count: number; label: string }) => (
  <View style={styles.bowl}>
    <Text style={styles.pot}>🥣</Text>
    <Text style={styles.count}>{count}</Text>
    <Text {...fitOne(0.8, 1)} style={styles.small}>
      {label}
    </Text>
  </View>
);

/**
 * The name is also the replay key, so a different name pops in anew while other updates leave the
 * chit still. A name of 11 letters starts at size 16 instead of 20, and fitOne may shrink it
 * further.
 */
const NameChit = ({ name, color }: { name: string; color: string }) => (
  <PopIn replayKey={name} style={styles.chitPlace}>
    <View style={[styles.chit, { borderColor: color }]}>
      <Text {...fitOne(0.5)} style={[styles.name, name.length > LONG && styles.long]}>
        {name}
      </Text>
    </View>
  </PopIn>
);

const styles = StyleSheet.create({
  bowls: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bowl: { flex: 1, alignItems: 'center', padding: 8, borderRadius: radius.md, backgroundColor: 'rgba(14,20,28,0.72)' },
  pot: { fontSize: 32 },
  count: { fontFamily: F.display, fontSize: 22, color: '#FFFFFF' },
  small: { fontFamily: F.black, fontSize: 11, letterSpacing: 0.4, color: P.dim },
  middle: { alignItems: 'center' },
  found: { fontFamily: F.display, fontSize: 28, color: P.warn },
  last: { alignItems: 'center', gap: 6 },
  pair: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 8 },
  sign: { fontSize: 22 },
  chitPlace: { flex: 1 },
  chit: { height: 58, justifyContent: 'center', paddingHorizontal: 8, borderRadius: 14, borderWidth: 3, backgroundColor: '#FFF6E3' },
  name: { fontFamily: F.display, fontSize: 20, textAlign: 'center', color: '#0E1A1F' },
  long: { fontSize: 16 },
  verdict: { fontFamily: F.black, fontSize: 15, textAlign: 'center', color: '#FFFFFF' },
  wait: { fontFamily: F.heavy, fontSize: 15, textAlign: 'center', color: P.warn },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  option: { width: '48%', minHeight: 48, justifyContent: 'center', paddingHorizontal: 8, borderRadius: 14, backgroundColor: '#5A2440' },
  optionText: { fontFamily: F.heavy, fontSize: 16, textAlign: 'center', color: '#FFFFFF' },
  streak: { fontFamily: F.semi, fontSize: 13, textAlign: 'center', color: P.dim },
});
