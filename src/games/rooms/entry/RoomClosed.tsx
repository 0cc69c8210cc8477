import { StyleSheet, Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { Button3D } from '@/ui/Button3D';
import { G, GT } from '../lobby/gameLook';
import { RoomBackdrop } from '../lobby/RoomBackdrop';
import { exitRoom } from './exitRoom';

interface RoomClosedProps {
  code: string;
  winner: string | null;
  /** Whether a game came to its end here; otherwise the room has expired. */
  ended: boolean;
}

function whatHappened({ winner, ended }: RoomClosedProps): string {
  if (!ended) return 'This room has expired.';
  return winner ? `Game over · ${winner} won.` : 'This game is over.';
}

const spoken = ({ winner, ended }: RoomClosedProps) =>
  `This room is closed. ${ended ? `The game is over${winner ? `, ${winner} won` : ''}.` : 'It has expired.'}`;

/** In place of a room that is over. */
export function RoomClosed(props: RoomClosedProps) {
  const { code } = props;
  return (
    <Animated.View entering={FadeIn.duration(220)} style={styles.page}>
      <RoomBackdrop />
      <View accessible accessibilityLabel={spoken(props)} style={styles.box}>
        <Emoji e="🔒" size={72} />
        <Text style={styles.title}>This room is closed</Text>
        {code !== '' && <Text style={styles.code}>{code}</Text>}
        <Text style={styles.words}>{whatHappened(props)} Start a new game from Play and invite your friends.</Text>
      </View>
      <Button3D label="BACK" accessibilityLabel="Go back" size="lg" onPress={() => exitRoom('/(tabs)/play')} style={styles.back} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 28, padding: 24, backgroundColor: G.bgBottom },
  box: { alignItems: 'center', gap: 12, maxWidth: 380 },
  title: { ...GT.title, fontSize: 26, textAlign: 'center' },
  code: { ...GT.code, color: G.faint, textDecorationLine: 'line-through' },
  words: { ...GT.body, lineHeight: 22, color: G.muted, textAlign: 'center' },
  back: { alignSelf: 'stretch', maxWidth: 380, width: '100%', marginHorizontal: 'auto' },
});
