/*
 * Shows how a product's draw ended, in one of two forms. The winner gets a large button to claim
 * with a support link below; everyone else sees the winner's name, the stage and a link to the
 * proof. Both the claim button and the proof link open the giveaway, whose own page handles the
 * claim and the proof.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { ProductDrop } from '@/core/records/productDrop';
import { pushOnce } from '@/nav/pushOnce';
import { fitOne } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { istDate } from '../drops/productDropRules';
import { openGiveaway } from './giveawayHref';

interface WinnerBlockProps {
  giveawayId: string;
  /**
   * The type rules out a missing winner, so the caller must check that there is one before drawing
   * this.
   */
  winner: NonNullable<ProductDrop['winner']>;
}

/** How a product's draw ended; the user's own win is theirs to claim. */
export function WinnerBlock({ giveawayId, winner }: WinnerBlockProps) {
  const styles = useStyles();
  const { onPrimary, text } = useColors();
  const { iWon, name, stageLabel, drawnAt, claimDeadline } = winner;
  // One handler serves both forms, since the giveaway's page itself tells the winner from the
  // others.
  const open = () => openGiveaway(giveawayId);
  if (iWon) {
    // The support link sits beside the claim button, not inside it, so a tap on it doesn't open
    // the giveaway. With a deadline the second line starts 'Claim by' and the date; without one it
    // says what follows the check.
    return (
      <View style={styles.block}>
        <PressScale role="button" aria-label="You won! Claim your prize" onPress={open} style={[styles.row, styles.mine]}>
          <Icon name="trophy" size={22} active color={onPrimary} />
          <View style={styles.words}>
            <Text style={[styles.title, { color: onPrimary }]}>You won! Claim your prize</Text>
            <Text style={[styles.line, { color: onPrimary }]}>{claimDeadline ? `Claim by ${istDate(claimDeadline)} · ID + PAN check` : 'ID + PAN check, then we ship it'}</Text>
          </View>
          <Icon name="chevron-right" size={18} color={onPrimary} />
        </PressScale>
        <Pressable role="link" hitSlop={8} onPress={() => pushOnce('/settings/help')}>
          <Text style={styles.link}>Questions? Contact support</Text>
        </Pressable>
      </View>
    );
  }
  // Here the row is a plain View, and the proof link is the one part that can be pressed. A
  // missing drawnAt leaves the stage label by itself, without the dot or a date.
  return (
    <View style={styles.row}>
      <Icon name="trophy" size={22} active color={text} />
      <View style={styles.words}>
        <Text {...fitOne(0.7)} style={styles.title}>
          Winner: {name}
        </Text>
        <Text style={styles.line}>{drawnAt ? `${stageLabel} · drawn ${istDate(drawnAt)}` : stageLabel}</Text>
        <Pressable role="link" aria-label="See the draw proof" hitSlop={8} onPress={open}>
          <Text style={styles.link}>See the draw proof</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * Both forms share the row, and mine changes just its background. The texts keep their normal
 * colours in this sheet, so the winning form has to set onPrimary on them inline.
 */
const useStyles = makeStyles((c) => ({
  block: { gap: 10 },
  row: { minHeight: minTouch, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: radius.md, backgroundColor: c.yellowSoft },
  mine: { backgroundColor: c.primary },
  words: { flex: 1, gap: 2 },
  title: { ...typo.headline, color: c.text },
  line: { fontFamily: F.medium, fontSize: 13.5, lineHeight: 18, color: c.textBody },
  link: { ...typo.captionStrong, textDecorationLine: 'underline', color: c.link },
}));
