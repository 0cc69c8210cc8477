/*
 * Shows the state of the lot on sale: a countdown ring on the left, and a caption, the price and
 * the leader on the right. It keeps no state; the clock values go straight to the ring and the
 * amount to BidTicker, which animates when that text changes. The caller can put a sign or a short
 * word inside the ring.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { CountdownRing } from '@/motion/CountdownRing';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { AUCTION, floor } from './auctionLook';
import { BidTicker } from './BidTicker';
import { Gavel } from './Gavel';

interface BidStatusProps {
  /** Seconds. */
  total: number;
  /** By the phone's clock. */
  endsAt: number;
  /**
   * Passed to the ring beside endsAt, as the name of the current run.
   */
  runKey: string;
  running: boolean;
  ringColor?: string;
  urgentAt?: number;
  /** In place of the seconds that are left. */
  ring?: ReactNode;
  kicker: string;
  /**
   * Already formatted. A different string makes the ticker jump, even if it stands for the same
   * sum.
   */
  amount: string;
  amountColor: string;
  leader: string;
}

/** How a lot ended, or that it is about to begin. */
export const RING_SIGN = {
  sold: <Gavel slam={0} size={46} />,
  unsold: <Icon name="close" size={34} color="#FF8A8A" weight="bold" />,
  reveal: <Icon name="film" size={34} color={AUCTION.gold} weight="fill" />,
};

/** The clock, the price and whose it is. */
export function BidStatus({ ringColor = AUCTION.gold, urgentAt = 3, ...props }: BidStatusProps) {
  // React Native draws bare strings only inside Text, so a string ring is wrapped below while an
  // element goes in as it is. Left undefined, the ring gets no child.
  const { total, endsAt, runKey, running, ring, kicker, amount, amountColor, leader } = props;
  return (
    <View style={[floor.card, styles.card]}>
      <CountdownRing total={total} endsAt={endsAt} runKey={runKey} running={running} size={86} stroke={7} color={ringColor} urgentAt={urgentAt}>
        {typeof ring === 'string' ? (
          <Text allowFontScaling={false} style={styles.word}>
            {ring}
          </Text>
        ) : (
          ring
        )}
      </CountdownRing>
      <View style={styles.words}>
        <Text {...dense} style={floor.kicker}>
          {kicker}
        </Text>
        <BidTicker text={amount} size={38} color={amountColor} />
        <Text numberOfLines={2} {...dense} aria-live="polite" style={floor.strong}>
          {leader}
        </Text>
      </View>
    </View>
  );
}

/**
 * Aligning the words to the start keeps the ticker at its own width, against the left edge from
 * which it scales.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 8 },
  word: { fontFamily: F.black, fontSize: 17, lineHeight: 22, color: '#FFFFFF' },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
});
