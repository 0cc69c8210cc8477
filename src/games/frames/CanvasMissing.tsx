import { Pressable, StyleSheet, Text, View } from 'react-native';
import { FocusScreen } from '@/ui/activity';
import { C, F } from '@/ui/tokens';
import { gameTitle } from '../catalogue/gameTitle';
import { leaveScreen } from '../rooms/exit/leaveScreen';

/** Instead of a game that draws on the GPU canvas, where there is none. Nothing was played, so nothing is reported. */
export const CanvasMissing = ({ id, update = 'play' }: { id: string; /** What an update would be good for. */ update?: string }) => (
  <FocusScreen statusBar="light">
    <View style={styles.page}>
      <Text role="heading" style={styles.title}>
        {gameTitle(id)} needs the latest app
      </Text>
      <Pressable accessibilityRole="button" onPress={leaveScreen} style={styles.back}>
        <Text style={styles.line}>Update Quipzy to {update}. Tap here to go back.</Text>
      </Pressable>
    </View>
  </FocusScreen>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: '#101B21' },
  title: { fontFamily: F.display, fontSize: 24, color: C.white, textAlign: 'center' },
  back: { minHeight: 48, justifyContent: 'center', marginTop: 8 },
  line: { fontFamily: F.bold, fontSize: 15, color: 'rgba(255,255,255,0.85)', textAlign: 'center' },
});
