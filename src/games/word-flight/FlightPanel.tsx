/*
 * Lays a card with a title and the caller's content at the bottom of the sky, over a dark scrim.
 * There is no open or closed state inside: the caller opens the panel by mounting it and has to
 * take it away in onClose.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSheetBack } from '@/ui/layers/overlay';
import { C, F, radius } from '@/ui/tokens';

interface FlightPanelProps {
  title: string;
  closeLabel: string;
  onClose: () => void;
  children: ReactNode;
}

/** A card over the sky; the flight goes on behind it. */
export function FlightPanel({ title, closeLabel, onClose, children }: FlightPanelProps) {
  useSheetBack(true, onClose);
  // The scrim comes first so that the card lies over it: a tap beside the card closes, a tap on
  // the card does not.
  return (
    <View style={styles.over}>
      <Pressable role="button" aria-label={closeLabel} onPress={onClose} style={styles.scrim} />
      <View style={styles.card}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', padding: 12, zIndex: 10 },
  // Up behind the head, as the sky goes.
  scrim: { ...StyleSheet.absoluteFill, top: -108, backgroundColor: 'rgba(4,8,18,0.6)' },
  card: { gap: 10, padding: 16, borderRadius: radius.xl, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.16)', backgroundColor: '#12213F' },
  title: { fontFamily: F.display, fontSize: 20, lineHeight: 25, color: C.white },
});
