/*
 * Draws one row of the board: rank, answer or question marks, finder and points. It has no state
 * of its own, and its props are plain values, so `memo` spares the other slots when one is found.
 * The size of the letters is worked out from the window width and not from a measured layout, so
 * the text fits from the first frame. A change of `text` from null to the answer replays the pop.
 */
import { memo } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { P } from '@/games/rooms/stage/stageLook';
import { PopIn } from '@/motion/PopIn';
import { Avatar } from '@/ui/Avatar';
import { fitLines, fitSize, labelWidth } from '@/ui/fitText';
import { F } from '@/ui/tokens';

interface SlotProps {
  i: number;
  /**
   * Shown from the start, also while the answer is hidden.
   */
  pts: number;
  text: string | null;
  /** Who found it. */
  who?: string;
  /**
   * Undefined leaves the avatar out, while null still draws one from the name alone.
   */
  photo?: string | null;
  /**
   * Matters only together with `who`; an unfound slot keeps the neutral look.
   */
  mine: boolean;
  /** The round is over. */
  open: boolean;
}

/** From here on an answer is worth shouting about. */
export const DEEP_CUT = 7;

const SIZE = 14;
/**
 * Goes to both `fitSize` and `fitLines`, so that the computed size and the text element keep to
 * the same limit.
 */
const SMALLEST = 0.75;
/** Who shrinks more than this takes a second line. */
const ONE_LINE = 0.92;
/** Half of the screen but for this is the answer's: rank, points and edges. */
const AROUND = 88;

/**
 * What a screen reader says for the whole row. A hidden slot tells its rank and points but not its
 * answer, and ranks count from 1 while `i` counts from 0.
 */
const labelOf = ({ i, pts, text, who }: SlotProps) =>
  text ? `Slot ${i + 1}: ${text}${who ? `, found by ${who}` : ''}` : `Slot ${i + 1} hidden, ${pts} points`;

/** One of the ten answers. */
export const Slot = memo(function Slot(props: SlotProps) {
  const { i, pts, text, who, photo, mine, open } = props;
  // Nobody found it before the end, so the answer appears faded in a dashed frame.
  const missed = open && !who;
  // Five rows share what a tall phone has to spare.
  const { height, width } = useWindowDimensions();
  // Grows by a tenth of the height above 700 and stops at 18: a window of 700 or less gives 46,
  // 800 gives 56, and 880 or more gives 64.
  const minHeight = 46 + Math.min(18, Math.max(0, (height - 700) / 10));
  // A window 390 wide leaves 195 − 88 = 107 for the answer. At that width, a text with a space in
  // it breaks into two lines once its label is wider than about 116, which is 107 / 0.92.
  const place = width / 2 - AROUND;
  // Two lines read better than small letters; a single word stays whole.
  const long = !!text?.includes(' ') && place < ONE_LINE * labelWidth(text, SIZE);
  const lines = long ? 2 : 1;
  // A hidden slot is measured as an empty text, since its question marks are short.
  const fontSize = fitSize(text ?? '', SIZE, place, { lines, smallest: SMALLEST });
  return (
    <PopIn replayKey={text} style={styles.place}>
      <View accessible accessibilityLabel={labelOf(props)} style={[styles.slot, { minHeight }, who && (mine ? styles.mine : styles.theirs), missed && styles.missed]}>
        <Text style={[styles.rank, who && styles.white]}>{i + 1}</Text>
        <View style={styles.words}>
          <Text {...fitLines(lines, SMALLEST)} style={[styles.answer, { fontSize }, long && styles.long, !text && styles.hidden]}>
            {text ?? (open ? '—' : '? ? ?')}
          </Text>
          {who && (
            <View style={styles.finder}>
              {photo !== undefined && <Avatar seed={who} url={photo} size={13} />}
              <Text numberOfLines={1} style={styles.who}>
                {who}
              </Text>
            </View>
          )}
        </View>
        <Text style={[styles.points, i >= DEEP_CUT && { color: P.warn }]}>{pts}</Text>
      </View>
    </PopIn>
  );
});

const styles = StyleSheet.create({
  place: { width: '49%' },
  slot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    paddingVertical: 3,
    paddingHorizontal: 9,
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: P.line,
    backgroundColor: 'rgba(14,26,31,0.72)',
  },
  mine: { borderColor: P.accent, backgroundColor: 'rgba(52,104,20,0.72)' },
  theirs: { borderColor: 'rgba(28,176,246,0.6)', backgroundColor: 'rgba(20,74,104,0.72)' },
  missed: { opacity: 0.75, borderStyle: 'dashed', borderColor: 'rgba(255,255,255,0.3)' },
  rank: { minWidth: 14, fontFamily: F.black, fontSize: 13, textAlign: 'center', color: P.dim },
  white: { color: '#FFFFFF' },
  words: { flex: 1, minWidth: 0 },
  answer: { fontFamily: F.heavy, lineHeight: 18, color: '#FFFFFF' },
  long: { lineHeight: 15 },
  hidden: { letterSpacing: 2, color: P.faint },
  finder: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  who: { flexShrink: 1, fontFamily: F.bold, fontSize: 11, lineHeight: 14, color: 'rgba(255,255,255,0.85)' },
  points: { fontFamily: F.black, fontSize: 13, fontVariant: ['tabular-nums'], color: '#A5ED6E' },
});
