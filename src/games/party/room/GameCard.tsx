/*
 * Shows which party game comes next, how it is played, and its rounds and seconds. What it
 * displays comes from `room`: the choices keep no state of their own, so a press only sends a
 * settings frame and the marked choice moves once a changed `room` arrives. The host gets the game
 * list and working settings; others see the game's title and the same settings disabled. The
 * steps, labels and allowed values come from the current mode's metadata, so they change together
 * with the game.
 */
import { StyleSheet, Text, View } from 'react-native';
import { GamePicture } from '@/games/rooms/invites/GamePicture';
import { Segmented } from '@/games/rooms/lobby/Choice';
import { s } from '@/games/rooms/lobby/matte';
import { ks, P } from '@/games/rooms/stage/stageLook';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { modeMeta, PARTY_MODES } from '../partyModes';
import { TopTenCategoryPicker } from '../topten/TopTenCategoryPicker';
import type { PartyRoom } from './usePartyRoom';

interface GameCardProps {
  room: PartyRoom;
  isHost: boolean;
  send: (frame: Record<string, unknown>) => boolean;
}

/** Drawing has a room of its own; here it is for whoever opened a party with it. */
const OFFERED = PARTY_MODES.filter(({ id }) => id !== 'doodle');

/** Which game comes next, and how; the host changes it without anybody leaving. */
export function GameCard({ room, isHost, send }: GameCardProps) {
  const mode = modeMeta(room.mode);
  // Puts only the setting that was touched into the frame: picking 5 rounds sends { type:
  // 'settings', rounds: 5 } and says nothing of the seconds or the mode.
  const change = (setting: Record<string, unknown>) => send({ type: 'settings', ...setting });
  return (
    <View style={styles.box}>
      <Text style={ks.kicker}>GAME</Text>
      {(!isHost || room.mode === 'doodle') && (
        <Text style={ks.h2}>
          {mode.emoji} {mode.title}
        </Text>
      )}
      {isHost && (
        <View role="radiogroup" aria-label="Game" style={styles.modes}>
          {OFFERED.map(({ id, emoji, title }) => {
            // When the room plays 'doodle' no entry is on, as `OFFERED` leaves it out; that is why
            // the title above is then shown to the host too. The chosen entry stays pressable, but
            // it sends nothing and gives up its tap sound.
            const on = id === room.mode;
            return (
              <PressScale
                key={id}
                role="radio"
                aria-label={title}
                aria-checked={on}
                feedback="tick"
                sound={on ? undefined : 'tap'}
                onPress={() => !on && change({ mode: id })}
                style={[styles.mode, on && styles.on]}
              >
                <View aria-hidden>
                  <GamePicture game="party" mode={id} emoji={emoji} size={34} />
                </View>
                <Text numberOfLines={1} style={styles.title}>
                  {title}
                </Text>
              </PressScale>
            );
          })}
        </View>
      )}
      <View accessible accessibilityLabel={`How to play: ${mode.how.map(([, text]) => text).join('. ')}`} style={styles.how}>
        {mode.how.map(([emoji, text], i) => (
          <View key={text} aria-hidden style={[s.how, styles.step]}>
            <Text style={s.howStep}>{i + 1}</Text>
            <Text style={styles.emoji}>{emoji}</Text>
            <Text style={s.howText}>{text}</Text>
          </View>
        ))}
      </View>
      {room.mode === 'topten' && <TopTenCategoryPicker value={room.ttCat} isHost={isHost} onPick={(id) => change({ ttCat: id ?? 'any' })} />}
      <Setting
        label={mode.roundsLabel}
        value={room.settings.rounds}
        choices={mode.rounds}
        disabled={!isHost}
        onChange={(rounds) => change({ rounds })}
      />
      <Setting
        label={mode.secsLabel}
        value={room.settings.secs}
        choices={mode.secs}
        unit="s"
        disabled={!isHost}
        onChange={(secs) => change({ secs })}
      />
    </View>
  );
}

interface SettingProps {
  label: string;
  value: number;
  choices: readonly number[];
  /**
   * Added to the shown label only; the value handed to `onChange` stays a plain number.
   */
  unit?: string;
  disabled: boolean;
  onChange: (value: number) => void;
}

/**
 * The rest props carry `value`, `disabled` and `onChange` straight to `Segmented`. With unit 's' a
 * choice of 60 becomes { value: 60, label: '60s' }. The capitals are for the eye; `Segmented` gets
 * the label as it was written.
 */
const Setting = ({ label, choices, unit = '', ...choice }: SettingProps) => (
  <View style={styles.setting}>
    <Text style={styles.label}>{label.toUpperCase()}</Text>
    <View style={styles.fill}>
      <Segmented {...choice} label={label} options={choices.map((value) => ({ value, label: `${value}${unit}` }))} />
    </View>
  </View>
);

/**
 * A mode that isn't chosen already has a transparent border of width 2, so `on` changes colours
 * alone and the row doesn't jump when it is picked.
 */
const styles = StyleSheet.create({
  box: { gap: 8, marginTop: 6 },
  fill: { flex: 1 },
  modes: { gap: 5 },
  mode: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingHorizontal: 8,
    borderRadius: radius.sm,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: '#213641',
  },
  on: { borderColor: P.accent, backgroundColor: '#1F3A17' },
  emoji: { fontSize: 18 },
  title: { flex: 1, fontFamily: F.heavy, fontSize: 15, color: '#FFFFFF' },
  how: { flexDirection: 'row', gap: 6 },
  step: { minHeight: 78 },
  setting: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { width: 78, fontFamily: F.black, fontSize: 11, letterSpacing: 0.6, color: P.dim },
});
