import { StyleSheet, Text, View } from 'react-native';
import { useProtectScreen } from '@/media/captureGuard';
import { F } from '@/ui/tokens';
import { useAppActive } from '@/ui/screenHooks';

/** The list of open apps shows no secret chit. */
export function PrivacyShield({ active }: { active: boolean }) {
  // Android takes its picture of the app before anything could cover it.
  useProtectScreen('chits', active);
  const inFront = useAppActive();
  if (!active || inFront) return null;
  return (
    <View aria-hidden style={styles.cover}>
      <Text style={styles.text}>🙈 Chit hidden</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 60, alignItems: 'center', justifyContent: 'center', backgroundColor: '#0A1215' },
  text: { fontFamily: F.display, fontSize: 26, color: '#FFFFFF' },
});
