import { type ComponentRef, useEffect, useRef } from 'react';
import { Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { readerFocus } from '@/platform/readerFocus';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { sfx } from '@/ui/sound/sfx';
import { C, F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { G } from './gameLook';
import { type ReadyGateState, waitingLine } from './lobbyRules';

interface ReadyGateProps {
  gate: ReadyGateState;
  onToggle: (ready: boolean) => void;
  tone?: 'dark' | 'light';
  label?: string;
  hint?: string;
}

const FOCUS_AFTER_MS = 350;

/** What each player does before the host can start. */
export function ReadyGate({
  gate: { mode, waiting },
  onToggle,
  tone = 'dark',
  label = "I'm ready",
  hint = 'Tap so the host can start the game',
}: ReadyGateProps) {
  const calm = useCalm();
  const call = useRef<ComponentRef<typeof View>>(null);
  // "Not ready?" comes to lie where "I'm ready" was tapped.
  const pointerEvents = useArrivalTouch(mode, DOUBLE_TAP_MS);
  useEffect(() => {
    if (mode !== 'cta') return;
    const timer = setTimeout(() => call.current && readerFocus(call.current), FOCUS_AFTER_MS);
    return () => clearTimeout(timer);
  }, [mode]);

  const ink = { color: tone === 'dark' ? G.text : C.ink };
  const muted = { color: tone === 'dark' ? 'rgba(255,255,255,0.78)' : C.muted };
  if (mode === 'host-waiting') {
    return (
      <Text aria-live="polite" style={[styles.hint, muted]}>
        {waitingLine(waiting)}
      </Text>
    );
  }
  if (mode === 'toggle') {
    const unready = () => {
      haptic.tap();
      sfx.play('tap');
      onToggle(false);
    };
    return (
      <Animated.View entering={calm ? undefined : FadeIn.duration(160)} style={[styles.pill, tone === 'light' && styles.lightPill]}>
        <Text numberOfLines={1} style={[styles.ready, tone === 'light' && styles.readyOnLight]}>Ready ✓</Text>
        <Text style={[styles.word, muted]}>·</Text>
        <Pressable role="button" aria-label="You are ready. Tap if you are not ready" hitSlop={10} onPress={unready} style={{ pointerEvents }}>
          <Text style={[styles.word, styles.link, ink]}>Not ready?</Text>
        </Pressable>
        {waiting > 0 && (
          <Text style={[styles.word, muted]}>{waitingLine(waiting)}</Text>
        )}
      </Animated.View>
    );
  }
  if (mode !== 'cta') return null;
  const ready = () => {
    haptic.success();
    sfx.play('pop');
    onToggle(true);
  };
  // In a browser the button speaks for itself, and can't stand in another one.
  const asOne = {
    accessible: true,
    role: 'button',
    accessibilityLabel: label,
    accessibilityHint: hint,
    accessibilityActions: [{ name: 'activate' }],
    onAccessibilityAction: ready,
  } as const;
  return (
    <View ref={call} {...(Platform.OS !== 'web' && asOne)} style={styles.call}>
      <Button3D label={label} size="lg" onPress={ready} />
      <Text style={[styles.hint, muted]}>{hint}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  call: { gap: 6 },
  hint: { fontFamily: F.bold, fontSize: 13, lineHeight: 18, textAlign: 'center' },
  pill: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    columnGap: 6,
    minHeight: 44,
    maxWidth: '100%',
    paddingHorizontal: 16,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(255,255,255,0.1)',
  },
  lightPill: { backgroundColor: 'rgba(14,26,31,0.07)' },
  ready: { fontFamily: F.black, fontSize: 14.5, flexShrink: 0, color: '#A5ED6E' },
  readyOnLight: { color: '#246507' },
  word: { fontFamily: F.bold, fontSize: 13.5 },
  link: { textDecorationLine: 'underline' },
});
