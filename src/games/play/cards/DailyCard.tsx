/*
 * Shows a row of chips for the streak, its freezes and the daily quests, with a hint below and a
 * quest panel that opens on demand. Streak and quest data come in as props and are only summed up
 * here; the one piece of state is whether the panel is open. In the open panel an error is shown
 * only while there are no quests at all, so a failed refresh doesn't hide quests already loaded.
 * Retrying and claiming are handed back to the parent.
 */
import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import { QZIcon } from '@/art/QZIcon';
import type { DailyQuests, PlayStreak } from '@/core/play/engage';
import { EngageError } from '@/games/boards/engage/EngageError';
import { QuestsCard } from '@/games/boards/engage/QuestsCard';
import { hasScreen } from '@/nav/knownScreens';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { dense } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { openGame } from '../tiles/openGame';
import { PLAY_PALETTES } from '../playPalettes';
import { DailyCountdown } from './DailyCountdown';
import { QuestRing } from './QuestRing';
import { SIDE } from './side';

/**
 * Both streak and quests may be undefined. The freeze chip is then left out, and the quest chip
 * falls back to empty rings. questsDone is taken as given and not worked out from the list.
 */
interface DailyCardProps {
  streakN: number;
  streak: PlayStreak | undefined;
  quests: DailyQuests | undefined;
  questsDone: boolean;
  questsError: boolean;
  onRetry: () => void;
  onClaimed: () => void;
}

/**
 * The number of rings drawn, whatever the length of the list. With five quests the text counts to
 * five, while the rings show the first three.
 */
const RINGS = 3;

/** The streak, the time left for today's puzzles, and today's quests. */
export const DailyCard = memo(function DailyCard({ streakN, streak, quests, questsDone, questsError, onRetry, onClaimed }: DailyCardProps) {
  const styles = useStyles();
  // The panel starts closed on each mount, so a quest error stays out of sight until the player
  // opens it.
  const [open, setOpen] = useState(false);
  const list = quests?.quests ?? [];
  // An empty list has length 0, so the total falls back to 3 and the chip reads 0/3 instead of
  // 0/0.
  const total = list.length || RINGS;
  const done = list.filter((quest) => quest.done).length;
  // Adds up the XP of every quest, done or not: quests of 10, 20 and 30 show +60 even after the
  // first is finished.
  const xp = list.reduce((sum, quest) => sum + quest.xp, 0);
  // Compared with false on purpose: while streak is undefined, playedToday is unknown and no
  // warning appears. A streak of 4 with playedToday false does warn.
  const atRisk = streakN > 0 && streak?.playedToday === false;
  const hint = atRisk
    ? 'Play one game today to keep your streak.'
    : streakN > 0
      ? 'Streak safe for today. Nice.'
      : 'Finish one daily puzzle to start a streak.';
  // Without a puzzles screen the streak chip becomes a plain view, so it doesn't offer a press
  // that leads nowhere.
  const puzzles = hasScreen('/puzzles');
  // Kept in one place because the pressable and the plain chip show the same content.
  const flame = (
    <>
      <QZIcon name="flame" size={18} />
      <Text {...dense} numberOfLines={1} style={styles.days}>
        {streakN > 0 ? `${streakN}-day` : 'Start'}
      </Text>
      <DailyCountdown style={styles.clock} />
    </>
  );
  // One sentence for screen readers, for example '4-day streak, play one game today to keep it.'
  // The pressable chip adds what a press does.
  const streakWords = `${streakN > 0 ? `${streakN}-day streak` : 'Start a streak today'}${atRisk ? ', play one game today to keep it' : ''}.`;
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        {puzzles ? (
          <PressScale
            accessibilityLabel={`${streakWords} Open today's daily puzzles.`}
            onPress={() => openGame('/puzzles', { title: 'Daily puzzles', emoji: '🧠', color: C.yellow })}
            style={[styles.chip, styles.streak]}
          >
            {flame}
          </PressScale>
        ) : (
          <View {...spokenAsOne(streakWords)} style={[styles.chip, styles.streak]}>
            {flame}
          </View>
        )}
        {streak && (
          <View {...spokenAsOne(`${streak.freezes} streak freezes`)} style={[styles.chip, styles.freeze]}>
            <QZIcon name="ice" size={16} />
            <Text {...dense} style={styles.freezes}>
              {streak.freezes}
            </Text>
          </View>
        )}
        <PressScale
          aria-expanded={open}
          accessibilityLabel={questsDone ? 'Daily quests done' : `Daily quests, ${done} of ${total} done${xp > 0 ? `, ${xp} XP` : ''}`}
          onPress={() => setOpen(!open)}
          style={[styles.chip, styles.quests]}
        >
          {questsDone ? (
            <>
              <QZIcon name="check" size={16} />
              <Text {...dense} style={styles.count}>
                Quests
              </Text>
            </>
          ) : (
            <>
              {Array.from({ length: RINGS }, (_, i) => (
                <QuestRing key={i} done={list[i] ? list[i].progress / list[i].target : 0} />
              ))}
              <Text {...dense} style={styles.count}>
                {done}/{total}
              </Text>
              {xp > 0 && (
                <Text {...dense} style={styles.xp}>
                  +{xp}
                </Text>
              )}
            </>
          )}
          <Text {...dense} style={styles.caret}>
            {open ? '▴' : '▾'}
          </Text>
        </PressScale>
      </View>
      <Text {...dense} style={styles.hint}>
        {hint}
      </Text>
      {open && (questsError && !quests ? <EngageError onRetry={onRetry} /> : <QuestsCard data={quests} onClaimed={onClaimed} />)}
    </View>
  );
});

/**
 * The automatic right margin on days pushes the clock to the chip's far edge, and tabular figures
 * keep its width steady as digits change. The row wraps when the chips don't fit.
 */
const useStyles = makeStyles((c, scheme) => {
  const { dailyBg, freezeBg } = PLAY_PALETTES[scheme];
  return {
    block: { gap: 8, marginHorizontal: SIDE, marginBottom: 12 },
    row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
    chip: { minHeight: 46, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 9, borderRadius: radius.md },
    streak: { flexGrow: 1, backgroundColor: dailyBg },
    days: { marginRight: 'auto', fontFamily: F.black, fontSize: 14.5, lineHeight: 19, color: c.onOrangeSoft },
    clock: { fontFamily: F.heavy, fontSize: 13, lineHeight: 17, fontVariant: ['tabular-nums'], color: c.onOrangeSoft },
    freeze: { backgroundColor: freezeBg },
    freezes: { fontFamily: F.black, fontSize: 14, color: c.onBlueSoft },
    quests: { justifyContent: 'center', borderWidth: 2, borderColor: c.border, backgroundColor: c.surface },
    count: { fontFamily: F.black, fontSize: 13, color: c.text },
    xp: { fontFamily: F.black, fontSize: 13, color: c.onGreenSoft },
    caret: { fontFamily: F.black, fontSize: 11, color: c.textMuted },
    hint: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
  };
});
