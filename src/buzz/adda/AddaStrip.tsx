/*
 * Draws a college's crest with its live mark, streak and tribe summary, next to a button for
 * joining or changing a tribe. The component keeps no state and loads nothing: `tribe` and
 * `streak` may be null, and the parts that need them are then left out. Whether `tribe.mine` is
 * set decides the button's look, text and spoken label, while a press calls `onJoin` either way.
 */
import { Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { fitLines, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, slopFor, typo } from '@/ui/tokens';
import { useBoardInk } from '../board/useBoardInk';
import { buzzWarm } from '../buzzWarm';
import type { AddaLabels } from './addaLabels';
import type { TribeSummary } from './addaRecords';
import { Crest } from './Crest';
import type { EveningStreak } from './eveningStreak';
import { LiveDot } from './LiveDot';
import { StreakBadge } from './StreakBadge';

/**
 * Shared by the button's least height and its touch margin, which must change together. As a
 * minimum it still lets enlarged text make the button taller.
 */
const BUTTON_H = 40;

interface AddaStripProps {
  slug: string;
  name: string;
  live: boolean;
  tribe: Pick<TribeSummary, 'text' | 'total' | 'mine'> | null;
  streak: EveningStreak | null;
  labels: AddaLabels;
  onJoin: () => void;
}

/** A college's crowd at a glance, and the way into one of its tribes. */
export function AddaStrip({ slug, name, live, tribe, streak, labels, onJoin }: AddaStripProps) {
  const styles = useStyles();
  const { white } = useColors();
  const { ink } = useBoardInk();
  const mine = tribe?.mine;
  // No streak counts as 0. The tests below compare with `> 0` and don't use the number itself,
  // because React Native can't draw a bare 0 outside a `Text`.
  const visits = streak?.streak ?? 0;
  const hasTop = live || visits > 0;
  // The server's text comes first. Without it, a total of 0 gives the invitation, but a total of
  // 12 gives nothing, since calling the college empty would be untrue. While `tribe` is null there
  // is no summary either.
  const summary = tribe && (tribe.text ?? (tribe.total === 0 ? 'No tribe yet. Be the first to start one.' : null));
  return (
    <View style={styles.strip}>
      <View style={[styles.about, (hasTop || summary) && styles.spoken]}>
        <Crest slug={slug} name={name} size={44} />
        <View style={styles.words}>
          {hasTop && (
            <View style={styles.top}>
              {live && <LiveDot label={labels.liveNow} />}
              {streak && visits > 0 && <StreakBadge streak={streak} />}
            </View>
          )}
          {summary && (
            <Text {...fitLines(2, 0.85, 1.3)} style={styles.tribes}>
              {summary}
            </Text>
          )}
        </View>
      </View>
      <PressScale
        aria-label={mine ? `${labels.joinedTribe}: ${mine.label}. Tap to change` : labels.joinTribe}
        hitSlop={slopFor(BUTTON_H)}
        onPress={onJoin}
        style={[styles.join, mine && styles.joined]}
      >
        <BuzzIcon name="friends" size={18} color={mine ? ink : white} />
        <Text {...fitOne(0.85)} style={[styles.joinText, mine && { color: ink }]}>
          {mine?.label ?? labels.joinTribe}
        </Text>
      </PressScale>
    </View>
  );
}

/**
 * The strip wraps by width: 360 wide with 12 of padding leaves 336, and a basis of 190 plus the
 * gap of 12 leaves 134 for the button. A wider label drops to a second line, where `flex-end` sets
 * it to the right.
 */
const useStyles = makeStyles((c, scheme) => {
  // The warm background is for the light scheme alone; the border of a joined button uses the warm
  // palette in both.
  const warm = buzzWarm(scheme, c);
  return {
    strip: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: 12,
      padding: 12,
      borderRadius: radius.lg,
      backgroundColor: scheme === 'light' ? warm.stripBg : c.surface,
    },
    about: { flexGrow: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12 },
    /** Beside fewer letters the button gets a line of its own. */
    spoken: { flexBasis: 190 },
    words: { flex: 1, minWidth: 0, gap: 4 },
    top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
    tribes: { ...typo.captionStrong, color: c.textMuted },
    join: { minHeight: BUTTON_H, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 14, borderRadius: radius.pill, borderWidth: 2, borderColor: c.orange, backgroundColor: c.orange },
    joined: { borderColor: warm.stripLine, backgroundColor: c.surface },
    joinText: { flexShrink: 1, fontFamily: F.black, fontSize: 14, color: c.white },
  };
});
