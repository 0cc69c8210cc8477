/*
 * Shows the tags somebody picked, and gives the owner a way to change them. An empty list splits
 * by reader: the owner gets a prompt to add some, anybody else gets nothing at all. Both the
 * prompt and the edit button lead to goEditProfile.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { TopicTags } from '@/feed/topics/TopicTags';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useTheme } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { rmFor, useRM } from '../profilePalette';
import { goEditProfile } from './goEditProfile';

/**
 * Passed to TopicTags as max; the whole list goes along with it, so any cutting is left to that
 * component.
 */
const SHOWN = 6;

/** What somebody likes to be roasted about. */
export function Interests({ tags, own }: { tags: readonly string[]; own: boolean }) {
  // The hooks stand before the early returns below, because React needs them called in the same
  // order on every render, even when tags goes from empty to filled.
  const styles = useStyles();
  const { sub, text } = useRM();
  const { isDark } = useTheme();
  if (tags.length === 0) {
    // Returning null, and not an empty view, also spares the gap that the parent column would put
    // around it.
    if (!own) return null;
    return (
      <PressScale accessibilityLabel="Add interests" onPress={goEditProfile} style={styles.prompt}>
        <Icon name="plus" size={16} color={sub} />
        <Text maxFontSizeMultiplier={1.4} style={styles.promptWords}>
          Add interests so people can roast you right
        </Text>
        <Icon name="chevron-right" size={16} color={sub} />
      </PressScale>
    );
  }
  // Tags take all the width that the edit button leaves. The button is aligned to the top, so it
  // stays by the first row when the tags wrap.
  return (
    <View style={styles.row}>
      <View role="group" accessibilityLabel="Interests" style={styles.tags}>
        <TopicTags tags={tags} max={SHOWN} tone={isDark ? 'dark' : 'light'} />
      </View>
      {own && (
        <PressScale accessibilityLabel="Edit interests" hitSlop={slopFor(32)} onPress={goEditProfile} style={styles.edit}>
          <Icon name="edit" size={13} color={text} />
          <Text maxFontSizeMultiplier={1.3} style={styles.editWord}>
            Edit
          </Text>
        </PressScale>
      )}
    </View>
  );
}

const useStyles = makeStyles((_, scheme) => {
  // The edit button's minHeight of 32 is the same number given to slopFor above; change both
  // together, or the touch area no longer fits the drawn size. The prompt is 48 high and goes
  // without extra slop.
  const rm = rmFor(scheme);
  return {
    row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
    tags: { flex: 1 },
    edit: {
      minHeight: 32,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 5,
      paddingHorizontal: 12,
      borderRadius: radius.pill,
      backgroundColor: rm.surface2,
    },
    editWord: { fontFamily: F.heavy, fontSize: 13, color: rm.text },
    prompt: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      paddingHorizontal: 14,
      borderRadius: radius.md,
      backgroundColor: rm.surface2,
    },
    promptWords: { flex: 1, paddingVertical: 8, fontFamily: F.semi, fontSize: 14, color: rm.text },
  };
});
