/*
 * Draws the button on the reader's own cover and follows the upload through the shared cover
 * draft. In the normal state it opens editing; during an upload it shows the percentage and a thin
 * bar; after a failure a tap retries and a long press discards. The draft lives outside this
 * component, which only reads it.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { pressHaptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { discardCoverDraft, retryCoverUpload, useCoverDraft } from '../photos/coverPhoto';

interface CoverButtonProps {
  onEdit: () => void;
  /**
   * Passed on to the retried upload. Without it, tapping "Retry" starts no upload.
   */
  onSaved?: () => void;
  /** How far it stays above the cover's lower edge. */
  lift: number;
}

/** Changes the own cover, and tells how its upload goes. */
export function CoverButton({ onEdit, onSaved, lift }: CoverButtonProps) {
  const styles = useStyles();
  const { status, progress } = useCoverDraft();
  // progress is a share from 0 to 1, so 0.426 is shown as 43%.
  const percent = Math.round(progress * 100);
  const failed = status === 'error';
  const uploading = status === 'uploading';

  const retry = () => pressHaptic(() => onSaved && retryCoverUpload(onSaved));
  const words = failed ? 'Retry' : uploading ? `${percent}%` : 'Cover';
  // The visible word is too short to explain the failed state, so the spoken label also names the
  // long press.
  const spoken = failed
    ? 'Cover upload failed. Tap to retry, long press to discard.'
    : uploading
      ? `Uploading cover, ${percent} percent`
      : 'Edit cover photo';
  // Button and bar are both placed absolutely, so they sit against whatever view holds this
  // component, which should be the cover itself. The bar is never narrower than 4%: at a progress
  // of 0.01 it still shows a sliver, and from 0.04 on it is true to scale.
  return (
    <>
      <Pressable
        role="button"
        accessibilityLabel={spoken}
        hitSlop={8}
        onPress={failed ? retry : onEdit}
        onLongPress={failed ? () => pressHaptic(discardCoverDraft, 'thud') : undefined}
        style={({ pressed }) => [styles.button, { bottom: lift }, pressed && styles.pressed]}
      >
        <Icon name={failed ? 'close' : 'camera'} size={16} color={C.white} />
        <Text {...dense} style={styles.words}>
          {words}
        </Text>
      </Pressable>
      {uploading && (
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${Math.max(4, progress * 100)}%` }]} />
        </View>
      )}
    </>
  );
}

/**
 * The button keeps fixed colours because it lies on a picture and not on the page; only the bar's
 * fill follows the theme.
 */
const useStyles = makeStyles((c) => ({
  button: {
    position: 'absolute',
    left: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 34,
    paddingHorizontal: 12,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(14,26,31,0.62)',
  },
  pressed: { opacity: 0.7 },
  words: { fontFamily: F.heavy, fontSize: 13, color: C.white },
  track: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 3, backgroundColor: 'rgba(14,26,31,0.3)' },
  fill: { height: 3, backgroundColor: c.primary },
}));
