/*
 * Draws a round, raised back arrow that sinks while pressed. It plays no cue of its own, so the
 * caller's onPress has to, as in AuthScaffold.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { IconChevronLeft } from '@/art/glyphs';
import { useAuthTheme } from './authTheme';
import { Ledge } from './Ledge';

export function BackButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { surface, text } = useAuthTheme();
  return (
    <Pressable onPress={onPress} role="button" aria-label={label} hitSlop={4}>
      {({ pressed }) => (
        <Ledge fill={surface} radius={22} offset={3} down={pressed}>
          <View style={styles.back}>
            <IconChevronLeft size={22} color={text} />
          </View>
        </Ledge>
      )}
    </Pressable>
  );
}

/**
 * The Ledge radius of 22 is half of this 44, which makes the button round.
 */
const styles = StyleSheet.create({ back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' } });
