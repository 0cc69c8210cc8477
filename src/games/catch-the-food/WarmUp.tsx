import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { ThinkingDots } from '@/ui/ThinkingDots';

/** An empty street, while the real one is painted. */
export const WarmUp = ({ hY = 220 }: { hY?: number }) => (
  <View accessible accessibilityLabel="Warming up the grill" style={styles.street}>
    <LinearGradient colors={['#3E9DEB', '#8ACCF6', '#FBEAD0']} style={{ height: hY }} />
    <View style={styles.ground}>
      <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="none">
        <Path d="M47 0H53L100 100H0Z" fill="#5D6069" />
      </Svg>
    </View>
    <View style={styles.pill}>
      <ThinkingDots color="#FFC800" />
      <Text {...dense} style={styles.words}>
        Warming up the grill…
      </Text>
    </View>
  </View>
);

/**
 * The street fills its parent and lets touches through to whatever lies beneath.
 */
const styles = StyleSheet.create({
  street: { ...StyleSheet.absoluteFill, backgroundColor: '#CFAB82', pointerEvents: 'none' },
  ground: { flex: 1 },
  pill: { position: 'absolute', top: '45%', alignSelf: 'center', flexDirection: 'row', alignItems: 'center', gap: 8, height: 40, paddingHorizontal: 16, borderRadius: 20, backgroundColor: 'rgba(20,35,42,0.82)' },
  words: { fontFamily: F.black, fontSize: 14, color: C.white },
}); // prettier-ignore
