/*
 * Shows a description cut to a few lines, with the original title above it if there is one. A
 * press anywhere on the block folds or unfolds it, not just one on the word below.
 */
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { buzzWarm } from '../../buzzWarm';

/**
 * The cut is by lines but the "More" label goes by length: 140 characters get no label, 141 do. A
 * shorter text that wraps past three lines is still cut, and a press still unfolds it.
 */
const FOLDED_LINES = 3;
/** Longer texts can be unfolded. */
const FITS = 140;

/** What a page's subject is about. */
export function Overview({ text, originalTitle }: { text: string; originalTitle: string | null }) {
  const styles = useStyles();
  const [open, setOpen] = useState(false);
  return (
    <Pressable role="button" aria-label={open ? 'Show less' : 'Read more'} aria-expanded={open} onPress={() => setOpen(!open)}>
      {originalTitle !== null && <Text style={styles.original}>{originalTitle}</Text>}
      <Text numberOfLines={open ? undefined : FOLDED_LINES} style={styles.text}>
        {text}
      </Text>
      {text.length > FITS && (
        <Text {...dense} style={styles.more}>
          {open ? 'Less' : 'More'}
        </Text>
      )}
    </Pressable>
  );
}

const useStyles = makeStyles((c, scheme) => ({
  original: { marginBottom: 2, fontFamily: F.heavy, fontSize: 14, lineHeight: 20, color: c.textMuted },
  text: { fontFamily: F.medium, fontSize: 15.5, lineHeight: 22, color: c.textBody },
  more: { paddingTop: 4, fontFamily: F.heavy, fontSize: 14, lineHeight: 20, color: buzzWarm(scheme, c).hotInk },
}));
