/*
 * Fills the page with a mascot, a heading and one line, all centred, and puts what the caller
 * passes as children beneath. Colours come from the theme through a hook, so both components fetch
 * their styles while rendering.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Mascot } from '@/art/mascot/Mascot';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';

interface MatchMessageProps {
  rasa: 'adbhuta' | 'veera';
  title: string;
  line: string;
  /** What can be done about it. */
  children?: ReactNode;
}

/** In place of a page of Roast Match that has nothing else to show. */
export function MatchMessage({ rasa, title, line, children }: MatchMessageProps) {
  const styles = useStyles();
  return (
    <View style={styles.message}>
      <Mascot rasa={rasa} size={110} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <MatchLine>{line}</MatchLine>
      {children}
    </View>
  );
}

/**
 * Accepts a single string. Text mixed with values in JSX would arrive as an array, so join it in a
 * template literal first.
 */
export function MatchLine({ children }: { children: string }) {
  const styles = useStyles();
  return <Text style={styles.line}>{children}</Text>;
}

const useStyles = makeStyles((c) => ({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  title: { ...typo.title3, textAlign: 'center', color: c.text },
  line: { ...typo.caption, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.textMuted },
}));
