import { memo } from 'react';
import { View } from 'react-native';
import Animated, { FadeIn, FadeInDown, FadeOut } from 'react-native-reanimated';
import type { Comment } from '@/core/records/comment';
import { useCalm } from '@/ui/calm';
import { makeStyles } from '@/ui/theme';
import { feedTokens } from '@/ui/tokens';
import { CommentRow, type CommentRowProps } from './CommentRow';

interface ReplyThreadProps extends Omit<CommentRowProps, 'c' | 'small'> {
  reply: Comment;
  /** Replies that were just written here: they make an entrance. */
  fresh: ReadonlySet<string>;
  /** The one that may be deleted next. The others just go when the list uses their row for another. */
  leaving: string | null;
}

const fadeIn = FadeIn.duration(200);
const fadeOut = FadeOut.duration(150);

/** A reply with the replies to it. */
export const ReplyThread = memo(function ReplyThread({ reply, fresh, leaving, ...actions }: ReplyThreadProps) {
  const styles = useStyles();
  const calm = useCalm();
  const enters = (id: string) => !calm && fresh.has(id);
  const exiting = (id: string) => (id === leaving ? fadeOut : undefined);
  return (
    <Animated.View entering={enters(reply.id) ? FadeInDown : undefined} exiting={exiting(reply.id)} style={styles.thread}>
      <CommentRow c={reply} {...actions} />
      {reply.replies.length > 0 && (
        <View style={styles.nested}>
          {reply.replies.map((nested) => (
            <Animated.View key={nested.id} entering={enters(nested.id) ? fadeIn : undefined} exiting={exiting(nested.id)}>
              <CommentRow c={nested} small {...actions} />
            </Animated.View>
          ))}
        </View>
      )}
    </Animated.View>
  );
});

const useStyles = makeStyles((c) => ({
  thread: { paddingHorizontal: feedTokens.padX, paddingBottom: 4 },
  nested: { marginLeft: 46, paddingLeft: 12, borderLeftWidth: 2, borderLeftColor: c.divider },
}));
