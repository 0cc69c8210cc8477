/*
 * Shows a ticket over a dimmed screen: a coloured head with the plan's title and time, then a
 * paper body with the QR code, the short code and the place. It keeps no state and changes nothing
 * about the ticket; what it shows follows from the props. The dimmed background, the DONE button
 * and the system's close request all call onClose, and the owner then has to take the modal away.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import Animated, { FadeIn, SlideInDown } from 'react-native-reanimated';
import { UIGlyph } from '@/art/UIGlyph';
import { Button3D } from '@/ui/Button3D';
import { dense, fitLines } from '@/ui/fitText';
import { OverlayModal } from '@/ui/layers/overlay';
import { F, radius } from '@/ui/tokens';
import type { Plan } from '../plan';
import { fmtTimeRange, relDay } from '../planDates';
import { catOf } from '../planTables';
import { placeOf, ticketCode } from '../planWords';
import { M } from './planPalette';

interface TicketModalProps {
  plan: Plan;
  /**
   * The QR code carries the whole id behind a fixed prefix, while the line under it prints what
   * ticketCode makes of it. Whatever reads the QR code depends on that prefix, so the two must
   * change together.
   */
  ticketId: string;
  /**
   * Without a name, or with an empty one, its line is left out.
   */
  username?: string;
  /**
   * Adds the green mark and swaps the last line's text; the QR code stays on show either way.
   */
  checkedIn?: boolean;
  onClose: () => void;
}

/** A ticket of paper, to show at the door. */
export function TicketModal({ plan, ticketId, username, checkedIn = false, onClose }: TicketModalProps) {
  // Only the head takes the category's colours. The body keeps the paper colours from M in every
  // theme, so the QR code stays dark ink on a light ground, as scanners expect.
  const { c, emoji } = catOf(plan.category);
  return (
    <OverlayModal transparent animationType="fade" onRequestClose={onClose}>
      <View accessibilityViewIsModal aria-modal style={styles.screen}>
        <Pressable role="button" aria-label="Close ticket" onPress={onClose} style={[StyleSheet.absoluteFill, styles.dim]} />
        <Animated.View entering={SlideInDown.springify().damping(20).mass(1).stiffness(100)} style={styles.column}>
          <View style={styles.ticket}>
            <LinearGradient colors={c} start={START} end={END} style={styles.head}>
              <UIGlyph e={emoji} size={36} color={M.white} />
              <Text {...fitLines(2)} role="heading" style={styles.title}>
                {plan.title}
              </Text>
              <Text {...dense} style={styles.when}>
                {relDay(plan.starts_at)} · {fmtTimeRange(plan.starts_at, plan.ends_at)}
              </Text>
            </LinearGradient>
            <Animated.View entering={FadeIn.delay(200)} style={styles.body}>
              <View role="img" aria-label="Ticket as a QR code">
                <QRCode value={`quipzy:ticket:${ticketId}`} size={176} color={M.paperInk} backgroundColor={M.paper} />
              </View>
              <Text {...dense} selectable style={styles.code}>
                #{ticketCode(ticketId)}
              </Text>
              {checkedIn && (
                <Text {...dense} style={styles.in}>
                  ✓ Checked in
                </Text>
              )}
              {username && (
                <Text {...dense} style={styles.name}>
                  @{username}
                </Text>
              )}
              <Text {...dense} numberOfLines={2} style={styles.place}>
                📍 {placeOf(plan)}
              </Text>
              <Text {...dense} style={styles.fine}>
                {checkedIn ? 'You are in. Have fun!' : 'Show this QR at the door. Screenshots work offline.'}
              </Text>
            </Animated.View>
          </View>
          <Button3D label="DONE" tone="white" onPress={onClose} style={styles.done} />
        </Animated.View>
      </View>
    </OverlayModal>
  );
}

/**
 * The gradient runs from the top left corner to the bottom right. Both points are read when the
 * component renders, by which time the module has finished loading, so they may stand below it.
 */
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/**
 * The column fills the width inside the padding up to 420: a screen 390 wide gives a ticket of
 * 342, and a tablet gets 420 in the middle. Clipping on the ticket rounds the corners of the
 * coloured head, which has no radius of its own. The checked-in mark clips as well, because a Text
 * on iOS needs that for its background to follow the rounded corners.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  dim: { backgroundColor: 'rgba(5,8,11,0.85)' },
  column: { width: '100%', maxWidth: 420 },
  ticket: { borderRadius: 28, overflow: 'hidden', backgroundColor: M.paper },
  head: { alignItems: 'center', gap: 6, padding: 18 },
  title: { textAlign: 'center', fontFamily: F.display, fontSize: 22, lineHeight: 27, color: M.white, textShadowColor: 'rgba(0,0,0,0.35)', textShadowRadius: 6 },
  when: { textAlign: 'center', fontFamily: F.bold, fontSize: 14, color: M.white, textShadowColor: 'rgba(0,0,0,0.35)', textShadowRadius: 6 },
  body: { alignItems: 'center', gap: 8, padding: 20 },
  code: { fontFamily: F.black, fontSize: 17, letterSpacing: 2, color: M.paperInk },
  in: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: radius.pill, overflow: 'hidden', fontFamily: F.heavy, fontSize: 14, color: M.okInk, backgroundColor: M.okBg },
  name: { fontFamily: F.bold, fontSize: 15, color: M.paperInk },
  place: { textAlign: 'center', fontFamily: F.semi, fontSize: 14, color: M.paperMuted },
  fine: { textAlign: 'center', fontFamily: F.medium, fontSize: 12.5, color: M.paperSubtle },
  done: { marginTop: 14 },
});
