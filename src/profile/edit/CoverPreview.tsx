/*
 * Shows the user's own cover together with the state of an upload: the picture or an invitation to
 * add one, a chip with the progress, and a bar at the bottom when the upload has failed. The state
 * comes from the cover draft, which is kept outside this component, so the preview only reads it.
 * A press on the cover opens the editor, or tries the upload again after a failure.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { displayedImage } from '@/core/session/ownProfile';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, radius } from '@/ui/tokens';
import { retryCoverUpload, useCoverDraft } from '../photos/coverPhoto';
import type { Reload } from '../photos/photoDraft';
import { ReplaceImage } from '../photos/ReplaceImage';
import { formText } from './Card';

interface CoverPreviewProps {
  /** The address of the stored cover. */
  remote: string | null;
  /**
   * Called for a press on the cover, except after a failed upload, when the same press retries.
   */
  onOpen: () => void;
  /**
   * Needed here only for a retry, which hands it on to the upload.
   */
  onSaved: Reload;
}

/**
 * The gradient of an empty cover runs from corner to corner. The points stand outside the
 * component, so each render passes the same objects.
 */
const TOP_LEFT = { x: 0, y: 0 };
const BOTTOM_RIGHT = { x: 1, y: 1 };

/** The own cover with whatever is happening to it; a press changes it. */
export function CoverPreview({ remote, onOpen, onSaved }: CoverPreviewProps) {
  const styles = useStyles();
  const colors = useColors();
  const draft = useCoverDraft();
  // progress is a fraction from 0 to 1: 0.374 is written as 37%. The bar is never narrower than
  // 4%, so at 0.01 the chip says 1% while the bar already shows a visible start.
  const { status, progress, doneAt, failedAt } = draft;
  // Chosen from the stored cover and the draft together. Without a picture the gradient, the word
  // 'Add' and another label for screen readers take over.
  const picture = displayedImage(remote, draft);
  const uploading = status === 'uploading';
  const failed = status === 'error';

  // Shared by the cover itself and by the Retry button. That button lies beside the large
  // Pressable and not within it, so one press can't set off both.
  const retry = () => {
    haptic.tap();
    retryCoverUpload(onSaved);
  };
  return (
    <View style={styles.cover}>
      <Pressable
        role="button"
        aria-label={picture ? 'Cover photo. Tap to change or remove' : 'Add a cover photo'}
        onPress={failed ? retry : onOpen}
        style={StyleSheet.absoluteFill}
      >
        {picture ? (
          <ReplaceImage uri={picture} doneAt={doneAt} failedAt={failedAt} />
        ) : (
          <LinearGradient
            colors={[colors.pinkSoft, colors.yellowSoft, colors.blueSoft]}
            start={TOP_LEFT}
            end={BOTTOM_RIGHT}
            style={styles.empty}
          >
            <Icon name="image" size={26} color={colors.text} />
            <Text {...formText} style={styles.invite}>
              Add a cover
            </Text>
            <Text {...formText} style={styles.shape}>
              16:9 · your vibe, your banner
            </Text>
          </LinearGradient>
        )}
        <View style={styles.chip}>
          {uploading ? <ActivityIndicator size={14} color={colors.white} /> : <Icon name="camera" size={15} color={colors.white} />}
          <Text {...formText} style={styles.chipText}>
            {uploading ? `${Math.round(100 * progress)}%` : picture ? 'Edit' : 'Add'}
          </Text>
        </View>
        {uploading && (
          <View style={styles.track}>
            <View style={[styles.done, { width: `${Math.max(4, 100 * progress)}%` }]} />
          </View>
        )}
      </Pressable>
      {failed && (
        <View aria-live="polite" style={styles.failure}>
          <Text {...formText} style={styles.failureText}>
            Upload failed. Your old cover is back.
          </Text>
          <Pressable role="button" aria-label="Retry cover upload" hitSlop={8} onPress={retry} style={styles.retry}>
            <Icon name="refresh" size={16} color={colors.onDangerSoft} />
            <Text {...formText} style={styles.retryText}>
              Retry
            </Text>
          </Pressable>
        </View>
      )}
    </View>
  );
}

/**
 * The failure bar starts its text at 112 to clear the avatar that EditProfile lays over the lower
 * edge: by the numbers there it begins at 12 and takes 86 plus a ring of 4 on both sides, so it
 * ends at 106. Change them together. The dark see-through backgrounds keep the white chip and the
 * progress track readable on any picture.
 */
const useStyles = makeStyles((c) => ({
  cover: { aspectRatio: 16 / 9, overflow: 'hidden', borderRadius: radius.lg, backgroundColor: c.mediaPlaceholder },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, paddingBottom: 24 },
  invite: { fontFamily: F.display, fontSize: 18, color: c.text },
  shape: { fontFamily: F.semi, fontSize: 13, color: c.textBody },
  chip: {
    position: 'absolute',
    top: 10,
    right: 10,
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(9,18,22,0.72)',
  },
  chipText: { fontFamily: F.heavy, fontSize: 13, color: c.white },
  track: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 5, backgroundColor: 'rgba(9,18,22,0.5)' },
  done: { height: 5, backgroundColor: c.primary },
  failure: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    minHeight: minTouch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingLeft: 112,
    paddingRight: 12,
    paddingVertical: 6,
    backgroundColor: c.dangerSoft,
  },
  failureText: { flex: 1, fontFamily: F.bold, fontSize: 13, lineHeight: 17, color: c.onDangerSoft },
  retry: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  retryText: { fontFamily: F.black, fontSize: 14, color: c.onDangerSoft },
}));
