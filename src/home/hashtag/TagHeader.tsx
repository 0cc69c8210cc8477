/*
 * Draws the bar at the top of a hashtag's screen: a back button, a decorative badge, and the tag
 * above a line of counts. It holds no state; the caller composes the counts and passes them in as
 * finished text.
 */
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconChevronLeft } from '@/art/glyphs';
import { fitOne } from '@/ui/fitText';
import { goBack } from '@/ui/goBack';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';

interface TagHeaderProps {
  /**
   * Without the number sign, which the title puts in front.
   */
  tag: string;
  /** What there is to see. */
  counts: string;
}

export function TagHeader({ tag, counts }: TagHeaderProps) {
  const styles = useStyles();
  const { text } = useColors();
  // The bar pads itself by this inset plus 6, so its background reaches the screen's top edge
  // while its content stays below the status area.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top + 6 }]}>
      <Pressable role="button" aria-label="Back" hitSlop={12} onPress={() => goBack('/')} style={styles.back}>
        <IconChevronLeft size={24} color={text} />
      </Pressable>
      <View aria-hidden style={styles.badge}>
        <Text allowFontScaling={false} style={styles.hash}>
          #
        </Text>
      </View>
      <View style={styles.words}>
        <Text {...fitOne(0.8)} role="heading" style={styles.title}>
          #{tag}
        </Text>
        <Text numberOfLines={1} style={styles.counts}>
          {counts}
        </Text>
      </View>
    </View>
  );
}

/**
 * The badge is a fixed 42 points, which is why its sign ignores the phone's text size. The words
 * take the remaining width, and their minWidth of 0 lets long text shrink instead of pushing the
 * row wider.
 */
const useStyles = makeStyles((c) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingLeft: 4,
    paddingRight: 16,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderBottomColor: c.divider,
    backgroundColor: c.surface,
  },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm, backgroundColor: c.blueSoft },
  hash: { fontFamily: F.display, fontSize: 24, color: c.onBlueSoft },
  words: { flex: 1, minWidth: 0 },
  title: { ...typo.title3, color: c.text },
  counts: { ...typo.caption, color: c.textMuted },
}));
