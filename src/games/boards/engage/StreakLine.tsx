/*
 * Shows the play streak in one line, with a chip for the freezes left and another once the daily
 * quests are done. The same sentence is used for the eye and for screen readers, where freezes and
 * quests are added to it. Without a streak record nothing is drawn.
 */
import { Text, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { QZIcon } from '@/art/QZIcon';
import type { PlayStreak } from '@/core/play/engage';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { dense, fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

interface StreakLineProps {
  streak: PlayStreak | null | undefined;
  /**
   * Passed in separately, because the streak record is not asked about quests here.
   */
  questsDone: boolean;
}

/** How many days in a row, and whether today still has to be played. */
export function StreakLine({ streak: play, questsDone }: StreakLineProps) {
  const styles = useStyles();
  if (!play) return null;
  const { streak, freezes, playedToday } = play;
  // Only a streak that exists can be lost, so a count of 0 never gets the warning colour.
  const waits = !playedToday && streak > 0;
  // With a streak of 4, a day already played gives "4 day streak. Safe for today" and an unplayed
  // one "4 day streak — play 1 game to keep it". With 0 and no game today, it invites to start
  // one.
  const words = playedToday
    ? `${streak} day streak. Safe for today`
    : waits
      ? `${streak} day streak — play 1 game to keep it`
      : 'Play 1 game to start a streak';
  // Read as one sentence, since the bare number in the freeze chip would mean little by itself.
  return (
    <View {...spokenAsOne(`${words}. ${freezes} streak freezes.${questsDone ? ' Daily quests done.' : ''}`)} style={styles.row}>
      <QZIcon name="flame" size={18} />
      <Text {...fitOne(0.7)} style={[styles.words, waits && styles.waits]}>
        {words}
      </Text>
      {questsDone && (
        <Animated.View entering={FadeIn.duration(260)} style={[styles.chip, styles.done]}>
          <QZIcon name="check" size={14} />
          <Text {...dense} style={[styles.label, styles.doneLabel]}>
            Quests
          </Text>
        </Animated.View>
      )}
      <View style={[styles.chip, styles.ice]}>
        <QZIcon name="ice" size={14} />
        <Text {...dense} style={[styles.label, styles.iceLabel]}>
          {freezes}
        </Text>
      </View>
    </View>
  );
}

/**
 * The words take the free width and shrink to fit, so the chips keep their place at the end of the
 * row.
 */
const useStyles = makeStyles((c, scheme) => ({
  row: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1, fontFamily: F.heavy, fontSize: 14.5, lineHeight: 20, color: c.text },
  // The bright orange of flames is too dark for words on dark pages.
  waits: { color: scheme === 'light' ? c.orange : c.onOrangeSoft },
  chip: { minHeight: 26, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8, borderRadius: radius.pill },
  done: { backgroundColor: c.greenSoft },
  ice: { backgroundColor: c.blueSoft },
  label: { fontFamily: F.heavy, fontSize: 13 },
  doneLabel: { color: c.onGreenSoft },
  iceLabel: { color: c.onBlueSoft },
}));
