/*
 * Lays out a voice room from its props and keeps no state of its own: a head with provider, title
 * and status, the people in a scrolling middle, and the controls below. Optional props switch
 * parts on. Without `onToggleHand` there is no hand button, while without `onToggleMute` the
 * microphone button stays but is dimmed and can't be pressed. `VoiceFrame` shows it before there
 * is an entry, `RoomStage` once a room is open.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { IconMic, IconMicOff } from '@/art/glyphs';
import { Button3D } from '@/ui/Button3D';
import { dense, fitOne } from '@/ui/fitText';
import { C, F, minTouch } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { Speaker } from './Speaker';
import type { StagePerson } from './voiceRoom';

interface VoiceStageProps {
  title: string;
  provider: string;
  /**
   * Each `id` is the React key of a tile, so it must be unique in the list; the position sets how
   * late the tile fades in.
   */
  people: readonly StagePerson[];
  /**
   * Sits in a polite live region, so a screen reader announces changes such as "connecting" to
   * "disconnected".
   */
  status: string;
  muted: boolean;
  /** Left out while there is nothing to turn on. */
  onToggleMute?: () => void;
  onLeave: () => void;
  /**
   * `!!note` makes an empty string count as no note; a bare string outside a `Text` is an error in
   * React Native.
   */
  note?: string;
  /** One's own hand is up. */
  hand?: boolean;
  /**
   * A LiveKit room brings this; a meeting room has none, so the hand button is missing there.
   */
  onToggleHand?: () => void;
  /** Lets somebody speak whose hand is up. */
  onAnswer?: (person: StagePerson) => void;
}

/** Every voice room looks like this. */
export function VoiceStage({ title, provider, people, status, muted, onToggleMute, onLeave, note, hand = false, onToggleHand, onAnswer }: VoiceStageProps) {
  // The icon shows how things are, while the button's label says what a press will do: the off
  // icon goes with "Unmute".
  const Mic = muted ? IconMicOff : IconMic;
  // The people take the spare height, so a long list scrolls while the note, the hand button and
  // the bar stay in place below it.
  return (
    <View style={styles.stage}>
      <Animated.View entering={FadeIn} style={styles.head}>
        <Text {...dense} style={styles.kicker}>
          🎙️ LIVE ROOM · {provider.toUpperCase()}
        </Text>
        <Text {...fitOne(0.8)} role="heading" style={styles.title}>
          #{title}
        </Text>
        <Text {...dense} aria-live="polite" style={styles.status}>
          {status}
        </Text>
      </Animated.View>
      <ScrollView style={styles.middle} contentContainerStyle={styles.people}>
        {people.map((person, index) => (
          <Speaker key={person.id} person={person} index={index} onAnswer={onAnswer} />
        ))}
      </ScrollView>
      {!!note && (
        <View style={styles.note}>
          <Text style={styles.noteText}>{note}</Text>
        </View>
      )}
      {onToggleHand && (
        <PressScale aria-label={hand ? 'Lower your hand' : 'Raise your hand'} feedback="none" onPress={onToggleHand} style={[styles.pill, hand && styles.raised]}>
          <Text {...fitOne(0.8)} style={[styles.pillText, hand && styles.dark]}>
            ✋ {hand ? 'Your hand is up' : 'Raise your hand'}
          </Text>
        </PressScale>
      )}
      <View style={styles.bar}>
        <PressScale
          aria-label={muted ? 'Unmute' : 'Mute'}
          feedback="none"
          disabled={!onToggleMute}
          onPress={onToggleMute}
          style={[styles.round, !muted && styles.open, !onToggleMute && styles.off]}
        >
          <Mic size={28} color={muted ? C.ink : C.white} />
        </PressScale>
        <Button3D label="LEAVE QUIETLY" tone="red" size="lg" onPress={onLeave} style={styles.leave} />
      </View>
    </View>
  );
}

/**
 * `people` grows instead of having a fixed height: a few tiles are centred in the whole middle,
 * and many make it taller and scroll. In a style list the later entry wins, so `raised` replaces
 * the background of `pill`, and `open` that of `round`.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, gap: 14, padding: 16 },
  head: { alignItems: 'center', gap: 4 },
  kicker: { fontFamily: F.black, fontSize: 12, letterSpacing: 0.8, textAlign: 'center', color: 'rgba(255,255,255,0.8)' },
  title: { maxWidth: '100%', textAlign: 'center', fontFamily: F.display, fontSize: 28, lineHeight: 34, color: C.white },
  status: { fontFamily: F.semi, fontSize: 14, color: 'rgba(255,255,255,0.8)' },
  middle: { flex: 1 },
  people: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'center', justifyContent: 'center', gap: 12, paddingVertical: 8 },
  note: { alignSelf: 'center', maxWidth: 480, paddingHorizontal: 16, paddingVertical: 10, borderWidth: 1.5, borderRadius: 16, borderColor: 'rgba(255,200,0,0.5)', backgroundColor: 'rgba(255,200,0,0.16)' },
  noteText: { fontFamily: F.bold, fontSize: 14, lineHeight: 19, textAlign: 'center', color: '#FFE28A' },
  bar: { width: '100%', maxWidth: 480, alignSelf: 'center', flexDirection: 'row', alignItems: 'center', gap: 12 },
  round: { width: 66, height: 66, borderRadius: 33, alignItems: 'center', justifyContent: 'center', backgroundColor: C.white },
  open: { backgroundColor: C.green },
  off: { opacity: 0.5 },
  pill: { alignSelf: 'center', maxWidth: '100%', minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 20, borderRadius: 999, backgroundColor: 'rgba(255,255,255,0.16)' },
  pillText: { fontFamily: F.heavy, fontSize: 15, color: C.white },
  raised: { backgroundColor: C.yellow },
  dark: { color: C.ink },
  leave: { flex: 1 },
});
