import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useColors } from './theme';

const HEIGHT = 20;

/** First in a bar of the page's own colour: what scrolls below the bar fades out instead of being cut. */
export function FadeAbove() {
  const { bg } = useColors();
  return <LinearGradient colors={[`${bg}00`, bg]} style={styles.fade} />;
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', right: 0, bottom: '100%', left: 0, height: HEIGHT, pointerEvents: 'none' },
});
