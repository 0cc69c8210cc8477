/*
 * Shows a bottom sheet of switches and choices, and writes each change straight to one of two
 * preference hooks, so there is no save step. Sound, vibration and reduced motion go to usePrefs;
 * music, dice, speed, theme and tokens go to useGamePrefs. The caller's flags decide which rows
 * appear. Row and Choice keep no state: they show the stored value and report a tap, and the new
 * value comes back through the hooks.
 */
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { alpha, G, GR, GT } from '@/games/rooms/lobby/gameLook';
import type { GameRules } from '@/games/rooms/lobby/gameRules';
import { fitLines } from '@/ui/fitText';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { usePrefs } from '@/ui/prefs';
import { Switch } from '@/ui/Switch';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { BOARD_THEMES, type BoardThemeId } from './boardThemes';
import { useGamePrefs } from './useGamePrefs';

export type RoomRules = GameRules;

interface GameSettingsProps {
  open: boolean;
  onClose: () => void;
  /** Rows of games with dice. */
  dice?: boolean;
  /** Choices of games with a board and tokens. */
  board?: boolean;
  /**
   * Left out, the how-to-play block is not drawn. Step texts serve as keys and must differ.
   */
  rules?: RoomRules;
}

/**
 * Object.entries widens the keys to string, so the cast brings the theme ids back. The buttons
 * follow the order of the entries in BOARD_THEMES.
 */
const THEMES = Object.entries(BOARD_THEMES).map(([v, { name }]) => ({ v: v as BoardThemeId, t: name }));
/**
 * `as const` keeps the ids as literal types, so Choice passes on 'classic' or 'mascot' and not
 * just any string.
 */
const SKINS = [{ v: 'classic', t: 'Classic pawns' }, { v: 'mascot', t: 'Mascot tokens' }] as const; // prettier-ignore

/** How the table looks, sounds and plays on this phone. */
export function GameSettings({ open, ...sheet }: GameSettingsProps) {
  // Sheet mounts only while open, so its hooks do not run behind a closed sheet and its drag state
  // starts afresh each time. It also unmounts as soon as open turns false.
  return open ? <Sheet {...sheet} /> : null;
}

function Sheet({ onClose, dice = false, board = false, rules }: Omit<GameSettingsProps, 'open'>) {
  // Read through the hook so that the limit follows a rotation: a window 800 high lets the sheet
  // grow to 640, and longer content scrolls inside.
  const { height } = useWindowDimensions();
  // The cross calls close of this object and not onClose, so it leaves by the same way as the
  // sheet itself.
  const sheet = useDraggedSheet(onClose);
  const prefs = usePrefs();
  const table = useGamePrefs();
  // Serves the sound row and also gates the music row, which shows on only when both music and
  // sound are on.
  const sound = prefs.soundEffects;

  // Turning music on with sound off switches sound on as well; otherwise the row would still show
  // off after the tap. Turning music off leaves sound alone. Turning sound off does not clear the
  // stored music choice, so music shows on again once sound returns.
  const music = (on: boolean) => {
    if (on && !sound) prefs.setSoundEffects(true);
    table.set({ music: on });
  };
  // The animation row is stored the other way round: switching it on writes shortDice false. The
  // remaining dice rows write the value as it is.
  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Close settings"
      grabber={G.faint}
      style={[styles.sheet, { maxHeight: height * 0.8 }]}
      head={
        <View style={styles.head}>
          <Text accessibilityRole="header" style={[GT.title, styles.grow]}>
            Game table
          </Text>
          <Pressable role="button" aria-label="Close game settings" onPress={sheet.close} style={styles.close}>
            <Text style={styles.cross}>×</Text>
          </Pressable>
        </View>
      }
    >
      <ScrollView contentContainerStyle={styles.body}>
        {rules && (
          <View style={styles.rules}>
            <Text style={GT.label}>{rules.title.toUpperCase()} · HOW TO PLAY</Text>
            {rules.steps.map(([emoji, text]) => (
              <View key={text} style={styles.step}>
                <Text aria-hidden allowFontScaling={false} style={styles.emoji}>
                  {emoji}
                </Text>
                <Text style={[GT.body, styles.grow]}>{text}</Text>
              </View>
            ))}
          </View>
        )}
        <Row label="Sound effects" on={sound} onChange={prefs.setSoundEffects} />
        {dice && <Row label="Table music" hint="A quiet game-room loop under the effects." on={table.music && sound} onChange={music} />}
        <Row label="Vibration" on={prefs.haptics} onChange={prefs.setHaptics} />
        <Row label="Reduce motion" hint="Fades instead of hops, spins and shakes." on={prefs.reduceMotion} onChange={prefs.setReduceMotion} />
        {dice && (
          <>
            <Row label="Show dice animation" on={!table.shortDice} onChange={(on) => table.set({ shortDice: !on })} />
            <Row label="Fast mode" hint="Quicker token hops." on={table.fast} onChange={(fast) => table.set({ fast })} />
            <Row label="Auto roll" hint="Rolls for you when it's your turn." on={table.autoRoll} onChange={(autoRoll) => table.set({ autoRoll })} />
          </>
        )}
        {board && (
          <View style={styles.looks}>
            <Choice label="BOARD THEME" options={THEMES} value={table.theme} onPick={(theme) => table.set({ theme })} />
            <Choice label="TOKENS" options={SKINS} value={table.skin} onPick={(skin) => table.set({ skin })} />
            <Text style={styles.hint}>Cosmetic only and always free.</Text>
          </View>
        )}
      </ScrollView>
    </BottomSheet>
  );
}

interface RowProps {
  label: string;
  hint?: string;
  /**
   * The stored value, not a local copy: if onChange saves nothing, the switch stays where it was.
   */
  on: boolean;
  onChange: (on: boolean) => void;
}

/**
 * The whole row is the control. The Switch inside is only a picture of the state: it takes no
 * focus, is hidden from screen readers and lets touches through, so one tap cannot count twice.
 */
function Row({ label, hint, on, onChange }: RowProps) {
  // Sends the opposite of the value last drawn, after the tick.
  const flip = () => {
    haptic.tick();
    onChange(!on);
  };
  return (
    <Pressable role="switch" aria-label={label} aria-checked={on} onPress={flip} style={styles.row}>
      <View style={styles.grow}>
        <Text style={styles.label}>{label}</Text>
        {hint && <Text style={styles.hint}>{hint}</Text>}
      </View>
      <View aria-hidden style={styles.switch}>
        <Switch value={on} focusable={false} />
      </View>
    </Pressable>
  );
}

/**
 * One type parameter ties options, value and onPick together, so the theme choice cannot be handed
 * a token skin.
 */
interface ChoiceProps<Value extends string> {
  label: string;
  options: readonly { v: Value; t: string }[];
  value: Value;
  onPick: (value: Value) => void;
}

function Choice<Value extends string>({ label, options, value, onPick }: ChoiceProps<Value>) {
  // The tick comes from PressScale's feedback, so onPress calls no haptic itself. Tapping the
  // chosen option calls onPick again with the same value, which must be harmless to the caller.
  return (
    <View role="radiogroup" aria-label={label} style={styles.choice}>
      <Text style={GT.label}>{label}</Text>
      <View style={styles.options}>
        {options.map(({ v, t }) => (
          <PressScale
            key={v}
            role="radio"
            aria-checked={v === value}
            feedback="tick"
            onPress={() => onPick(v)}
            style={[styles.option, v === value && styles.chosen]}
          >
            <Text {...fitLines(2, 0.8)} style={styles.optionText}>
              {t}
            </Text>
          </PressScale>
        ))}
      </View>
    </View>
  );
}

/**
 * The chosen style changes colours only, so picking an option never shifts the layout. Its fill
 * has an alpha of 38 / 255, about 15 percent. It names borderBottomColor separately to give the
 * thicker lower edge a colour of its own.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: G.surface },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: 20, paddingRight: 8 },
  grow: { flex: 1, minWidth: 0 },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  cross: { fontFamily: F.bold, fontSize: 26, lineHeight: 30, color: G.muted },
  body: { paddingHorizontal: 20, paddingBottom: 12 },
  rules: { gap: 8, marginBottom: 8, padding: 14, borderRadius: GR.card, backgroundColor: G.raised },
  step: { flexDirection: 'row', gap: 10 },
  emoji: { width: 28, fontSize: 20, lineHeight: 24 },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: G.stroke },
  label: { fontFamily: F.bold, fontSize: 15, color: G.text },
  hint: { fontFamily: F.semi, fontSize: 12.5, lineHeight: 17, color: G.muted },
  switch: { pointerEvents: 'none' },
  looks: { gap: 14, paddingTop: 14 },
  choice: { gap: 6 },
  options: { flexDirection: 'row', gap: 8 },
  option: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    borderRadius: GR.button,
    borderWidth: 2,
    borderBottomWidth: 4,
    borderColor: 'rgba(0,0,0,0.25)',
    backgroundColor: G.raised,
  },
  chosen: { borderColor: G.accent, borderBottomColor: G.accentDark, backgroundColor: alpha(G.accent, 0x26 / 255) },
  optionText: { fontFamily: F.heavy, fontSize: 14, textAlign: 'center', color: G.text },
});
