/*
 * Shows a draft's upload state as a small pill: nothing while idle, a percentage while uploading,
 * and two buttons after a failure. It keeps no state of its own; the draft comes from the caller,
 * and so does the work behind both buttons.
 */
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { C, F, radius } from '@/ui/tokens';
import type { BuzzImageDraft } from './pictureDrafts';

interface UploadBadgeProps {
  draft: BuzzImageDraft;
  onRetry: () => void;
  onDiscard: () => void;
  style?: StyleProp<ViewStyle>;
}

/** How far a cover's upload is, or what to do about its failure. */
export function UploadBadge({ draft: { status, progress }, onRetry, onDiscard, style }: UploadBadgeProps) {
  // A slot without a draft is idle too, so a caller can draw the badge without checking first.
  if (status === 'idle') return null;
  if (status === 'uploading') {
    // `progress` runs from 0 to 1, so 0.426 reads as 43%.
    return (
      <View style={[styles.pill, style]}>
        <Text {...dense} aria-live="polite" style={styles.label}>
          Uploading {Math.round(100 * progress)}%
        </Text>
      </View>
    );
  }
  // The status left here is 'error'. The pill gives up its own padding, as each button brings its
  // own and a minimum size of 36.
  return (
    <View style={[styles.pill, styles.failed, style]}>
      <Pressable role="button" aria-label="Retry upload" hitSlop={6} onPress={onRetry} style={styles.button}>
        <Text {...dense} style={styles.label}>
          Retry
        </Text>
      </Pressable>
      <Pressable role="button" aria-label="Discard upload" hitSlop={6} onPress={onDiscard} style={styles.button}>
        <Icon name="close" size={16} color={C.white} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(0,0,0,0.65)',
  },
  failed: { paddingHorizontal: 4, paddingVertical: 0, backgroundColor: '#C62828' },
  button: { minWidth: 36, minHeight: 36, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10 },
  label: { fontFamily: F.heavy, fontSize: 13, lineHeight: 18, color: C.white },
});
