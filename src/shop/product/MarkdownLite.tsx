/*
 * Draws a small markdown dialect as native text. The parser cuts the text into headings,
 * paragraphs and lists, which are drawn in their order, and one helper turns the spans of each
 * into nested Text. Being memoised, it does not parse again when a parent renders with the same
 * text.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import { type MarkdownBlock, parseMarkdownLite } from './markdownLite';

/**
 * Taken from the paragraph block, but headings and list items go through the same helper, so their
 * spans must keep this shape.
 */
type Spans = Extract<MarkdownBlock, { type: 'p' }>['spans'];

/** The light markdown of descriptions and rules. */
export const MarkdownLite = memo(function MarkdownLite({ text }: { text: string }) {
  const styles = useStyles();
  // Nested Text inherits the style around it, so a span only has to add its bold.
  const run = (spans: Spans): ReactNode =>
    // A text's runs never change places.
    spans.map((span, i) => (
      <Text key={i} style={span.bold && styles.bold}>
        {span.text}
      </Text>
    ));
  return (
    <View style={styles.blocks}>
      {parseMarkdownLite(text).map((block, i) => {
        if (block.type === 'h') {
          return (
            <Text key={i} role="heading" style={[styles.heading, block.level === 1 && styles.large]}>
              {run(block.spans)}
            </Text>
          );
        }
        if (block.type === 'p') {
          return (
            <Text key={i} style={styles.body}>
              {run(block.spans)}
            </Text>
          );
        }
        // Only lists are left here, which is what gives the block its items; a new block type
        // needs its own branch above. Numbers come from the position, so the third item shows 3.
        return (
          <View key={i} style={styles.list}>
            {block.items.map((item, n) => (
              <View key={n} style={styles.item}>
                <Text style={styles.body}>{block.type === 'ul' ? '•' : `${n + 1}.`}</Text>
                <Text style={[styles.body, styles.words]}>{run(item)}</Text>
              </View>
            ))}
          </View>
        );
      })}
    </View>
  );
});

const useStyles = makeStyles((c) => ({
  blocks: { gap: 8 },
  list: { gap: 4 },
  item: { flexDirection: 'row', gap: 8 },
  words: { flex: 1 },
  body: { fontFamily: F.medium, fontSize: 15, lineHeight: 22, color: c.textBody },
  bold: { fontFamily: F.heavy, color: c.text },
  heading: { ...typo.headline, fontSize: 16, color: c.text },
  large: { fontSize: 18, lineHeight: 24 },
}));
