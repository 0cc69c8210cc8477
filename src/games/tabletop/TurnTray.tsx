/*
 * Shows the state of the turn in one of two layouts: the other player's avatar, name and activity,
 * or a word, status and hint for oneself. The second layout also serves while disconnected and
 * when `current` is missing. When the turn becomes mine on a live connection, an effect lights the
 * tray, plays the cue and makes it pop once. `children` sit at the end of both layouts.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import type { MascotId } from '@/art/mascot/mascotIds';
import { GameAvatar } from '@/games/rooms/lobby/GameAvatar';
import { G } from '@/games/rooms/lobby/gameLook';
import { useLatest } from '@/motion/useLatest';
import { useNavFocused } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { fitLines, fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { ThinkingDots } from '@/ui/ThinkingDots';
import { feel } from './boardCues';
import { BOARD_FX } from './boardLook';
import { TurnClock } from './TurnClock';

export interface TurnPlayer {
  id: string;
  name: string;
  mascot: MascotId;
  photo: string | null;
  bot: boolean;
  online: boolean;
}

export interface TurnTrayProps {
  /** It is my turn. */
  mine: boolean;
  connected: boolean;
  /** I have rolled and must pick a token. */
  choosing: boolean;
  /** A token walks. */
  moving: boolean;
  /** A word in place of the usual one. */
  beat?: string | null;
  /**
   * Not shown while another player's layout is up, and replaced by a connecting text when offline.
   */
  status: string;
  /**
   * An empty string leaves the hint line out.
   */
  hint: string;
  /** Of whoever is on turn. */
  color: string;
  /** By the phone's clock. */
  endsAt?: number;
  /** Who is on turn. */
  current?: TurnPlayer;
  /**
   * Changes just the word beside another player's name; the dots there appear whenever no token
   * moves.
   */
  thinking: boolean;
  /** At its right end, such as the dice. */
  children?: ReactNode;
}

/**
 * The order is the priority. A lost connection hides everything else, and a walking token outranks
 * my turn: `mine` with `moving` gives IN MOTION. Null, when none applies, leaves out the pill.
 */
function wordOf({ connected, beat, moving, choosing, mine }: TurnTrayProps): string | null {
  if (!connected) return 'RECONNECTING';
  if (beat) return beat;
  if (moving) return 'IN MOTION';
  if (choosing) return 'PICK A TOKEN';
  return mine ? 'YOUR TURN' : null;
}

/** Whose turn it is, for how long, and what to do. */
export function TurnTray(props: TurnTrayProps) {
  const { mine, connected, moving, beat, status, hint, color, endsAt, current, thinking, children } = props;
  const calm = useCalm();
  // Read through `.current` in the effect, so that gaining focus in the middle of a turn doesn't
  // have to run the effect again.
  const shown = useLatest(useNavFocused());
  // Losing the connection puts the tray out even on my turn, and coming back counts as a fresh
  // start with its cue.
  const lit = mine && connected;
  // Whether the tray was lit when the effect last ran. It starts false, so mounting during my own
  // turn gives the cue too.
  const was = useRef(false);
  const glow = useSharedValue(0);
  const pop = useSharedValue(0);

  useEffect(() => {
    glow.set(withTiming(lit ? 1 : 0, { duration: 220 }));
    // The effect also runs again when `calm` changes; comparing with `was` keeps that from
    // repeating the cue in the same turn.
    if (lit && !was.current) {
      // On another screen the call back to the table is heard instead.
      if (shown.current) feel('yourTurn', true);
      // Waits until the glow's 220 ms are over, jumps to 1 and springs back to 0, so nothing has
      // to reset it. Calm mode skips this but keeps the glow.
      if (!calm) pop.set(withDelay(250, withSequence(withTiming(1, { duration: 140 }), withSpring(0, { damping: 9, stiffness: 180, mass: 1 }))));
    }
    // Must come after the comparison above, or the change from unlit to lit would never be seen.
    was.current = lit;
  }, [lit, calm, shown, glow, pop]);
  // `glow` holds for the whole turn while `pop` passes. With both at 1 the shadow reaches 0.15 +
  // 0.35 + 0.3 = 0.8 and the tray grows by 4 %.
  const lifting = useAnimatedStyle(() => ({
    shadowOpacity: 0.15 + 0.35 * glow.get() + 0.3 * pop.get(),
    transform: [{ translateY: -2 * glow.get() }, { scale: 1 + 0.04 * pop.get() }],
  }));

  const tone = !connected ? G.warning : mine ? G.accent : color;
  const word = wordOf(props);
  // Hidden while a token walks. The test is against undefined, so that an `endsAt` of 0 would
  // still count as a time.
  const clock = connected && endsAt !== undefined && !moving;
  // Used by the second layout alone; the other player's layout needs a connection and takes `hint`
  // directly.
  const below = connected ? hint : 'Your board will sync when you reconnect.';
  return (
    <Animated.View style={[styles.tray, lit && styles.lit, lifting]}>
      {connected && !mine && current ? (
        <>
          <GameAvatar id={current.id} mascot={current.mascot} photo={current.photo} size={40} color={color} active bot={current.bot} offline={!current.online} />
          <View style={styles.column}>
            <Text {...fitOne(0.7)} style={styles.name}>
              {current.name}’s turn
            </Text>
            <View style={styles.row}>
              <Text maxFontSizeMultiplier={1.2} style={styles.sub}>
                {beat ?? (moving ? 'MOVING' : thinking ? 'THINKING' : 'PLAYING')}
              </Text>
              {!moving && <ThinkingDots />}
              {clock && <TurnClock endsAt={endsAt} mine={false} color={G.muted} />}
            </View>
            {hint !== '' && <Hint text={hint} />}
          </View>
        </>
      ) : (
        <View style={styles.column}>
          <View style={styles.row}>
            {word && (
              <Text maxFontSizeMultiplier={1.2} style={[styles.pill, lit ? styles.pillLit : { color: tone }]}>
                {word}
              </Text>
            )}
            {clock && <TurnClock endsAt={endsAt} mine={mine} color={tone} />}
          </View>
          <Text {...fitLines(2, 0.8)} aria-live="polite" style={styles.status}>
            {connected ? status : 'Connecting to your room…'}
          </Text>
          {below !== '' && <Hint text={below} />}
        </View>
      )}
      {children}
    </Animated.View>
  );
}

const Hint = ({ text }: { text: string }) => (
  <Text {...fitLines(2)} style={styles.hint}>
    {text}
  </Text>
);

/**
 * `lit` overrides colours and nothing else, so the tray keeps its size when the turn changes
 * hands.
 */
const styles = StyleSheet.create({
  tray: {
    minHeight: 66,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 8,
    paddingLeft: 12,
    paddingRight: 10,
    paddingVertical: 4,
    borderRadius: 18,
    borderWidth: 2,
    borderBottomWidth: 5,
    borderColor: '#2A3D48',
    backgroundColor: G.surface,
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 0 },
    shadowRadius: 16,
  },
  lit: { borderColor: BOARD_FX.cardGlow, backgroundColor: BOARD_FX.card, shadowColor: BOARD_FX.cardGlow },
  column: { flex: 1, minWidth: 0, gap: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { fontFamily: F.display, fontSize: 18, lineHeight: 22, color: G.text },
  sub: { fontFamily: F.black, fontSize: 10.5, lineHeight: 14, letterSpacing: 1.2, color: 'rgba(255,255,255,0.8)' },
  pill: {
    overflow: 'hidden',
    paddingHorizontal: 9,
    borderRadius: 10,
    backgroundColor: 'rgba(255,255,255,0.1)',
    fontFamily: F.black,
    fontSize: 11,
    lineHeight: 19,
    letterSpacing: 1,
  },
  pillLit: { backgroundColor: BOARD_FX.go, color: BOARD_FX.goInk },
  status: { fontFamily: F.display, fontSize: 19, lineHeight: 23, letterSpacing: -0.3, color: G.text },
  hint: { fontFamily: F.semi, fontSize: 11.5, lineHeight: 15, color: G.muted },
});
