/*
 * Fills the message area while there are no messages to draw: grey bubbles while loading, or a
 * card with a face, a title and a sentence. Both parts are plain output of their props and keep no
 * state.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ReactionIcon } from '@/feed/ReactionIcon';
import { Skeleton } from '@/ui/Skeleton';
import { makeStyles } from '@/ui/theme';
import { radius, typo } from '@/ui/tokens';

/**
 * Each width is also the React key of its bubble, so no two may be equal. The index picks the
 * side: 50% and 40% stand at the left, 65% at the right.
 */
const WIDTHS = ['50%', '65%', '40%'] as const;

/** Where messages are about to show. */
export function LoadingMessages() {
  const styles = useStyles();
  return (
    <View style={styles.bubbles}>
      {WIDTHS.map((width, i) => (
        <View key={width} style={i % 2 ? styles.mine : styles.theirs}>
          <Skeleton w={width} h={40} r={20} />
        </View>
      ))}
    </View>
  );
}

interface NoMessagesProps {
  /** They couldn't be asked for. */
  offline: boolean;
  /** Says how to begin. */
  children: ReactNode;
}

/** What a chat without messages says. */
export function NoMessages({ offline, children }: NoMessagesProps) {
  // Being offline replaces all three parts of the card, so the caller's children show only when
  // offline is false.
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <ReactionIcon r={offline ? 'sad' : 'laugh'} size={84} />
      <Text style={styles.title}>{offline ? 'Hmm, no signal' : 'Say hi'}</Text>
      <Text style={styles.body}>
        {offline ? "Couldn't load this chat. We'll keep trying." : children}
      </Text>
    </View>
  );
}

/**
 * The placeholder bubbles are pushed to the lower end of the space they fill.
 */
const useStyles = makeStyles((c) => ({
  bubbles: { flex: 1, justifyContent: 'flex-end', gap: 12, padding: 12 },
  theirs: { alignItems: 'flex-start' },
  mine: { alignItems: 'flex-end' },
  card: { alignSelf: 'center', maxWidth: 320, alignItems: 'center', gap: 6, margin: 24, padding: 24, borderRadius: radius.xl, backgroundColor: c.surface },
  title: { ...typo.title3, color: c.text },
  body: { ...typo.caption, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.textMuted },
}));
