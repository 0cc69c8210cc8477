import { StyleSheet, Text } from 'react-native';
import { G } from '@/games/rooms/lobby/gameLook';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

/** The tray of a board on which only bots are left, as somebody who watches it reads it. */
export const DESERTED = { beat: 'ONLY BOTS LEFT', status: 'Your friends have gone', hint: 'You are watching bots play.', leave: 'Leave' } as const;

/** Takes the place of the dice in a tray. */
export const TrayButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressScale onPress={onPress} style={styles.button}>
    <Text maxFontSizeMultiplier={1.3} style={styles.label}>
      {label}
    </Text>
  </PressScale>
);

const styles = StyleSheet.create({
  button: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16, borderRadius: 14, backgroundColor: G.accent },
  label: { fontFamily: F.black, fontSize: 15, color: G.bgBottom },
});
