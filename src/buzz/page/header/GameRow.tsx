/*
 * Draws a card that opens a game suggested beside a page. The game's id is turned into a title for
 * the texts and into a route at the press, while the emoji and the page's name are shown as they
 * come. The props are three plain strings, so the memo skips a render whenever their values are
 * equal.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { gameRoute } from '@/games/catalogue/gameRoute';
import { gameTitle } from '@/games/catalogue/gameTitle';
import { pushOnce } from '@/nav/pushOnce';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { ORANGE } from '../../board/boardColors';
import { buzzWarm } from '../../buzzWarm';

/** The game that goes with a page. */
export const GameRow = memo(function GameRow({ id, emoji, page }: { id: string; emoji: string; page: string }) {
  const styles = useStyles();
  // One lookup feeds both the spoken label and the visible heading, so the two can't drift apart.
  const title = gameTitle(id);
  return (
    <PressScale role="link" aria-label={`Play ${title}`} onPress={() => pushOnce(gameRoute(id) as Href)} style={styles.row}>
      <View style={styles.tile}>
        <Text allowFontScaling={false} style={styles.emoji}>
          {emoji}
        </Text>
      </View>
      <View style={styles.words}>
        <Text {...fitOne(0.85, 1.3)} style={styles.title}>
          Play {title}
        </Text>
        <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.name}>
          Goes well with {page}
        </Text>
      </View>
      <Text maxFontSizeMultiplier={1} style={styles.more}>
        ›
      </Text>
    </PressScale>
  );
});

/**
 * The emoji doesn't scale with the system's text size, which keeps its 22 points inside the
 * 40-wide tile. The second line does scale, but stops at 1.3 times: 13.5 grows to 17.55 at most.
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
  emoji: { fontSize: 22 },
  words: { flex: 1, minWidth: 0 },
  title: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  name: { fontFamily: F.semi, fontSize: 13.5, lineHeight: 18, color: c.textMuted },
  more: { fontFamily: F.heavy, fontSize: 22, color: c.textMuted },
}));
