/*
 * Plays the steaming: the player picks a flame, a needle sweeps over a gauge, and the button stops
 * it. The flame sets the sweep's speed and the look of the stove, and it stays in this component;
 * only the needle's position goes up through onStop. The parent answers with a value, and this
 * alone turns the stage from closed to open. Then the lid lifts, the verdict takes the place of
 * the flames, and the button leads on to the dig.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, {
  cancelAnimation, Easing, FadeIn, ReduceMotion, useAnimatedStyle, useSharedValue, withRepeat, withSequence, withTiming,
} from 'react-native-reanimated'; // prettier-ignore
import { Icon } from '@/art/Icon';
import { JuicyButton } from '@/motion/JuicyButton';
import { ScorePop } from '@/motion/ScorePop';
import { dense, fitLines } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { type BiryaniRound, dumVerdict, FLAME_DURATION, FLAMES, type Flame } from './biryani';
import { DumPot } from './DumPot';

const LABELS: Readonly<Record<Flame, string>> = { low: 'Low', medium: 'Medium', high: 'High' };

interface SteamStageProps {
  round: BiryaniRound;
  /**
   * Null means still closed. A score of 0 is a real result and opens the handi too, so this must
   * be tested against null and not for truth.
   */
  prizeName: string;
  /** Steam points, once the handi is open. */
  value: number | null;
  calm: boolean;
  paused: boolean;
  /** Where the needle stood, from 0 to 1. */
  onStop: (position: number) => void;
  onNext: () => void;
}

export function SteamStage({ round, prizeName, value, calm, paused, onStop, onNext }: SteamStageProps) {
  const [flame, setFlame] = useState<Flame>('medium');
  // Height of the pot's area and width of the gauge, both 0 until layout has measured them. The
  // pot is not drawn before that, and the needle stays at the left end.
  const [room, setRoom] = useState(0);
  const [track, setTrack] = useState(0);
  const needle = useSharedValue(0);
  const open = value !== null;
  // The one condition for a moving needle; the button's handler checks it too, so a press while
  // paused or open does nothing.
  const sweeping = !open && !paused;
  // A double tap that puts the handi on the flame must not open it again.
  const pointerEvents = useArrivalTouch(String(open), DOUBLE_TAP_MS);
  // Time for one way across the gauge, not for there and back.
  const duration = FLAME_DURATION[flame];

  // Runs again when the flame changes or a pause ends, and goes on from where the needle stands
  // instead of jumping back to 0.
  useEffect(() => {
    if (!sweeping) return;
    // The needle is the game: it moves in calm mode too.
    const sweep = { duration, easing: Easing.inOut(Easing.sin), reduceMotion: ReduceMotion.Never };
    // The first move always goes to 1, and only then does the repeat swing between 1 and 0. A
    // repeat begun at 0.4 would swing between 0.4 and 1 and never reach the left part. That first
    // move takes the full duration however short the way, so it is slower after a change of flame.
    needle.set(
      withSequence(ReduceMotion.Never, withTiming(1, sweep), withRepeat(withTiming(0, sweep), -1, true, undefined, ReduceMotion.Never)),
    );
    return () => cancelAnimation(needle);
  }, [sweeping, duration, needle]);
  // Scales the position to the measured width: 0.65 on a track of 300 moves the needle by 195.
  const moving = useAnimatedStyle(() => ({ transform: [{ translateX: needle.get() * track }] }));

  const stop = () => {
    if (!sweeping) return;
    // Halted before its place is read, since a needle that still moved would come to rest
    // elsewhere than the position that is reported.
    cancelAnimation(needle);
    haptic.thud();
    sfx.play('whoosh');
    // The stage does not open itself here. The needle rests until the parent passes a value, which
    // also ends the sweep.
    onStop(needle.get());
  };
  // A tap on the chosen flame is ignored, so it makes no sound or tick and leaves the sweep alone.
  const choose = (level: Flame, place: number) => {
    if (level === flame) return;
    haptic.tick();
    // The number rises with the place of the flame: 0.5, 0.7, 0.9.
    sfx.play('pop', 0.5 + 0.2 * place);
    setFlame(level);
  };
  // The yellow zone uses the needle's scale from 0 to 1, so what the player sees is what onStop
  // reports. With lo 0.6 and hi 0.72, it starts at 60% and is 12% wide; on a track of 300 that is
  // 180 to 216.
  const { lo, hi } = round.dum;
  return (
    <View style={styles.stage}>
      <View onLayout={({ nativeEvent: { layout } }) => setRoom(layout.height)} style={styles.pot}>
        {room > 0 && <DumPot layers={round.style.layers} flame={flame} lifted={open} calm={calm} paused={paused} height={Math.min(420, room)} />}
      </View>
      {open ? (
        <Animated.View entering={FadeIn.duration(240)} style={styles.verdict}>
          <Text {...fitLines(2, 0.7)} accessibilityLiveRegion="polite" style={styles.said}>
            {dumVerdict(value)}
          </Text>
        </Animated.View>
      ) : (
        <View style={styles.flames}>
          <View style={styles.words}>
            <Text {...dense} style={styles.title}>
              Flame
            </Text>
            <Text {...fitLines(2, 0.8)} style={styles.note}>
              Hotter flame, faster steam
            </Text>
          </View>
          {FLAMES.map((level, i) => (
            <PressScale
              key={level}
              accessibilityLabel={`${LABELS[level]} heat`}
              aria-selected={level === flame}
              disabled={paused}
              feedback="none"
              onPress={() => choose(level, i)}
              style={[styles.level, level === flame && styles.chosen]}
            >
              <View style={styles.icons}>
                {FLAMES.slice(0, i + 1).map((each) => (
                  <Icon key={each} name="fire" size={15} color={level === flame ? C.white : '#B8470B'} weight="fill" />
                ))}
              </View>
              <Text {...dense} style={[styles.levelName, level === flame && styles.chosenName]}>
                {LABELS[level]}
              </Text>
            </PressScale>
          ))}
        </View>
      )}
      <View accessible accessibilityLabel="Steam gauge. Open the handi on the yellow mark." style={styles.gauge}>
        <Text {...dense} style={styles.caption}>
          Open on the yellow
        </Text>
        <View onLayout={({ nativeEvent: { layout } }) => setTrack(layout.width)} style={styles.track}>
          <View style={[styles.zone, { left: `${100 * lo}%`, width: `${100 * (hi - lo)}%` }]} />
          <Animated.View style={[styles.needle, moving]}>
            <View style={styles.stem} />
            <View style={styles.knob}>
              <Icon name="fire" size={20} color={C.white} weight="fill" />
            </View>
          </Animated.View>
        </View>
        <ScorePop trigger={value} text={`+${value ?? 0}`} size={34} style={styles.pop} />
      </View>
      <View style={{ pointerEvents }}>
        {open ? (
          <JuicyButton label={`Dig for the ${prizeName}`} tone="green" size="lg" onPress={onNext} />
        ) : (
          <JuicyButton label="Open the handi" tone="orange" size="lg" moment="none" disabled={paused} onPress={stop} />
        )}
      </View>
    </View>
  );
}

/**
 * The verdict and the flames are both 66 high, so the pot above keeps its size when one replaces
 * the other. The needle is 36 wide and starts at -18, which centres it on the track's left end at
 * 0 and on the right end at 1; the track's side margins of 18 make room for the half that sticks
 * out.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, gap: 12, paddingHorizontal: 14, paddingBottom: 12 },
  pot: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'center' },
  verdict: { height: 66, justifyContent: 'center' },
  said: { fontFamily: F.display, fontSize: 23, lineHeight: 28, letterSpacing: -0.3, textAlign: 'center', color: C.white },
  flames: { height: 66, flexDirection: 'row', alignItems: 'center', gap: 6, padding: 6, paddingLeft: 12, borderRadius: 18, backgroundColor: '#FFF6E6' },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.black, fontSize: 15, lineHeight: 19, color: '#3B1A0C' },
  note: { fontFamily: F.bold, fontSize: 11.5, lineHeight: 14, color: '#7A3E12' },
  level: { width: 64, height: 54, alignItems: 'center', justifyContent: 'center', borderRadius: 13, backgroundColor: '#FFE2B0' },
  chosen: { backgroundColor: '#B8470B' },
  icons: { flexDirection: 'row' },
  levelName: { fontFamily: F.black, fontSize: 12, lineHeight: 16, color: '#7A3E12' },
  chosenName: { color: C.white },
  gauge: { gap: 8, paddingBottom: 12 },
  caption: { fontFamily: F.black, fontSize: 13, lineHeight: 17, textAlign: 'center', color: '#FFD9A8' },
  track: { height: 22, marginHorizontal: 18, borderRadius: 11, backgroundColor: 'rgba(255,255,255,0.2)' },
  zone: { position: 'absolute', top: 0, bottom: 0, borderRadius: 6, backgroundColor: C.yellow },
  needle: { position: 'absolute', top: -4, left: -18, width: 36, alignItems: 'center', pointerEvents: 'none' },
  stem: { width: 5, height: 22, borderRadius: 3, backgroundColor: C.white },
  knob: { width: 32, height: 32, marginTop: -6, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: C.white, borderRadius: 16, backgroundColor: '#D9480F' },
  pop: { top: 0 },
});
