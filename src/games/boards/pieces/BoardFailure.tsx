import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { useColors } from '@/ui/theme';
import { useBoardStyles } from './useBoardStyles';

/** In place of a board that couldn't be loaded and isn't kept either. */
export function BoardFailure({ text, onRetry }: { text: string; onRetry: () => void }) {
  const styles = useBoardStyles();
  const { textMuted } = useColors();
  return (
    <View style={styles.emptyBox}>
      <Icon name="trophy" size={36} color={textMuted} />
      <Text style={styles.empty}>{text}</Text>
      <Pressable role="button" onPress={onRetry} style={styles.cta}>
        <Text style={styles.ctaT}>Retry</Text>
      </Pressable>
    </View>
  );
}
