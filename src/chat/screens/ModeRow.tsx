/*
 * Draws one choice of a radio group: an icon, a label and a circle that holds a dot while
 * selected. It keeps no state; the parent says what is selected or disabled and acts on the press.
 * The shared settings styles come first in each array, so that the local ones can override them.
 */
import { Pressable, Text, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import type { IconName } from '@/art/Icon';
import { ZapIcon } from '@/art/ZapIcon';
import { DISAPPEAR_LABEL, type DisappearMode } from '@/core/chat/disappearing';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { makeStyles, useColors } from '@/ui/theme';

interface ModeRowProps {
  mode: DisappearMode;
  selected: boolean;
  /**
   * Blocks the press in any case, but fades the row only if it isn't the selected one, so the
   * current choice stays easy to read.
   */
  disabled: boolean;
  onPress: () => void;
}

/**
 * Each mode other than 'off' and 'view' gets the timer, so a new length of time needs no change
 * here.
 */
const iconOf = (mode: DisappearMode): IconName => (mode === 'off' ? 'chat' : mode === 'view' ? 'eye' : 'timer');

/**
 * Plays on each selection, because the dot is mounted only while the row is selected. There is no
 * counterpart for leaving: the dot goes at once.
 */
const arriving = ZoomIn.duration(140);

/** One of the times after which messages go. */
export function ModeRow({ mode, selected, disabled, onPress }: ModeRowProps) {
  const row = useSettingsStyles();
  const styles = useStyles();
  const { success, accent } = useColors();
  return (
    <Pressable
      role="radio"
      aria-label={DISAPPEAR_LABEL[mode]}
      aria-checked={selected}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [row.row, styles.row, pressed && row.pressed, disabled && !selected && styles.disabled]}
    >
      <View style={[row.icon, selected && styles.tileOn]}>
        <ZapIcon name={iconOf(mode)} size={19} strokeWidth={2} color={selected ? success : accent} />
      </View>
      <View style={row.body}>
        <Text style={row.title}>{DISAPPEAR_LABEL[mode]}</Text>
        {mode === 'view' && <Text style={row.sub}>Gone once read and the chat is closed</Text>}
      </View>
      <View style={[styles.circle, selected && styles.circleOn]}>
        {selected && <Animated.View entering={arriving} style={styles.dot} />}
      </View>
    </Pressable>
  );
}

/**
 * The circle's 24 less a border of 2 on both sides leaves 20, so the dot of 12 has 4 free all
 * around.
 */
const useStyles = makeStyles((c) => ({
  row: { minHeight: 52 },
  disabled: { opacity: 0.55 },
  tileOn: { backgroundColor: c.greenSoft },
  circle: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderRadius: 12, borderWidth: 2, borderColor: c.borderStrong },
  circleOn: { borderColor: c.green },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: c.green },
}));
