/*
 * Shows one line of the room's feed as a found answer, a near miss or plain talk, and renders
 * again only when `line` or `found` changes.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { P } from '@/games/rooms/stage/stageLook';
import { F } from '@/ui/tokens';
import type { PartyFeedLine } from './usePartyRoom';

interface FeedLineProps {
  line: PartyFeedLine;
  /** What somebody did who found the answer. */
  found: string;
}

/**
 * `correct` is asked before `close`, so a line with both reads as found. That wording leaves out
 * `text`, which keeps the answer itself from those still guessing, and a near miss shows its text
 * without the name.
 */
export const FeedLine = memo(function FeedLine({ line: { name, text, correct, close }, found }: FeedLineProps) {
  return (
    <Animated.Text entering={FadeIn.duration(200)} numberOfLines={2} style={[styles.line, correct && styles.right, close && styles.close]}>
      {correct ? (
        `✅ ${name} ${found}`
      ) : close ? (
        `🔥 “${text}” is so close!`
      ) : (
        <>
          <Text style={styles.dim}>{name}: </Text>
          {text}
        </>
      )}
    </Animated.Text>
  );
});

const styles = StyleSheet.create({
  line: { fontFamily: F.bold, fontSize: 14.5, lineHeight: 20, color: '#FFFFFF' },
  dim: { color: P.dim },
  right: { fontFamily: F.black, color: '#A5ED6E' },
  close: { color: P.warn },
});
