/*
 * Draws one person of a voice room as a tile: a face with a ring, badges for a closed microphone
 * and a raised hand, and the name below. Two shared values drive the motion: `beat` pulses the
 * ring and `scale` springs the face. The tile can be pressed only when a hand is up and `onAnswer`
 * was given.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, {
  cancelAnimation, FadeIn, useAnimatedStyle, useSharedValue, withRepeat, withSequence, withSpring, withTiming,
} from 'react-native-reanimated';
import { IconMicOff } from '@/art/glyphs';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useLoad } from '@/core/cache/useLoad';
import { loadProfile } from '@/core/session/warmUp';
import { useActive } from '@/ui/activity';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import type { StagePerson } from './voiceRoom';

const OWN_RING = ['#58CC02', '#1CB0F6'] as const;
const BEAT = { duration: 420, ...knowsCalm };
const REST = { duration: 200, ...knowsCalm };
const BOUNCE = { damping: 10, mass: 1, stiffness: 220 };
/**
 * Delay for each place in the list: the third tile, index 2, fades in after 140 ms.
 */
const STEP_MS = 70;

interface SpeakerProps {
  person: StagePerson;
  index: number;
  /** Answers their raised hand. */
  onAnswer?: (person: StagePerson) => void;
}

/** Somebody in a voice room; their ring beats while they talk. */
export function Speaker({ person, index, onAnswer }: SpeakerProps) {
  const { name, speaking, muted, me = false, hand = false } = person;
  // Looked up by name, not by `id`. Until the profile is there, `Avatar` gets no `url`, just the
  // name as its seed.
  const { data: profile } = useLoad(`user:${name}`, () => loadProfile(name));
  const [active, calm] = [useActive(), useCalm()];
  const beat = useSharedValue(0);
  const scale = useSharedValue(1);
  // Talking alone doesn't start the ring: it rests while the screen isn't active or calm is asked
  // for, so no endless animation is left running there.
  const beats = speaking && active && !calm;
  useEffect(() => {
    // -1 repeats without end, which is why the cleanup has to cancel it. One round takes 840 ms:
    // 420 up to 1 and 420 down to 0.3.
    if (beats) beat.set(withRepeat(withSequence(withTiming(1, BEAT), withTiming(0.3, BEAT)), -1));
    else {
      cancelAnimation(beat);
      beat.set(withTiming(0, REST));
    }
    return () => cancelAnimation(beat);
  }, [beats, beat]);
  useEffect(() => scale.set(withSpring(speaking ? 1.08 : 1, BOUNCE)), [speaking, scale]);
  // At rest `beat` is 0, so the ring is invisible at its own size. At 1 it is opaque and 1.22
  // times as large: 92 becomes about 112.
  const ring = useAnimatedStyle(() => ({ opacity: beat.get(), transform: [{ scale: 1 + 0.22 * beat.get() }] }));
  const bounce = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  // One label speaks for the whole tile, for example "asha, muted, hand raised"; `filter(Boolean)`
  // drops the parts that are false.
  const says = [name, speaking && 'speaking', muted && 'muted', hand && 'hand raised'].filter(Boolean).join(', ');
  const answers = hand && onAnswer !== undefined;
  return (
    <Animated.View entering={FadeIn.delay(STEP_MS * index)}>
      <Pressable
        accessible
        role={answers ? 'button' : 'img'}
        aria-label={says}
        accessibilityHint={answers ? 'Lets them speak' : undefined}
        disabled={!answers}
        onPress={() => onAnswer?.(person)}
        style={styles.tile}
      >
        <View {...HIDDEN_ART} style={styles.face}>
          <Animated.View style={[styles.ring, ring]} />
          <Animated.View style={bounce}>
            <Avatar seed={name} url={profile?.avatar_url} size={76} ring={me ? OWN_RING : null} />
            {muted && (
              <View style={[styles.badge, styles.muted]}>
                <IconMicOff size={14} color={C.white} />
              </View>
            )}
            {hand && (
              <View style={[styles.badge, styles.hand]}>
                <Text allowFontScaling={false} style={styles.palm}>
                  ✋
                </Text>
              </View>
            )}
          </Animated.View>
        </View>
        <Text {...dense} numberOfLines={1} style={styles.name}>
          {me ? 'You' : name}
        </Text>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 104, alignItems: 'center', gap: 6 },
  face: { width: 100, height: 100, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', width: 92, height: 92, borderRadius: 46, borderWidth: 4, borderColor: C.green },
  badge: { position: 'absolute', width: 26, height: 26, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  muted: { right: -2, bottom: -2, backgroundColor: C.red },
  hand: { top: -4, right: -4, backgroundColor: C.white },
  palm: { fontSize: 14 },
  name: { maxWidth: 96, fontFamily: F.heavy, fontSize: 14, color: C.white },
});
