/*
 * Draws the scene of the current order: the customer, a speech bubble, and a ticket with the three
 * wanted items. The ticket compares the tray with the order and tints an item as soon as its slot
 * is picked. All of it follows from the props; a new index sends the old customer out and brings
 * the next one in.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Image } from '@/platform/image';
import { fitLines, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { lifeSlideIn, lifeSlideOut } from '../lifeMotion';
import { type ChaiOrder, CUSTOMERS, MENUS, type Picks, SLOTS } from './chai';
import { ChaiArt } from './ChaiArt';
import { CUSTOMER_PICTURES, STALL_BACK, STALL_FRONT } from './chaiPictures';

interface StallProps {
  order: ChaiOrder;
  /** How many came before. */
  index: number;
  /**
   * A missing slot means not picked yet, which is different from picked wrongly.
   */
  tray: Partial<Picks>;
  calm: boolean;
  /**
   * Drawn last and therefore on top of the scene, as with the tip and the streak banner.
   */
  children?: ReactNode;
}

/** The counter, with whoever stands at it and what they want. */
export const Stall = memo(function Stall({ order, index, tray, calm, children }: StallProps) {
  // The order's customer must be a valid index into the list; the `!` doesn't check it.
  const { name, lines } = CUSTOMERS[order.customer]!;
  // The order of the pictures gives the depth: back wall, customer, then the front, which hides
  // the customer's lower part. The spoken line goes round with the index, so with 3 lines index 7
  // shows the second.
  return (
    <View style={styles.stall}>
      <Image source={STALL_BACK} contentFit="fill" style={StyleSheet.absoluteFill} />
      <Animated.View key={index} entering={lifeSlideIn(calm)} exiting={lifeSlideOut(calm)} style={styles.customer}>
        <Image source={CUSTOMER_PICTURES[order.customer]} contentFit="contain" contentPosition="bottom" style={styles.person} />
      </Animated.View>
      <Image source={STALL_FRONT} contentFit="fill" style={[StyleSheet.absoluteFill, styles.front]} />
      <Text {...fitOne(0.7)} style={styles.name}>
        {name}
      </Text>
      <View style={styles.wish}>
        <View style={styles.bubble}>
          <Text {...fitLines(2, 0.8)} style={styles.line}>
            “{lines[index % lines.length]}”
          </Text>
        </View>
        <View style={styles.ticket}>
          {SLOTS.map((slot) => {
            // Looks up the option for its label, so the order may only hold ids from that slot's
            // menu; any other would fail here on reading the result.
            const { id, label } = MENUS[slot].find((option) => option.id === order[slot])!;
            // Undefined leaves the item plain, a match turns it green and anything else red. As
            // the third pick serves the cup, these tints mostly guide the first two.
            const picked = tray[slot];
            return (
              <View key={slot} style={[styles.item, picked !== undefined && (picked === id ? styles.right : styles.wrong)]}>
                <ChaiArt id={id} size={34} />
                <Text {...fitOne(0.65)} style={styles.label}>
                  {label}
                </Text>
              </View>
            );
          })}
        </View>
      </View>
      {children}
    </View>
  );
});

const styles = StyleSheet.create({
  stall: { flexGrow: 1, flexBasis: 168, minHeight: 168, maxHeight: 250, marginHorizontal: 8, overflow: 'hidden', borderRadius: 20, borderWidth: 2.5, borderColor: C.ink },
  customer: { position: 'absolute', left: 4, bottom: '14%', width: '40%', height: '72%' },
  person: { width: '100%', height: '100%' },
  front: { pointerEvents: 'none' },
  name: { position: 'absolute', left: 12, bottom: '6%', maxWidth: '46%', fontFamily: F.black, fontSize: 13, lineHeight: 18, color: C.ink },
  wish: { position: 'absolute', right: 8, bottom: '17%', width: '57%', gap: 5 },
  bubble: { alignSelf: 'stretch', paddingHorizontal: 10, paddingVertical: 5, borderRadius: 14, backgroundColor: C.white },
  line: { fontFamily: F.heavy, fontSize: 13, lineHeight: 16, color: C.ink },
  ticket: { flexDirection: 'row', gap: 3, padding: 4, borderRadius: 13, backgroundColor: '#FFE2B0' },
  item: { flex: 1, minWidth: 0, alignItems: 'center', paddingVertical: 3, borderRadius: 10, backgroundColor: C.white },
  right: { backgroundColor: '#CFF4C4' },
  wrong: { backgroundColor: '#FEDFDB' },
  label: { fontFamily: F.heavy, fontSize: 10.5, lineHeight: 14, letterSpacing: -0.5, color: '#43210F' },
});
