/*
 * Shows the user's invite code with the progress it has made, and lets them copy or share it. The
 * figures come in through r and the card keeps no state of its own. Two handlers do the work: copy
 * confirms with a toast, and share hands a ready message to offerText. Without a code nothing is
 * drawn.
 */
import { Text, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import type { ReferralStatus } from '@/core/rest/apiAccount';
import { copyText } from '@/platform/clipboard';
import { Button3D } from '@/ui/Button3D';
import { dense, fitAll } from '@/ui/fitText';
import { offerText } from '@/ui/layers/offerText';
import { toast } from '@/ui/layers/toast';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, minTouch, radius, typo } from '@/ui/tokens';
import { shareLinks } from './referralCode';

/**
 * A segment is filled when its number is at most the count of qualified friends: 2 friends fill
 * two, and 5 fill all three.
 */
const SEGMENTS = [1, 2, 3];
/**
 * The number in front of a step is its place in this list, so the order matters. The text also
 * serves as the React key, so no two steps may read the same.
 */
const STEPS = ['Share your code', 'Friend joins + verifies', 'Your drop entries double'];

/**
 * The cap is optional; when it is missing or 0, the card says nothing about a limit.
 */
interface BoostCardProps {
  r: ReferralStatus;
  /** Bonus entries that a drop allows. */
  bonusCap?: number;
}

/** The user's invite code and what it has brought. */
export function BoostCard({ r, bonusCap = 0 }: BoostCardProps) {
  // Both hooks run before the early return below. React needs the same hooks in the same order on
  // each render, and the code may be missing in one render and there in the next.
  const styles = useStyles();
  const { textMuted, onPrimary } = useColors();
  if (!r.code) return null;
  // Taken out after the check, so code is known to be a filled string in the handlers and in the
  // label for screen readers.
  const { code, qualified, pending, in_review: inReview } = r;

  const copy = async () => {
    // When copying does not succeed, neither the tick nor the toast follows, so the user is not
    // told of a copy that did not happen. The button's own feedback is turned off, which leaves
    // the tick here to confirm the copy.
    if (!(await copyText(code))) return;
    haptic.tick();
    toast.ok('Code copied', '📋');
  };
  const share = async () => {
    haptic.tap();
    // The link from the status comes first; if it is missing or empty, one is built from the code.
    // The code is also written out, so a friend can type it by hand.
    const text = `Join me on Quipzy and we both get more chances in the giveaway 🎁 Use my code ${code} 👇\n${r.link || shareLinks(code).https}`;
    await offerText(text);
  };
  // The middle entry is false when there is no cap. It is filtered out before the sentences are
  // joined with spaces, so no gap or stray word is left.
  const fine = [
    r.howItWorks || 'Counts once your friend verifies their email or makes a first order.',
    bonusCap > 0 && `Bonus capped at ${bonusCap} entries per drop.`,
    'Self-referrals are voided.',
  ];
  // The line about waiting friends appears once pending and inReview add up to more than 0: 2 and
  // 1 read "2 pending · 1 in review", while 2 and 0 read "2 pending". In the heading, 1 qualified
  // friend gives the singular "friend", and 0 gives the invitation instead.
  return (
    <Animated.View entering={FadeInDown.delay(60)} style={styles.card}>
      <View style={styles.head}>
        <View style={styles.badge}>
          <Icon name="zap" size={22} active color={C.yellow} />
        </View>
        <View style={styles.fill}>
          <Text role="heading" style={styles.title}>
            Boost your chances
          </Text>
          <Text style={styles.muted}>
            {qualified > 0 ? `${qualified} friend${qualified === 1 ? '' : 's'} joined · entries doubled` : 'Invite a friend to double your entries'}
          </Text>
        </View>
      </View>
      <View style={styles.row}>
        {SEGMENTS.map((n) => (
          <View key={n} style={[styles.segment, n <= qualified && styles.full]} />
        ))}
      </View>
      {pending + inReview > 0 && (
        <Text style={styles.muted}>
          {pending} pending{inReview > 0 && ` · ${inReview} in review`}
        </Text>
      )}
      <View style={styles.row}>
        <PressScale feedback="none" aria-label={`Copy invite code ${code}`} onPress={() => void copy()} style={styles.code}>
          <Text {...fitAll()} style={styles.codeText}>
            {code}
          </Text>
          <Icon name="copy" size={16} color={textMuted} />
        </PressScale>
        <Button3D label="SHARE" icon={<Icon name="share" size={16} color={onPrimary} />} onPress={() => void share()} style={styles.share} />
      </View>
      <View style={styles.row}>
        {STEPS.map((step, i) => (
          <View key={step} style={styles.step}>
            <View style={styles.disc}>
              <Text {...dense} style={styles.number}>
                {i + 1}
              </Text>
            </View>
            <Text {...dense} style={styles.stepText}>
              {step}
            </Text>
          </View>
        ))}
      </View>
      <Text style={styles.fine}>{fine.filter(Boolean).join(' ')}</Text>
    </Animated.View>
  );
}

/**
 * The row style is shared by the segments, the code with its button, and the steps, so a new gap
 * moves all three.
 */
const useStyles = makeStyles((c) => ({
  card: { gap: 14, padding: 16, borderRadius: radius.xl, backgroundColor: c.surface },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  badge: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm, backgroundColor: C.ink },
  title: { ...typo.title3, color: c.text },
  muted: { ...typo.caption, color: c.textMuted },
  row: { flexDirection: 'row', gap: 8 },
  segment: { flex: 1, height: 8, borderRadius: 4, backgroundColor: c.surface2 },
  full: { backgroundColor: c.green },
  code: {
    flex: 1,
    minHeight: minTouch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: radius.md,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: c.borderStrong,
  },
  codeText: { flexShrink: 1, fontFamily: F.display, fontSize: 20, letterSpacing: 2, color: c.text },
  share: { minWidth: 110 },
  step: { flex: 1, alignItems: 'center', gap: 6 },
  disc: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: c.greenSoft },
  number: { fontFamily: F.black, fontSize: 13, color: c.onGreenSoft },
  stepText: { ...typo.caption, fontSize: 12.5, lineHeight: 16, textAlign: 'center', color: c.textMuted },
  fine: { fontFamily: F.semi, fontSize: 11.5, lineHeight: 16, color: c.textSubtle },
}));
