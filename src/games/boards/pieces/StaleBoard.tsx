import { Pressable, Text, View } from 'react-native';
import { useBoardStyles } from './useBoardStyles';

/** Over what the phone kept while the server can't be asked. */
export function StaleBoard({ text, onRetry }: { text: string; onRetry: () => void }) {
  const styles = useBoardStyles();
  return (
    <View style={styles.banner}>
      <Text style={styles.bannerT}>{text}</Text>
      <Pressable role="button" hitSlop={8} onPress={onRetry}>
        <Text style={styles.bannerA}>Retry</Text>
      </Pressable>
    </View>
  );
}
