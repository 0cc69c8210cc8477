/*
 * Draws the user's avatar as a button that follows the avatar draft through idle, uploading and
 * error. Picture chooses what to show from the draft's preview and the session's address, and a
 * veil with a ring or a failure note lies over it. The draft is shared state read by both
 * EditableAvatar and Picture, so they change together. A tap normally calls onPress; after a
 * failure it retries, and a long press discards the draft.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { localAvatarForUrl } from '@/art/avatars/avatars';
import { Icon } from '@/art/Icon';
import { useSession } from '@/core/session/SessionProvider';
import { Avatar } from '@/ui/Avatar';
import { haptic } from '@/ui/touch/haptic';
import { MascotDisc } from '@/ui/MascotDisc';
import { useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { discardAvatarDraft, retryAvatarUpload, useAvatarDraft } from './avatarPhoto';
import { isUploadedAvatar } from './avatarRules';
import { ReplaceImage } from './ReplaceImage';
import { useReplaceMotion } from './useReplaceMotion';

interface EditableAvatarProps {
  size?: number;
  onPress: () => void;
  /** Shows the little camera. */
  badge?: boolean;
  /** Around the camera: the colour that the avatar stands on. */
  borderColor?: string;
}

/** Below this there is no room for words. */
const ROOM_FOR_WORDS = 56;
const BADGE = 26;

/** The own avatar with whatever is happening to it. */
export function EditableAvatar({ size = 86, onPress, badge = true, borderColor }: EditableAvatarProps) {
  const { avatarRing, accent, textInverse } = useColors();
  const { refreshMe } = useSession();
  const { status, progress, error, doneAt, failedAt } = useAvatarDraft();
  // Both times come from the draft, so the motion answers to the end of an upload and not to the
  // tap that began it.
  const motion = useReplaceMotion(doneAt, failedAt);
  const failed = status === 'error';
  const percent = Math.round(100 * progress);
  // The error loses one trailing full stop because the sentence adds its own: "No network." reads
  // "Upload failed: No network. Tap to retry."
  const label = {
    idle: 'Change profile photo',
    uploading: `Uploading photo, ${percent} percent`,
    error: `Upload failed: ${(error ?? '').replace(/\.$/, '')}. Tap to retry.`,
  }[status];

  // While the draft is in error a tap does not reach onPress; discarding it is the way back to
  // choosing another photo. The retry gets refreshMe so that the session can catch up with the new
  // avatar.
  const press = () => {
    haptic.tap();
    if (failed) retryAvatarUpload(refreshMe);
    else onPress();
  };
  const discard = () => {
    haptic.thud();
    discardAvatarDraft();
  };
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={6}
      onPress={press}
      onLongPress={failed ? discard : undefined}
      style={({ pressed }) => [{ width: size, height: size }, pressed && styles.pressed]}
    >
      <Animated.View style={[styles.circle, { borderRadius: size / 2 }, motion]}>
        <Picture size={size} />
        {status === 'uploading' && <Uploading size={size} progress={progress} percent={percent} />}
        {failed && (
          <View style={[styles.veil, styles.failed]}>
            <Text allowFontScaling={false} style={styles.word}>
              {size < ROOM_FOR_WORDS ? '!' : 'Tap to retry'}
            </Text>
          </View>
        )}
      </Animated.View>
      {badge && status === 'idle' && (
        <View style={[styles.badge, { backgroundColor: accent, borderColor: borderColor ?? avatarRing }]}>
          <Icon name="camera" size={14} color={textInverse} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * Reads the draft itself and takes just the size from its parent.
 */
function Picture({ size }: { size: number }) {
  const { mediaPlaceholder } = useColors();
  const { me } = useSession();
  const { status, preview: picked, doneAt } = useAvatarDraft();
  // After a failure the preview gives way to the saved avatar, which then lies under the red veil.
  const preview = status === 'error' ? null : picked;
  const url = preview ?? me?.avatar_url ?? null;
  // A photo just saved stays in the view that showed its preview, so that nothing flashes between the two.
  if (preview ? !preview.startsWith('https:') : doneAt > 0 && isUploadedAvatar(url)) {
    // Reached with a preview that is not an https: address, or with an uploaded avatar once a save
    // has succeeded. Both return the same elements, so ReplaceImage keeps its state and can fade
    // from one to the other.
    return (
      <View style={[styles.fill, { backgroundColor: mediaPlaceholder }]}>
        <ReplaceImage uri={url!} />
      </View>
    );
  }
  // An https: preview falls through to here. If it belongs to a mascot the app carries, the local
  // art is drawn; otherwise Avatar gets the address.
  const mascot = localAvatarForUrl(preview);
  if (mascot) return <MascotDisc avatar={mascot} size={size} />;
  return <Avatar seed={me?.username ?? 'roaster'} url={url} size={size} />;
}

function Uploading({ size, progress, percent }: { size: number; progress: number; percent: number }) {
  // 5% of the size but at least 3: an avatar of 86 gets 4.3, one of 40 gets 3.
  const stroke = Math.max(3, size * 0.05);
  // A stroke straddles its path, so the radius gives up half of it; otherwise the outer half would
  // be cut off at the edge.
  const ring = { cx: size / 2, cy: size / 2, r: size / 2 - stroke / 2, strokeWidth: stroke, fill: 'none' };
  // The ring's length, the unit for the dash. At size 86 the radius is 40.85 and the length about
  // 256.7, so a progress of 0.25 draws about 64.2. At least 4% is drawn, to show something at 0,
  // and the rotation by -90 degrees starts it at the top.
  const around = 2 * Math.PI * ring.r;
  return (
    <View style={[styles.veil, styles.uploading]}>
      <Svg width={size} height={size} style={styles.fill}>
        <Circle {...ring} stroke="rgba(255,255,255,0.35)" />
        <Circle
          {...ring}
          stroke="#FFFFFF"
          strokeLinecap="round"
          strokeDasharray={[around * Math.max(0.04, progress), around]}
          transform={`rotate(-90 ${size / 2} ${size / 2})`}
        />
      </Svg>
      {size >= ROOM_FOR_WORDS && (
        <Text allowFontScaling={false} style={styles.word}>
          {percent}%
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pressed: { transform: [{ scale: 0.96 }] },
  fill: StyleSheet.absoluteFill,
  circle: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  uploading: { backgroundColor: 'rgba(0,0,0,0.35)' },
  failed: { backgroundColor: 'rgba(163,23,29,0.55)' },
  word: { paddingHorizontal: 6, textAlign: 'center', fontFamily: F.heavy, fontSize: 13, color: '#FFFFFF' },
  badge: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE / 2,
    borderWidth: 2,
  },
});
