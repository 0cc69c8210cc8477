/*
 * Draws one game as a radio option with its art, name and a line of text. The parent owns the
 * choice: on and disabled come in as props, and a tap only calls onPress. Border, tint and icon
 * follow from those props, with the lock taking precedence over the check mark.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { CouplesGameArt } from '@/games/play/art/CouplesGameArt';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { makeCouplesStyles, useCT, useSSheet } from '../kit/theme';
import type { CouplesArtKind } from './togetherLook';

interface GameRowProps {
  /**
   * The line is still read out by screen readers when a note replaces it on screen.
   */
  meta: { name: string; line: string; art: CouplesArtKind };
  on: boolean;
  onPress?: () => void;
  disabled?: boolean;
  /** In place of the game's own line. */
  note?: string;
}

/** A game to choose. */
export function GameRow({ meta: { name, line, art }, on, onPress, disabled = false, note }: GameRowProps) {
  const s = useSSheet();
  const styles = useStyles();
  const c = useCT();
  // A row without a handler takes no taps either, but only disabled dims it and shows the lock.
  const off = disabled || !onPress;
  return (
    <PressScale
      feedback="tick"
      accessibilityRole="radio"
      accessibilityLabel={`${name}. ${line}${note ? `. ${note}` : ''}`}
      aria-checked={on}
      aria-disabled={off}
      disabled={off}
      onPress={onPress}
      style={[styles.row, on && styles.on, disabled && styles.off]}
    >
      <View style={styles.plate}>
        <CouplesGameArt kind={art} size={40} />
      </View>
      <View style={s.grow}>
        <Text {...dense} style={[styles.name, on && { color: c.rose }]}>
          {name}
        </Text>
        <Text {...dense} numberOfLines={2} style={s.small}>
          {note ?? line}
        </Text>
      </View>
      {disabled ? <Icon name="lock" size={18} color={c.faint} weight="bold" /> : on && <Icon name="check" size={18} color={c.rose} weight="bold" />}
    </PressScale>
  );
}

/**
 * The chosen row's tint appends 1F to the rose as alpha, about 12 %, so c.rose must be a six-digit
 * hex colour.
 */
const useStyles = makeCouplesStyles((c) => ({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10, borderRadius: 18, borderWidth: 1.5, borderColor: c.line, backgroundColor: c.glass },
  plate: { padding: 6, borderRadius: 16, backgroundColor: '#FFFFFF' },
  on: { borderColor: c.rose, backgroundColor: `${c.rose}1F` },
  off: { opacity: 0.45 },
  name: { fontFamily: F.bold, fontSize: 16, lineHeight: 21, color: c.text },
}));
