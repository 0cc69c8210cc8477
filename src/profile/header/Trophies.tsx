/*
 * Lists earned badges in a horizontal rail after a count, and can end with the next one still to
 * win. Each badge is a button that names itself in a toast, since the rail shows only its emoji.
 * The order is that of the incoming list.
 */
import { Text, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import type { ProfileBadge } from '@/core/records/profile';
import { HRail } from '@/ui/HRail';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { toast } from '@/ui/layers/toast';
import { F } from '@/ui/tokens';
import { rmFor } from '../profilePalette';

/**
 * Widens the 36-point trophies to a touch area 48 high and 44 wide without making the rail look
 * any bigger.
 */
const SLOP = { top: 6, bottom: 6, left: 4, right: 4 };

/** What somebody has won; on the own profile also what comes next. */
export function Trophies({ badges, withNext }: { badges: readonly ProfileBadge[]; withNext: boolean }) {
  const styles = useStyles();
  // Both numbers of the count come from the full list: 3 earned among 10 badges read "Trophies
  // 3/10", whether or not the next one is shown.
  const earned = badges.filter((badge) => badge.earned);
  // This is the first unearned badge in list order, not the one nearest its goal, so the order of
  // badges decides what is offered. It is undefined when everything is won, and the last button
  // then disappears.
  const next = withNext ? badges.find((badge) => !badge.earned) : undefined;
  return (
    <HRail accessibilityLabel={`${earned.length} of ${badges.length} trophies earned`} style={styles.rail}>
      <Text maxFontSizeMultiplier={1.3} style={styles.count}>
        Trophies {earned.length}/{badges.length}
      </Text>
      {earned.map(({ id, emoji, title }) => (
        <PressScale
          key={id}
          hitSlop={SLOP}
          accessibilityLabel={`${title}, earned`}
          onPress={() => toast.info(`${title} · earned`, emoji)}
          style={styles.trophy}
        >
          <Emoji e={emoji} size={18} />
        </PressScale>
      ))}
      {next && (
        <PressScale
          hitSlop={SLOP}
          accessibilityLabel={`Next trophy ${next.title}, ${next.cur} of ${next.goal} ${next.unit}`}
          onPress={() => toast.info(`Next: ${next.title} · ${next.cur}/${next.goal} ${next.unit}`, next.emoji)}
          style={[styles.trophy, styles.next]}
        >
          <View style={styles.unwon}>
            <Emoji e={next.emoji} size={14} />
          </View>
          <Text maxFontSizeMultiplier={1.3} style={styles.count}>
            {next.cur}/{next.goal}
          </Text>
        </PressScale>
      )}
    </HRail>
  );
}

/**
 * The next trophy builds on the trophy style and adds side padding, as it holds progress text
 * beside the emoji. Its emoji is faded to set it apart from those already won.
 */
const useStyles = makeStyles((_, scheme) => ({
  rail: { alignItems: 'center', gap: 4, paddingHorizontal: 14, paddingVertical: 4 },
  count: { fontFamily: F.semi, fontSize: 13, color: rmFor(scheme).sub },
  trophy: { minWidth: 36, minHeight: 36, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  next: { paddingHorizontal: 6 },
  unwon: { opacity: 0.55 },
}));
