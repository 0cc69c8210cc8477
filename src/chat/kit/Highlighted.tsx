import { type StyleProp, Text, type TextStyle } from 'react-native';
import { RichText } from '@/feed/RichText';
import { makeStyles } from '@/ui/theme';
import { highlightParts } from '../messages/chatSearch';

interface HighlightedProps {
  text: string;
  /** What is being searched for. */
  q?: string;
  /** Also its mentions and hashtags are live. */
  tags?: boolean;
  style?: StyleProp<TextStyle>;
  linkColor?: string;
}

/** What somebody wrote, with the hits of a search marked. Without any, its links are live. */
export function Highlighted({ text, q = '', tags = false, style, linkColor }: HighlightedProps) {
  const styles = useStyles();
  const parts = highlightParts(text, q);
  if (!parts.some(({ hit }) => hit)) return <RichText text={text} tags={tags} linkColor={linkColor} style={style} />;
  return (
    <Text style={style}>
      {parts.map((part, i) => (part.hit ? <Text key={i} style={styles.hit}>{part.text}</Text> : part.text))}
    </Text>
  );
}

const useStyles = makeStyles((c) => ({
  hit: { borderRadius: 3, color: c.ink, backgroundColor: '#FFE45C' },
}));
