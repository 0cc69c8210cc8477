/*
 * Shows a bottom sheet for changing the avatar: two photo sources, a way back to the default and
 * two grids of mascots. AvatarSheet owns the modal and passes the rest to OpenSheet, which works
 * out from the current address what to mark and what to offer. The sheet saves nothing itself;
 * each choice goes out through a callback. Its tile sizes are computed from the window's width, so
 * the style values for padding and gap must agree with that sum.
 */
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, SlideInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AVATAR_SEEDS, MORE_SEEDS, mascotDpLocal } from '@/art/avatars/avatars';
import { IconCheck } from '@/art/glyphs';
import { Icon, type IconName } from '@/art/Icon';
import { avatarFor } from '@/core/rest/Api';
import { Avatar } from '@/ui/Avatar';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { MascotDisc } from '@/ui/MascotDisc';
import { OverlayModal } from '@/ui/layers/overlay';
import { makeStyles, useColors } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { avatarSeed, isUploadedAvatar } from './avatarRules';

interface AvatarSheetProps {
  visible: boolean;
  onClose: () => void;
  username: string;
  /** The address of the avatar on show. */
  current: string | null;
  /**
   * Called for a seed other than the current one; the current one just closes the sheet.
   */
  onPickSeed: (seed: string) => void;
  onCamera: () => void;
  onLibrary: () => void;
  /**
   * Offered when the avatar is not the default, for an uploaded photo as well as for a mascot.
   */
  onRemove: () => void;
}

const GAP = 10;
const PADDING = 16;
const WIDEST = 520;

/**
 * Brings in the backdrop, and in calm mode the sheet too, in place of the slide.
 */
const dimming = FadeIn.duration(180).reduceMotion(knowsCalm.reduceMotion);
const rising = SlideInDown.duration(260);

/** Where a new avatar may come from: the camera, the gallery or the app's mascots. */
export function AvatarSheet({ visible, onClose, ...choices }: AvatarSheetProps) {
  return (
    <OverlayModal visible={visible} transparent onRequestClose={onClose}>
      <OpenSheet onClose={onClose} {...choices} />
    </OverlayModal>
  );
}

function OpenSheet({ onClose, username, current, onPickSeed, onCamera, onLibrary, onRemove }: Omit<AvatarSheetProps, 'visible'>) {
  const styles = useStyles();
  const calm = useCalm();
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Decides the wording of the last action: a photo is removed, a mascot is reset.
  const uploaded = isUploadedAvatar(current);
  // No address at all and the address that avatarFor gives for this username both count as the
  // default; there is then nothing to remove.
  const isDefault = current === null || current === avatarFor(username);
  // Compared with each tile's seed to find the one to mark.
  const seed = avatarSeed(current);

  const columns = window.width >= 400 ? 6 : 5;
  // Takes off the sheet's padding (2 × 16), the grid's own (2 × 14) and the gaps. A window of 390
  // has 5 columns: (390 - 32 - 28 - 40) / 5 = 58. From 520 on the sheet stops growing: (520 - 32 -
  // 28 - 50) / 6 is 68.3, so 68. Rounding down keeps the last tile of a row from wrapping.
  const side = Math.floor((Math.min(window.width, WIDEST) - 32 - 28 - (columns - 1) * GAP) / columns);
  // A plain function that draws either list with the same side and mark, so both grids line up.
  const tiles = (seeds: readonly string[]) => (
    <View style={styles.tiles}>
      {seeds.map((each) => (
        <Tile
          key={each}
          seed={each}
          side={side}
          on={each === seed}
          onPress={() => {
            // A new seed goes to the parent and does not close the sheet here. Tapping the one in
            // use has nothing to save, so it gives a tick and closes.
            if (each !== seed) return onPickSeed(each);
            haptic.tick();
            onClose();
          }}
        />
      ))}
    </View>
  );

  // The backdrop comes first and the sheet is drawn over it, so a tap beside the sheet lands on
  // "Dismiss". The sheet takes at most 90% of the window's height and scrolls beyond that. Its
  // bottom padding is never below 20: an inset of 34 gives 42, none gives 12 + 8.
  return (
    <View accessibilityViewIsModal aria-modal style={styles.layer}>
      <Animated.View entering={dimming} style={styles.dim}>
        <Pressable role="button" aria-label="Dismiss" onPress={onClose} style={styles.fill} />
      </Animated.View>
      <Animated.View entering={calm ? dimming : rising} style={[styles.sheet, { maxHeight: 0.9 * window.height }]}>
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, 12) + 8 }]}>
          <View style={styles.head}>
            <Avatar seed={username} url={current} size={64} />
            <View style={styles.words}>
              <Text role="heading" style={styles.title}>
                Profile photo
              </Text>
              <Text style={styles.about}>Your DP is public. Anyone on Quipzy can see it.</Text>
            </View>
          </View>
          <View style={styles.actions}>
            <Action icon="camera" label="Take photo" onPress={onCamera} />
            <Action icon="image" label="Choose from gallery" onPress={onLibrary} />
            {!isDefault && (
              <Action
                danger
                icon="trash"
                label={uploaded ? 'Remove current photo' : 'Reset to default avatar'}
                onPress={onRemove}
              />
            )}
          </View>
          <Text role="heading" aria-level={2} style={styles.section}>
            CHOOSE AVATAR
          </Text>
          {tiles(AVATAR_SEEDS)}
          <Text role="heading" aria-level={2} style={styles.section}>
            MORE LOOKS
          </Text>
          {tiles(MORE_SEEDS)}
          <Pressable role="button" onPress={onClose} style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}>
            <Text {...dense} style={styles.cancelLabel}>
              Cancel
            </Text>
          </Pressable>
        </ScrollView>
      </Animated.View>
    </View>
  );
}

interface ActionProps {
  icon: IconName;
  label: string;
  danger?: boolean;
  onPress: () => void;
}

/**
 * `danger` changes just the colour, of icon and label alike. The haptic comes before onPress, so
 * it does not wait for what the handler does.
 */
function Action({ icon, label, danger = false, onPress }: ActionProps) {
  const styles = useStyles();
  const { text, onDangerSoft } = useColors();
  const color = danger ? onDangerSoft : text;
  return (
    <Pressable
      role="button"
      onPress={() => {
        haptic.tap();
        onPress();
      }}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    >
      <Icon name={icon} size={22} color={color} />
      <Text style={[styles.actionLabel, { color }]}>{label}</Text>
    </Pressable>
  );
}

interface TileProps {
  seed: string;
  side: number;
  on: boolean;
  onPress: () => void;
}

/**
 * The disc is 8 smaller than the tile: the border takes 2 on each side and another 2 stay free as
 * a ring. A tile of 58 holds a disc of 50. The mark is also in the label, so it does not rest on
 * colour alone.
 */
function Tile({ seed, side, on, onPress }: TileProps) {
  const styles = useStyles();
  const { textInverse } = useColors();
  return (
    <Pressable
      role="button"
      aria-selected={on}
      aria-pressed={on}
      aria-label={`${on ? 'Current' : 'Use'} avatar ${seed}`}
      onPress={onPress}
      style={({ pressed }) => [
        styles.tile,
        { width: side, height: side, borderRadius: side / 2 },
        on && styles.tileOn,
        pressed && styles.tilePressed,
      ]}
    >
      <MascotDisc avatar={mascotDpLocal(seed)} size={side - 8} />
      {on && (
        <View style={styles.badge}>
          <IconCheck size={11} color={textInverse} strokeWidth={3.5} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * Tiles carry a transparent border when off, so that turning one on changes its colour without
 * moving the mascot. GAP, PADDING and WIDEST are shared with the sum for the tile side, while the
 * grid's padding of 14 is written there as 28.
 */
const useStyles = makeStyles((c) => ({
  layer: { flex: 1, justifyContent: 'flex-end' },
  fill: { flex: 1 },
  dim: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: c.overlay },
  sheet: {
    width: '100%',
    maxWidth: WIDEST,
    alignSelf: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: c.elevated,
  },
  content: { gap: 14, padding: PADDING, paddingTop: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  title: { ...typo.title3, color: c.text },
  about: { ...typo.caption, color: c.textMuted },
  actions: { overflow: 'hidden', borderRadius: 18, backgroundColor: c.surface2 },
  action: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 18, paddingVertical: 10 },
  actionLabel: { flex: 1, fontFamily: F.heavy, fontSize: 16 },
  pressed: { backgroundColor: c.pressed },
  section: { ...typo.overline, paddingTop: 4, color: c.textMuted },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingHorizontal: 14 },
  tile: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: 'transparent' },
  tileOn: { borderColor: c.accent, backgroundColor: c.accentSoft },
  tilePressed: { transform: [{ scale: 0.92 }] },
  badge: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 2,
    borderColor: c.elevated,
    backgroundColor: c.accent,
  },
  cancel: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md, backgroundColor: c.surface2 },
  cancelLabel: { fontFamily: F.heavy, fontSize: 16, color: c.text },
}));
