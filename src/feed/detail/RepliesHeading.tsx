/*
 * Renders the line above the replies: how many there are, and a button that switches their order.
 * It keeps no state, so a press only reports the other order to the caller, which sorts and passes
 * the new order back in.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { compact } from '@/ui/format';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles, useColors } from '@/ui/theme';
import { feedTokens, slopFor, typo } from '@/ui/tokens';

export type ReplyOrder = 'relevant' | 'newest';
/**
 * Both the visible label and the spoken one come from here, so they can't drift apart. A new order
 * needs a word here.
 */
const WORDS = { relevant: 'Relevant', newest: 'Newest' };

/**
 * A count of 0 gives the bare "Replies", 1 gives "1 reply" and 2 gives "2 replies". The number
 * itself is shortened by compact.
 */
export const repliesTitle = (count: number) => (count === 0 ? 'Replies' : `${compact(count)} ${count === 1 ? 'reply' : 'replies'}`);

interface RepliesHeadingProps {
  count: number;
  /** Left out where there is nothing to sort. */
  order?: ReplyOrder;
  onOrder: (order: ReplyOrder) => void;
}

export function RepliesHeading({ count, order, onOrder }: RepliesHeadingProps) {
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <View style={styles.row}>
      <Text role="heading" style={styles.title}>
        {repliesTitle(count)}
      </Text>
      {order && (
        <Pressable
          role="button"
          aria-label={`Sort replies: ${WORDS[order]}`}
          accessibilityHint="Switches between relevant and newest replies"
          hitSlop={slopFor(36)}
          onPress={() => {
            haptic.tick();
            // Flipping works because there are just two orders; a third would need a real choice
            // here.
            onOrder(order === 'relevant' ? 'newest' : 'relevant');
          }}
          style={styles.sort}
        >
          <Text style={styles.word}>{WORDS[order]}</Text>
          <Icon name="chevron-down" size={14} color={textMuted} />
        </Pressable>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 8,
    paddingHorizontal: feedTokens.padX,
  },
  title: { ...typo.headline, flexShrink: 1, color: c.text },
  sort: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 4 },
  word: { ...typo.captionStrong, color: c.textMuted },
}));
