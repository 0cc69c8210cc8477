import { memo } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { F } from '@/ui/tokens';
import { G, GT } from './gameLook';
import type { GameRules } from './gameRules';

interface HowToPlaySheetProps {
  open: boolean;
  onClose: () => void;
  rules: GameRules;
}

/** The rules of a live game, in a few lines. */
export const HowToPlaySheet = memo(function HowToPlaySheet({ open, onClose, rules }: HowToPlaySheetProps) {
  return open ? <Rules rules={rules} onClose={onClose} /> : null;
});

function Rules({ rules: { title, players, steps }, onClose }: Omit<HowToPlaySheetProps, 'open'>) {
  const sheet = useDraggedSheet(onClose);
  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Close how to play"
      grabber={G.faint}
      style={styles.sheet}
      head={
        <View style={styles.head}>
          <Text accessibilityRole="header" style={GT.title}>
            How to play {title}
          </Text>
          {players && <Text style={GT.label}>{players.toUpperCase()}</Text>}
        </View>
      }
    >
      <ScrollView style={styles.steps} contentContainerStyle={styles.list}>
        {steps.map(([emoji, text]) => (
          <View key={text} style={styles.step}>
            <Text aria-hidden allowFontScaling={false} style={styles.emoji}>
              {emoji}
            </Text>
            <Text style={[GT.body, styles.text]}>{text}</Text>
          </View>
        ))}
      </ScrollView>
      <Button3D label="Got it" size="lg" onPress={sheet.close} style={styles.button} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: G.raised },
  head: { gap: 4, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 14 },
  steps: { maxHeight: 360, flexGrow: 0 },
  list: { gap: 14, paddingHorizontal: 20, paddingBottom: 18 },
  step: { flexDirection: 'row', gap: 14 },
  emoji: { width: 32, fontSize: 24, fontFamily: F.regular, textAlign: 'center' },
  text: { flex: 1, lineHeight: 22 },
  button: { marginHorizontal: 20, marginTop: 4, marginBottom: 8 },
});
