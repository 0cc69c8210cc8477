import { Pressable, Text, View } from 'react-native';
import type { Post } from '@/core/records/post';
import { makeStyles } from '@/ui/theme';
import { F, postType } from '@/ui/tokens';
import { useKeyedState } from '@/ui/useKeyedState';
import { Quip, QUIP_EMOJI, useQuipText } from './Quip';
import { RichText } from './RichText';

const FOLDED_LINES = 7;
/** How many lines a text may take before it is folded, and how many letters go on one. */
const MAX_LINES = 9;
const LINE = 38;

const isLong = (text: string) =>
  text.split('\n').reduce((lines, line) => lines + Math.max(1, Math.ceil(line.length / LINE)), 0) > MAX_LINES;

interface PostWordsProps {
  post: Post;
  /** Its text without what a card below already says. */
  text: string;
  whole: boolean;
}

/** What the post says; a roast says it on the yellow block. */
export function PostWords({ post, text, whole }: PostWordsProps) {
  const styles = useStyles();
  const [open, setOpen] = useKeyedState(post.id, false);
  const folds = !whole && isLong(text);
  const lines = folds && !open ? FOLDED_LINES : undefined;
  const quipText = useQuipText();
  const { color } = quipText;
  return (
    <View>
      {post.type === 'roast' ? (
        <Quip>
          <RichText text={text} entities={post.entities} linkColor={color} buzzColor={color} emojiStyle={QUIP_EMOJI} numberOfLines={lines} style={quipText} />
        </Quip>
      ) : (
        <RichText text={text} entities={post.entities} numberOfLines={lines} style={styles.text} />
      )}
      {folds && (
        <Pressable role="button" hitSlop={10} onPress={() => setOpen(!open)} style={styles.more}>
          <Text style={styles.moreText}>{open ? 'Show less' : 'Show more'}</Text>
        </Pressable>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  text: { ...postType.body, color: c.text },
  more: { alignSelf: 'flex-start', paddingTop: 6 },
  moreText: { fontFamily: F.heavy, fontSize: 14, color: c.link },
}));
