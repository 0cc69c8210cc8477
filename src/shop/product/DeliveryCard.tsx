/*
 * Tells how a product is dispatched, shipped and returned, as lines in a collapsible card. The
 * helpers of deliveryRules word the lines, while the conditions here decide which of them appear.
 * Dispatch and shipping also form the subtitle, so they can be read with the card closed.
 */
import { Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import type { ProductDetails } from '@/core/records/productDetails';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { Collapsible } from './Collapsible';
import { dispatchText, returnsText, shippingText } from './deliveryRules';

function Line({ icon, text }: { icon: IconName; text: string }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <View style={styles.line}>
      <Icon name={icon} size={16} color={textMuted} />
      <Text style={[styles.text, styles.strong]}>{text}</Text>
    </View>
  );
}

export function DeliveryCard({ details: { delivery }, physical }: { details: ProductDetails; physical: boolean }) {
  const styles = useStyles();
  // A digital item without return terms gets no card. The days are compared with undefined so that
  // 0 still counts as a term.
  if (!physical && !delivery?.returns && delivery?.returnDays === undefined) return null;
  const dispatch = dispatchText(delivery);
  const shipping = physical ? shippingText(delivery) : 'Digital item · delivered in the app';
  const returns = returnsText(delivery);
  // A null dispatch is filtered out before joining, so the subtitle does not begin with a stray
  // dot. The divider appears if there is either a worded return rule or the product's own returns
  // text.
  return (
    <Collapsible title="Delivery & returns" subtitle={[dispatch, shipping].filter(Boolean).join(' · ')}>
      {dispatch !== null && <Line icon="clock" text={dispatch} />}
      <Line icon="bag" text={shipping} />
      {physical && delivery?.cod && <Line icon="check" text="Cash on delivery available" />}
      {delivery?.instructions && <Text style={styles.text}>{delivery.instructions}</Text>}
      {(returns ?? delivery?.returns) && <View style={styles.divider} />}
      {returns !== null && <Line icon="zap" text={returns} />}
      {delivery?.returns && <Text style={styles.text}>{delivery.returns}</Text>}
    </Collapsible>
  );
}

const useStyles = makeStyles((c) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flexShrink: 1, fontFamily: F.medium, fontSize: 14, lineHeight: 20, color: c.textBody },
  strong: { fontFamily: F.bold, color: c.text },
  divider: { height: 1, backgroundColor: c.divider },
}));
