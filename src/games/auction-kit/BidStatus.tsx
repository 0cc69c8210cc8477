import { StyleSheet, Text, View } from 'react-native';
import { CountdownRing } from '@/motion/CountdownRing';
import { dense } from '@/ui/fitText';
import { AUCTION, floor } from './auctionLook';
import { BidTicker } from './BidTicker';

interface BidStatusProps {
  /** Seconds. */
  total: number;
  /** By the phone's clock. */
  endsAt: number;
  runKey: string;
  running: boolean;
  ringColor?: string;
  urgentAt?: number;
  ringLabel: string;
  kicker: string;
  amount: string;
  amountColor: string;
  leader: string;
}

/** The clock, the price and whose it is. */
export function BidStatus({ ringColor = AUCTION.gold, urgentAt = 3, ...props }: BidStatusProps) {
  const { total, endsAt, runKey, running, ringLabel, kicker, amount, amountColor, leader } = props;
  return (
    <View style={[floor.card, styles.card]}>
      <CountdownRing total={total} endsAt={endsAt} runKey={runKey} running={running} size={86} stroke={7} color={ringColor} urgentAt={urgentAt}>
        <Text allowFontScaling={false} style={styles.label}>
          {ringLabel}
        </Text>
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

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 8 },
  label: { fontSize: 27, lineHeight: 36 },
  words: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
});
