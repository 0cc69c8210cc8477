/*
 * Supplies the panel at the foot of an auction screen and the rows that go in it. DockShell is the
 * frame, with the purse and tools on top and its children below; the caller picks the child that
 * fits the moment: a note, a pill for the leader, a blocked row, an opening bid or a set of
 * raises. Nothing here holds state or knows the auction's rules, so what is allowed arrives as
 * flags and every press goes back through a callback.
 */
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { JuicyButton } from '@/motion/JuicyButton';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { button, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { AUCTION } from './auctionLook';

/** The rows that a bidder's thumb works with. */

interface DockShellProps {
  /** Left out for those who only watch. */
  purse?: string;
  /**
   * Drawn inside the purse's text, so it does not appear without a purse.
   */
  purseSub?: string;
  tools?: ReactNode;
  /** The screen's lower inset. */
  bottom: number;
  /**
   * The dock is positioned absolutely and takes up no space in its parent, so this is how a screen
   * can learn the height to keep clear.
   */
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
}

/**
 * The head row gets its minimum height only if there is a purse or a tool to show, so watchers see
 * no empty band. The padding adds 10 to the inset: an inset of 34 gives 44.
 */
export function DockShell({ purse, purseSub, tools, bottom, onLayout, children }: DockShellProps) {
  return (
    <View onLayout={onLayout} style={[styles.dock, { paddingBottom: bottom + 10 }]}>
      <View style={purse !== undefined || tools ? styles.head : undefined}>
        {purse !== undefined && (
          <Text numberOfLines={1} {...dense} style={styles.purse}>
            💰 {purse}
            {!!purseSub && <Text style={styles.purseSub}>{`  · ${purseSub}`}</Text>}
          </Text>
        )}
        <View style={styles.tools}>{tools}</View>
      </View>
      {children}
    </View>
  );
}

interface DockToolProps {
  label: string;
  onPress: () => void;
  accessibilityLabel: string;
  /** Makes it a switch. */
  checked?: boolean;
}

/**
 * An undefined checked gives a plain button, while false gives a switch that is off. Pass false,
 * not undefined, for the off state, or the role changes as it is toggled.
 */
export function DockTool({ label, onPress, accessibilityLabel, checked }: DockToolProps) {
  return (
    <PressScale
      role={checked === undefined ? 'button' : 'switch'}
      aria-label={accessibilityLabel}
      aria-checked={checked}
      feedback="tick"
      onPress={onPress}
      style={[styles.tool, checked && styles.on]}
    >
      <Text numberOfLines={1} {...dense} style={styles.toolText}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * Centred when it stands alone; with left it also stretches, to fill a row beside a button.
 */
export const DockNote = ({ children, left = false }: { children: ReactNode; left?: boolean }) => (
  <Text {...fitLines(2, 0.8)} style={[styles.note, left && styles.left]}>
    {children}
  </Text>
);

export const WatchNote = () => <DockNote>You’re watching this one. 🍿</DockNote>;

export const LeadPill = ({ text = "🙋 You're the top paddle. Hold your nerve…" }: { text?: string }) => (
  <View style={styles.lead}>
    <Text {...fitLines(2, 0.8)} style={styles.leadText}>
      {text}
    </Text>
  </View>
);

/**
 * Bidding is closed to this player for the reason in the note, yet passing stays possible.
 */
export const BlockedRow = ({ note, onPass }: { note: string; onPass: () => void }) => (
  <View style={styles.row}>
    <DockNote left>🚫 {note}</DockNote>
    <JuicyButton label="PASS" tone="dark" size="sm" onPress={onPass} style={styles.pass} />
  </View>
);

interface OpenRowProps {
  label: string;
  onOpen: () => void;
  onPass: () => void;
  accessibilityLabel: string;
  /**
   * Affects the opening button alone; PASS can still be pressed.
   */
  disabled?: boolean;
}

/**
 * PASS is a small button given the large one's height, so the two match while the opening bid
 * takes the remaining width.
 */
export const OpenRow = ({ label, onOpen, onPass, accessibilityLabel, disabled }: OpenRowProps) => (
  <View style={styles.row}>
    <JuicyButton label={label} tone="yellow" size="lg" disabled={disabled} accessibilityLabel={accessibilityLabel} onPress={onOpen} style={styles.fill} />
    <JuicyButton label="PASS" tone="dark" size="sm" height={button.lg.height} onPress={onPass} style={styles.pass} />
  </View>
);

/**
 * One raise button, with both texts ready to print. The key must be unique within the row, and
 * each raise is disabled on its own.
 */
export interface Raise {
  key: string;
  big: string;
  sub: string;
  disabled: boolean;
  onPress: () => void;
  accessibilityLabel: string;
}

/**
 * Given out by position, so the order of the raises sets their colours: first green, then orange,
 * then red.
 */
const TONES = ['green', 'orange', 'red'] as const;
/** White words need a deeper ground than the usual face gives them. */
const FACES = { green: ['#2E7D0B', '#2E7D0B'], orange: ['#B35203', '#B35203'], red: ['#C92A2C', '#C92A2C'] } as const;

interface RaiseRowProps {
  raises: readonly Raise[];
  onPass: () => void;
  note?: ReactNode;
}

/**
 * Puts the raises side by side at equal width, then the note, then a quiet link to pass. The link
 * takes no disabled flag, so a player who can afford none of the raises can still pass.
 */
export function RaiseRow({ raises, onPass, note }: RaiseRowProps) {
  return (
    <View>
      <View style={styles.row}>
        {raises.map(({ key, big, sub, disabled, onPress, accessibilityLabel }, i) => {
          // A fourth raise and later ones fall back to green, which also keeps the lookup in FACES
          // defined.
          const tone = TONES[i] ?? 'green';
          return (
            <JuicyButton
              key={key}
              tone={tone}
              colors={FACES[tone]}
              height={58}
              moment="none"
              disabled={disabled}
              accessibilityLabel={accessibilityLabel}
              onPress={onPress}
              style={styles.fill}
            >
              <View style={styles.raise}>
                <Text {...fitOne(0.7)} allowFontScaling={false} style={styles.big}>
                  {big}
                </Text>
                <Text {...fitOne(0.7)} allowFontScaling={false} style={styles.sub}>
                  {sub}
                </Text>
              </View>
            </JuicyButton>
          );
        })}
      </View>
      {note}
      <PressScale role="button" feedback="tick" onPress={onPass} style={styles.skip}>
        <Text {...dense} style={styles.skipText}>
          Pass this lot
        </Text>
      </PressScale>
    </View>
  );
}

/**
 * The tools, the notes and the pass link are at least 44 high to stay easy to hit or to keep the
 * dock steady as rows change. Both flexible texts have a zero minimum width or a full flex, so
 * they give way to the buttons beside them.
 */
const styles = StyleSheet.create({
  dock: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    gap: 8,
    paddingHorizontal: 12,
    paddingTop: 8,
    borderTopWidth: 1,
    borderColor: AUCTION.line,
    backgroundColor: AUCTION.card,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8, minHeight: 30 },
  purse: { flex: 1, minWidth: 0, fontFamily: F.black, fontSize: 16, lineHeight: 21, color: '#FFFFFF' },
  purseSub: { fontFamily: F.bold, fontSize: 13, color: AUCTION.dim },
  tools: { flexDirection: 'row', gap: 6 },
  tool: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 11, borderRadius: radius.sm, backgroundColor: AUCTION.card2 },
  on: { borderWidth: 2, borderColor: AUCTION.green },
  toolText: { fontFamily: F.heavy, fontSize: 12.5, color: '#FFFFFF' },
  note: { minHeight: 44, paddingVertical: 12, fontFamily: F.heavy, fontSize: 15, lineHeight: 20, textAlign: 'center', color: 'rgba(255,240,220,0.85)' },
  left: { flex: 1, textAlign: 'left' },
  lead: { minHeight: 50, justifyContent: 'center', paddingHorizontal: 14, paddingVertical: 4, borderRadius: radius.md, borderWidth: 2, borderColor: AUCTION.gold, backgroundColor: AUCTION.card2 },
  leadText: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, textAlign: 'center', color: '#FFFFFF' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  pass: { width: 90 },
  raise: { alignItems: 'center' },
  big: { fontFamily: F.display, fontSize: 20, lineHeight: 24, color: '#FFFFFF' },
  sub: { fontFamily: F.heavy, fontSize: 13, lineHeight: 17, color: '#FFFFFF' },
  skip: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', paddingHorizontal: 20 },
  skipText: { fontFamily: F.heavy, fontSize: 13.5, color: AUCTION.dim },
});
