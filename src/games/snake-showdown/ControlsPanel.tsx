/*
 * Lays a dark veil and a card with the control settings over the match. The settings go straight
 * to the preferences store, so there is nothing to confirm or undo, and both the button and the
 * back action simply call onClose. The flag paused only picks the words; halting the match is up
 * to the owner.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Button3D } from '@/ui/Button3D';
import { useCalm } from '@/ui/calm';
import { useSheetBack } from '@/ui/layers/overlay';
import { G, GR, GT } from '../rooms/lobby/gameLook';
import { ControlsSettings } from './ControlsSettings';

interface ControlsPanelProps {
  onClose: () => void;
  /** The match stands still behind it. */
  paused: boolean;
}

export function ControlsPanel({ onClose, paused }: ControlsPanelProps) {
  const calm = useCalm();
  // Being mounted means being open, hence the constant true.
  useSheetBack(true, onClose);
  return (
    <Animated.View entering={calm ? undefined : FadeIn.duration(160)} exiting={calm ? undefined : FadeOut.duration(140)} aria-modal accessibilityViewIsModal style={styles.veil}>
      <ScrollView style={styles.card} contentContainerStyle={styles.inside}>
        <Text role="heading" style={GT.title}>
          {paused ? 'Paused' : 'Controls'}
        </Text>
        <ControlsSettings />
        <Button3D label={paused ? 'Resume' : 'Done'} tone="game" size="lg" onPress={onClose} />
      </ScrollView>
    </Animated.View>
  );
}

/**
 * The card does not grow, so it is as tall as its content and scrolls when the screen is shorter.
 */
const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 16, backgroundColor: 'rgba(5,9,20,0.72)' },
  card: { flexGrow: 0, width: '100%', maxWidth: 380, borderRadius: GR.card, borderWidth: 1, borderColor: G.stroke, backgroundColor: G.surface },
  inside: { gap: 14, padding: 16 },
});
