/*
 * Tells in one pressable line how a giveaway ended, worded and coloured by whether this user won.
 * Given no onPress, it opens the giveaway.
 */
import { Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { makeStyles, useColors } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, minTouch, radius } from '@/ui/tokens';
import type { Giveaway } from './giveaway';
import { openGiveaway } from './giveawayHref';

interface ResultLineProps {
  /**
   * The caller must have a result in hand, as there is no empty case here.
   */
  g: Giveaway & { result: NonNullable<Giveaway['result']> };
  dark?: boolean;
  /** Where the giveaway's own screen isn't the place to go. */
  onPress?: () => void;
}

/** Who won, and the way to how they were picked. */
export function ResultLine({ g: { id, result }, dark = false, onPress = () => openGiveaway(id) }: ResultLineProps) {
  const styles = useStyles();
  const { text: ink, onPrimary } = useColors();
  const { iWon, winner, stageLabel } = result;
  // Without a published name the line reads 'Winner: being verified', followed by the stage. The
  // same text begins the spoken label.
  const text = iWon ? 'You won! Claim your prize' : `🏆 Winner: ${winner ?? 'being verified'} · ${stageLabel}`;
  // A win is tested before dark to match the style order below, where the mine background is laid
  // over the dark one. Swapping one alone would put the wrong ink on the background.
  const color = iWon ? onPrimary : dark ? C.white : ink;
  return (
    <PressScale role="button" aria-label={`${text}. See how the winner was picked`} onPress={onPress} style={[styles.row, dark && styles.dark, iWon && styles.mine]}>
      <Icon name="trophy" size={18} active color={color} />
      <Text numberOfLines={2} style={[styles.text, { color }]}>
        {text}
      </Text>
      <Icon name="chevron-right" size={16} color={color} />
    </PressScale>
  );
}

const useStyles = makeStyles((c) => ({
  row: { alignSelf: 'stretch', minHeight: minTouch, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14, paddingVertical: 8, borderRadius: radius.md, backgroundColor: c.yellowSoft },
  dark: { backgroundColor: 'rgba(255,200,0,0.2)' },
  mine: { backgroundColor: c.primary },
  text: { flex: 1, fontFamily: F.heavy, fontSize: 15, lineHeight: 20 },
}));
