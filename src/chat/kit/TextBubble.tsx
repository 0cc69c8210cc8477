/*
 * Draws a text message as a bubble in the colours of its side, with the quoted message on top if
 * it is a reply. The text itself goes to Highlighted, which receives the search words, the tags
 * switch and the link colour. Side and place in the run pick the styles; the bubble has no state
 * or press handling of its own.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import type { ReplyQuote } from '../messages/replyQuote';
import { CHAT_PALETTES, useChatPalette } from './chatPalettes';
import { Highlighted } from './Highlighted';

interface TextBubbleProps {
  text: string;
  mine: boolean;
  /** What it answers. */
  quote?: ReplyQuote | null;
  /** What is being searched for. */
  q?: string;
  /** The last of a run points at who said it. */
  last?: boolean;
  /** Also its mentions and hashtags are live. */
  tags?: boolean;
}

/**
 * Without last the bubble counts as the end of its run, so a single bubble gets its pointed corner
 * without asking.
 */
export function TextBubble({ text, mine, quote, q, last = true, tags }: TextBubbleProps) {
  const styles = useStyles();
  const { mineLink } = useChatPalette();
  // False for the other side, which style arrays ignore. It stands last wherever it is used, so
  // that its ink replaces the default text colours and the quote's colours.
  const onMine = mine && styles.onMine;
  return (
    <View style={[styles.bubble, mine ? styles.mine : styles.theirs, last && (mine ? styles.myCorner : styles.theirCorner)]}>
      {quote && (
        <View style={[styles.quote, mine ? styles.quoteMine : styles.quoteTheirs]}>
          <Text numberOfLines={1} style={[styles.quoteName, onMine]}>
            @{quote.username}
          </Text>
          <Text numberOfLines={2} style={[styles.quoteText, onMine]}>
            {quote.text}
          </Text>
        </View>
      )}
      {text !== '' && <Highlighted text={text} q={q} tags={tags} style={[styles.text, onMine]} linkColor={mine ? mineLink : undefined} />}
    </View>
  );
}

/**
 * Replaces the radius of 20 at one bottom corner of the last bubble in a run: right for own
 * messages, left for theirs.
 */
const CORNER = 6;

/**
 * Styles are built per scheme and so read the palette by scheme instead of through the hook. The
 * quote's margin of -5 pulls it into the bubble's padding of 14, leaving 9 at each side.
 */
const useStyles = makeStyles((c, scheme) => {
  const p = CHAT_PALETTES[scheme];
  return {
    bubble: { maxWidth: '100%', borderRadius: 20, paddingHorizontal: 14, paddingVertical: 9, borderBottomWidth: 3 },
    mine: { borderColor: p.mineLedge, backgroundColor: p.mineBg },
    theirs: { borderWidth: 1.5, borderBottomWidth: 3, borderColor: p.theirsBorder, backgroundColor: p.theirsBg },
    myCorner: { borderBottomRightRadius: CORNER },
    theirCorner: { borderBottomLeftRadius: CORNER },
    text: { fontFamily: F.semi, fontSize: 16, lineHeight: 21, color: c.text },
    onMine: { color: p.mineInk },
    quote: { marginHorizontal: -5, marginBottom: 6, paddingHorizontal: 9, paddingVertical: 5, borderLeftWidth: 4, borderRadius: 10 },
    quoteMine: { borderColor: p.mineQuoteBar, backgroundColor: p.mineQuoteBg },
    quoteTheirs: { borderColor: p.theirsQuoteBar, backgroundColor: p.theirsQuoteBg },
    quoteName: { fontFamily: F.black, fontSize: 12.5, lineHeight: 17, color: p.theirsQuoteName },
    quoteText: { fontFamily: F.semi, fontSize: 13, lineHeight: 17, color: p.theirsQuoteText },
  };
});
