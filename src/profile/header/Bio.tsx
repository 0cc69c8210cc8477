/*
 * Shows a profile's bio, shortened to a few lines with a toggle when it is long. Without a bio,
 * the owner gets a prompt that leads to editing, and other readers get nothing. Whether the text
 * is long is decided by bioNeedsMore from the text and LINES, not by measuring the layout.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { Profile } from '@/core/records/profile';
import { RichText } from '@/feed/RichText';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, makeThemed } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { bioNeedsMore } from '../other/otherProfile';
import { rmFor, useRM } from '../profilePalette';
import { goEditProfile } from './goEditProfile';

/**
 * Used both to decide whether a bio is long and to cut it, so the two can't drift apart.
 */
const LINES = 3;

// The accent as words: its green alone is too light to read on a white page.
const useLinkInk = makeThemed((c) => c.onPrimarySoft);

export function Bio({ p: { id, bio, bio_mentions }, own }: { p: Profile; own: boolean }) {
  const styles = useStyles();
  const { sub } = useRM();
  const linkInk = useLinkInk();
  // Keyed by profile id, so a bio opened on one profile doesn't leave the next one open.
  const [open, setOpen] = useKeyedState(id, false);
  if (!bio) {
    if (!own) return null;
    return (
      <PressScale accessibilityLabel="Add a bio" onPress={goEditProfile} style={styles.prompt}>
        <Icon name="edit" size={16} color={sub} />
        <Text maxFontSizeMultiplier={1.6} style={styles.promptWords}>
          Add a bio so people know your roast style
        </Text>
      </PressScale>
    );
  }
  // The line limit and the toggle hang on the same test. A bio that isn't judged long gets no
  // limit at all, so text is never cut without a way to see the rest.
  return (
    <View>
      <RichText
        text={bio}
        linkColor={linkInk}
        mentions={bio_mentions ?? undefined}
        numberOfLines={open || !bioNeedsMore(bio, LINES) ? undefined : LINES}
        maxFontSizeMultiplier={1.6}
        style={styles.bio}
      />
      {bioNeedsMore(bio, LINES) && (
        <Text
          role="button"
          accessibilityLabel={open ? 'Show less of the bio' : 'Show the full bio'}
          maxFontSizeMultiplier={1.6}
          onPress={() => {
            haptic.tap();
            setOpen(!open);
          }}
          style={styles.toggle}
        >
          {open ? 'Show less' : 'more'}
        </Text>
      )}
    </View>
  );
}

/**
 * The theme's own colours go unused here: text and secondary tones come from the profile palette
 * for the current light or dark scheme.
 */
const useStyles = makeStyles((_, scheme) => {
  const rm = rmFor(scheme);
  return {
    bio: { fontFamily: F.medium, fontSize: 15.5, lineHeight: 22, color: rm.text },
    toggle: { alignSelf: 'flex-start', paddingVertical: 6, fontFamily: F.heavy, fontSize: 14, color: rm.sub },
    prompt: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
    promptWords: { flex: 1, fontFamily: F.semi, fontSize: 14.5, color: rm.sub },
  };
});
