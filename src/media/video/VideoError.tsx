/*
 * Shows that a video failed, as one button whose icon and text call onRetry alike; the caller
 * decides what a retry does.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { C } from '@/ui/tokens';
import { vc } from '../videoStyles';

/**
 * The disc and its icon both follow size: 52 gives a radius of 26, which keeps it round, and an
 * icon of about 25.
 */
export function VideoError({ onRetry, size = 52 }: { onRetry: () => void; size?: number }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Video could not play. Tap to retry"
      onPress={onRetry}
      style={[vc.cover, vc.center, styles.veil]}
    >
      <View style={[{ width: size, height: size, borderRadius: size / 2 }, vc.center, vc.glass, vc.ring]}>
        <Icon name="refresh" size={size * 0.48} color={C.white} />
      </View>
      <Text style={vc.text}>Couldn&apos;t play. Tap to retry</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ veil: { gap: 8, backgroundColor: 'rgba(0,0,0,0.45)' } });
