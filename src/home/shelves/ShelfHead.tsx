/*
 * Draws the heading line above a shelf, with the title on the left and a link on the right.
 */
import { Pressable, Text, View } from 'react-native';
import { dense, fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { slopFor, typo } from '@/ui/tokens';

interface ShelfHeadProps {
  title: string;
  more: string;
  /**
   * What a screen reader says for the link. It falls back to the visible text, so give it where
   * that text alone doesn't tell where the link leads, as with "See all".
   */
  moreLabel?: string;
  onMore: () => void;
}

/** Names a shelf, and leads to all that it shows a part of. */
export function ShelfHead({ title, more, moreLabel = more, onMore }: ShelfHeadProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text role="heading" {...fitOne()} style={styles.title}>
        {title}
      </Text>
      <Pressable role="link" aria-label={moreLabel} hitSlop={slopFor(MORE_H)} onPress={onMore}>
        <Text {...dense} style={styles.more}>
          {more}
        </Text>
      </Pressable>
    </View>
  );
}

/**
 * Read only when a head renders, by which time the module has run, so it may stand below its use.
 * It follows the link's line height, from which the extra touch area is worked out.
 */
const MORE_H = typo.captionStrong.lineHeight;

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 12, paddingHorizontal: 16, marginBottom: 10 },
  title: { ...typo.title3, flex: 1, color: c.text },
  more: { ...typo.captionStrong, color: c.link },
}));
