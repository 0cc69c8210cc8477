/*
 * Draws a card with an icon tile, two lines of text and a chevron, and opens a route when pressed.
 * It keeps no state and works nothing out: overviewSections hands it finished text and a path,
 * once for a chat and once for a game. What should be made ready early comes in through the
 * optional press-in callback.
 */
import type { Href } from 'expo-router';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { pushOnce } from '@/nav/pushOnce';
import { fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { ORANGE } from '../../board/boardColors';
import { buzzWarm } from '../../buzzWarm';

interface CompanionRowProps {
  icon: ReactNode;
  label: string;
  title: string;
  line: string;
  /**
   * Cast to the router's type at the press, so the compiler doesn't check that the route exists.
   * The caller has to, as overviewSections does with hasScreen and isPlayable.
   */
  href: string;
  onPressIn?: () => void;
}

/** Leads to what belongs to a page: its group or its game. */
export function CompanionRow({ icon, label, title, line, href, onPressIn }: CompanionRowProps) {
  const styles = useStyles();
  return (
    <PressScale role="link" aria-label={label} onPressIn={onPressIn} onPress={() => pushOnce(href as Href)} style={styles.row}>
      <View style={styles.tile}>{icon}</View>
      <View style={styles.words}>
        <Text {...fitOne(0.85, 1.3)} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.line}>
          {line}
        </Text>
      </View>
      <Text maxFontSizeMultiplier={1} style={styles.more}>
        ›
      </Text>
    </PressScale>
  );
}

/**
 * The text column takes the width left between tile and chevron; its zero minWidth lets long text
 * shrink to that on the web too.
 */
const useStyles = makeStyles((c, scheme) => ({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: radius.lg,
    borderColor: buzzWarm(scheme, c).line,
    backgroundColor: c.surface,
  },
  tile: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: `${ORANGE}1F` },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  line: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: c.textMuted },
  more: { fontFamily: F.heavy, fontSize: 22, color: c.textMuted },
}));
