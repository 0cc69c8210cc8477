/*
 * Shows a deck while it is being written: a percentage, a bar, the list of steps and the newest
 * cards. It is drawn wholly from the view prop and has three faces. An error replaces the whole
 * screen with retry and edit buttons, a win swaps the cards and the cancel button for a burst, and
 * otherwise the progress runs. Only the bar keeps a value of its own, an animated one that chases
 * the latest percentage.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, FadeIn, LinearTransition, useAnimatedStyle, useSharedValue, withTiming, ZoomIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Emoji } from '@/art/Emoji';
import { clamp } from '@/core/clamp';
import { WinBurst } from '@/motion/WinBurst';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { dense, fitLines } from '@/ui/fitText';
import { liveWords } from '@/ui/liveWords';
import { tallScript } from '@/ui/tallScript';
import { C, F, radius } from '@/ui/tokens';
import { StepRow } from './StepRow';
import { type GenerateView, writingSteps } from './writingView';

interface GeneratingProps {
  view: GenerateView;
  onCancel: () => void;
  onRetry: () => void;
  onEdit: () => void;
}

/**
 * Shared by the bar, the arriving cards and the cards that make way, so that they slow down alike.
 */
const cubic = Easing.out(Easing.cubic);
const moving = LinearTransition.duration(240).easing(cubic);
/**
 * Opacity by row, newest first. It has one entry for each of the three cards that can be shown, so
 * showing more cards means adding entries here.
 */
const FADES = [1, 0.72, 0.44];

function Bar({ pct }: { pct: number }) {
  // Starts at the current share, not at zero, so a bar that mounts at 40 is drawn at 0.4 at once
  // and moves only on later changes.
  const share = useSharedValue(clamp(pct / 100));
  // Each new percentage starts a fresh 280 ms run from wherever the bar stands, so updates that
  // come quickly bend the movement instead of making it jump.
  useEffect(() => share.set(withTiming(clamp(pct / 100), { duration: 280, easing: cubic, ...knowsCalm })), [pct, share]);
  // Reads the shared value inside the animated style, so the width follows each frame without a
  // React render. A share of 0.4 becomes "40%" of the track.
  const filled = useAnimatedStyle(() => ({ width: `${100 * share.get()}%` }));
  return (
    <View style={styles.bar}>
      <Animated.View style={[styles.fill, filled]} />
    </View>
  );
}

/** A deck on its way: how far it is, and its newest cards. */
export function Generating({ view, onCancel, onRetry, onEdit }: GeneratingProps) {
  // Both hooks have to stay above the early return for errors, because React needs the same hooks
  // in the same order on each render, and an error can arrive between two of them.
  const { bottom } = useSafeAreaInsets();
  const calm = useCalm();
  const { progress, previews, title, error, won } = view;
  // Checked before anything else, so an error hides the progress and cards even when the view
  // still holds them. It is announced assertively, since the player may be waiting without
  // looking.
  if (error) {
    return (
      <Animated.View entering={FadeIn.duration(240)} aria-live="assertive" style={[styles.failed, { paddingBottom: bottom + 16 }]}>
        <Emoji e={error.emoji} size={72} />
        <Text {...fitLines(2)} role="heading" style={styles.title}>
          {error.title}
        </Text>
        <Text {...dense} style={styles.body}>
          {error.body}
        </Text>
        <Button3D size="lg" label="Try again 🎲" onPress={onRetry} style={styles.wide} />
        <Button3D tone="ghost" label="Edit my idea" onPress={onEdit} style={styles.wide} />
      </Animated.View>
    );
  }
  // The winner needs the room.
  const shown = won ? [] : previews.slice(-3).reverse();
  // The message is its own key, so new words mount a new text and fade in, while a repeated
  // message stays still. An empty message falls back to the warming-up line, and a title that is
  // not known yet to a general one. The cards come from the end of the list, turned round so that
  // the newest is on top.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
        <View {...liveWords} style={styles.head}>
          <Text {...dense} style={styles.kicker}>
            {won ? 'DONE' : `${Math.round(progress.pct)}%`}
          </Text>
          <Text {...fitLines(2)} role="heading" style={[styles.title, tallScript(title ?? '', 29)]}>
            {title ?? 'Cooking your game'}
          </Text>
          <Animated.Text key={progress.message} entering={FadeIn.duration(240)} maxFontSizeMultiplier={1.2} style={styles.body}>
            {progress.message || 'Warming up…'}
          </Animated.Text>
        </View>
        <Bar pct={progress.pct} />
        <View style={styles.steps}>
          {writingSteps(view).map(({ key, ...step }) => (
            <StepRow key={key} {...step} />
          ))}
        </View>
        {shown.length > 0 && (
          <View style={styles.press}>
            <Text {...dense} role="heading" style={styles.fresh}>
              Fresh off the press 🔥
            </Text>
            {shown.map(({ prompt, options }, i) => {
              // Counts from the end of the list: seven previews are shown as #7, #6 and #5. The
              // number is also the key, so as the list grows to eight, #7 stays the same element
              // and slides down one row while #8 enters above it. Keying by the row index would
              // make the old cards change their text in place instead.
              const number = previews.length - i;
              return (
                <Animated.View key={number} entering={calm ? FadeIn : ZoomIn.duration(240).easing(cubic)} layout={calm ? undefined : moving}>
                  <View style={[styles.card, { opacity: FADES[i] }]}>
                    <Text {...dense} style={styles.number}>
                      #{number}
                    </Text>
                    <View style={styles.words}>
                      <Text {...dense} numberOfLines={2} style={[styles.prompt, tallScript(prompt, 14.5)]}>
                        {prompt}
                      </Text>
                      {options && (
                        <Text {...dense} numberOfLines={1} style={styles.options}>
                          {options.join(' · ')}
                        </Text>
                      )}
                    </View>
                  </View>
                </Animated.View>
              );
            })}
          </View>
        )}
      </ScrollView>
      {won ? (
        <View style={styles.burst}>
          <WinBurst size={220}>
            <Emoji e="🎉" size={72} animate />
          </WinBurst>
        </View>
      ) : (
        <Button3D tone="ghost" label="Cancel" onPress={onCancel} style={[styles.cancel, { marginBottom: Math.max(bottom, 10) }]} />
      )}
    </View>
  );
}

/**
 * The burst lies over the whole screen, so it ignores touches and the page under it can still be
 * scrolled. The track hides its overflow to keep the fill inside its rounded ends.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center' },
  page: { gap: 14, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 16 },
  head: { gap: 3 },
  kicker: { fontFamily: F.black, fontSize: 15, letterSpacing: 0.6, color: C.yellow },
  title: { fontFamily: F.display, fontSize: 29, lineHeight: 34, letterSpacing: -0.7, color: C.white },
  body: { fontFamily: F.semi, fontSize: 15.5, lineHeight: 22, color: 'rgba(255,255,255,0.82)' },
  bar: { height: 12, overflow: 'hidden', borderRadius: 6, backgroundColor: 'rgba(255,255,255,0.14)' },
  fill: { height: 12, borderRadius: 6, backgroundColor: C.yellow },
  steps: { gap: 3 },
  press: { gap: 8 },
  fresh: { fontFamily: F.display, fontSize: 17, color: C.white },
  card: { flexDirection: 'row', gap: 10, padding: 12, borderRadius: radius.md, borderBottomWidth: 4, borderColor: '#D9C9F5', backgroundColor: C.white },
  number: { minWidth: 28, fontFamily: F.black, fontSize: 13, lineHeight: 19, color: C.purpleDark },
  words: { flex: 1, minWidth: 0, gap: 2 },
  prompt: { fontFamily: F.heavy, fontSize: 14.5, lineHeight: 19, color: C.ink },
  options: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: C.muted },
  cancel: { marginHorizontal: 20, marginTop: 6 },
  burst: { position: 'absolute', top: 0, right: 0, bottom: 24, left: 0, alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'none' },
  failed: { flex: 1, width: '100%', maxWidth: 420, alignSelf: 'center', alignItems: 'center', justifyContent: 'center', gap: 12, paddingHorizontal: 24 },
  wide: { alignSelf: 'stretch' },
});
