/*
 * Lets the players set up teams, rounds, seconds, difficulty and safe mode before a match. The
 * panel holds no state: settings and teams come in as props, and an edit goes out as a complete
 * new object through onSettings or onTeams, to appear once the parent passes it back. Rounds take
 * a longer path than the rest, because roundLimits first fits them to the size of the deck. Part
 * and Step are the small building blocks of the layout.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { clamp } from '@/core/clamp';
import { dense, fitOne } from '@/ui/fitText';
import { Switch } from '@/ui/Switch';
import { sfx } from '@/ui/sound/sfx';
import { PressScale } from '@/ui/touch/PressScale';
import { haptic } from '@/ui/touch/haptic';
import { C, F } from '@/ui/tokens';
import { PlayersSetup } from '../roster/PlayersSetup';
import type { RosterEntry } from '../roster/rosterRules';
import { type PartySettings, ROUND_SECONDS_CHOICES, ROUNDS_MAX, ROUNDS_MIN } from './matchSettings';
import { MAX_TEAMS, type PartyTeams, TEAM_COLORS, TEAM_NAME_MAX, teamNumber, teamOf } from './partySetup';
import { roundLimits } from './roundLimits';
import { Seg } from './Seg';

interface SetupPanelProps {
  settings: PartySettings;
  teams: PartyTeams;
  accent: string;
  /** The cards that the match can draw from. */
  maxRounds: number;
  /**
   * False hides the choice but leaves settings.difficulty as it is.
   */
  showDifficulty: boolean;
  /**
   * Put before the safe mode hint as "… deck · "; when empty or absent the hint stands alone.
   */
  languageLabel?: string;
  onSettings: (settings: PartySettings) => void;
  onTeams: (teams: PartyTeams) => void;
}

/**
 * The id stays a number, so Seg hands a number back for roundSeconds. A choice of 45 reads "45s".
 */
const SECONDS = ROUND_SECONDS_CHOICES.map((id) => ({ id, label: `${id}s` }));
/**
 * The const assertion keeps the ids as literals, so what Seg reports fits the type of
 * settings.difficulty.
 */
const DIFFICULTY = [
  { id: 'easy', label: 'Easy' },
  { id: 'mixed', label: 'Mixed' },
  { id: 'hard', label: 'Hard' },
] as const;

/** Teams and rules of a match, before it starts. It shows what it is given and reports every change. */
export function SetupPanel({ settings, teams, accent, maxRounds, showDifficulty, languageLabel, onSettings, onTeams }: SetupPanelProps) {
  // shown is the number on screen and may differ from settings.rounds. The buttons dim at floor
  // and cap, and a cap below ROUNDS_MAX makes the hint name the deck size as the reason.
  const { floor, cap, shown } = roundLimits(settings.rounds, maxRounds);
  // Lays the changed fields over the current settings, so the parent receives a whole object and
  // fields not named here survive.
  const change = (part: Partial<PartySettings>) => onSettings({ ...settings, ...part });

  // Moves the rounds by one from the number on screen, not from settings.rounds, so a press
  // changes what the player sees by one.
  const step = (by: number) => {
    const rounds = clamp(shown + by, floor, cap);
    // At a limit the clamp gives the same number back: with cap 8 and shown 8, +1 stays 8. Leaving
    // here means no tick is felt or heard and nothing is reported. The dimmed round buttons stay
    // pressable, so this case does occur.
    if (rounds === shown) return;
    haptic.tick();
    sfx.play('tick');
    change({ rounds });
  };
  // The editor returns rows for the playing teams only, while the stored lists may be longer.
  // Mapping over the stored lists keeps their length: with two teams playing, entries from index 2
  // on find no row and keep their name and emoji, ready for when a team is added again. An emptied
  // name is kept as empty, because ?? replaces only null and undefined.
  const rename = (rows: readonly RosterEntry[]) =>
    onTeams({
      names: teams.names.map((name, i) => rows[i]?.name ?? name),
      emojis: teams.emojis.map((emoji, i) => rows[i]?.emoji ?? emoji),
    });
  // One row for each playing team. The stored name is written over the one from teamOf, so the
  // editor works on exactly the text that rename will store. This relies on teams.names having at
  // least settings.teams entries.
  const rows = Array.from({ length: settings.teams }, (_, i): RosterEntry => ({ ...teamOf(teams, i), name: teams.names[i]! }));

  return (
    <View style={styles.panel}>
      <Part title="Teams">
        <PlayersSetup
          value={rows}
          onChange={rename}
          kind="party"
          mode="teams"
          min={2}
          max={MAX_TEAMS}
          fallbackName={teamNumber}
          fixedColors={TEAM_COLORS}
          maxLen={TEAM_NAME_MAX}
          uppercase
          fixedCount
          showShuffle={false}
          showLastNames={false}
        />
        <View style={styles.row}>
          <Step label="− Team" off={settings.teams <= 2} sound="tap" onPress={() => change({ teams: settings.teams - 1 })} wide />
          <Step label="+ Team" off={settings.teams >= MAX_TEAMS} sound="pop" onPress={() => change({ teams: settings.teams + 1 })} wide />
        </View>
      </Part>
      <Part title="Rounds">
        <View style={styles.row}>
          <Step label="−" name="Fewer rounds" dim={shown <= floor} onPress={() => step(-1)} />
          <Text aria-live="polite" style={styles.rounds}>
            {shown}
          </Text>
          <Step label="+" name="More rounds" dim={shown >= cap} onPress={() => step(1)} />
          <Text {...dense} style={styles.hint}>
            {cap < ROUNDS_MAX ? `max ${cap} (deck size)` : `${ROUNDS_MIN}–${cap}`}
          </Text>
        </View>
      </Part>
      <Part title="Seconds per round">
        <Seg items={SECONDS} value={settings.roundSeconds} onChange={(roundSeconds) => change({ roundSeconds })} accent={accent} label="Seconds per round" />
      </Part>
      {showDifficulty && (
        <Part title="Difficulty">
          <Seg items={DIFFICULTY} value={settings.difficulty} onChange={(difficulty) => change({ difficulty })} accent={accent} label="Difficulty" />
        </Part>
      )}
      <View style={styles.safe}>
        <View style={styles.words}>
          <Text {...dense} style={styles.safeTitle}>
            Kids / office / family safe
          </Text>
          <Text {...dense} style={styles.hint}>
            {languageLabel ? `${languageLabel} deck · ` : ''}Keeps spicy decks out of the room.
          </Text>
        </View>
        <Switch
          accessibilityLabel="Kids, office and family safe mode"
          value={settings.safeMode}
          onValueChange={(safeMode) => {
            haptic.tick();
            sfx.play('tap');
            change({ safeMode });
          }}
        />
      </View>
    </View>
  );
}

/**
 * A titled section. The title has the heading role, so a screen reader can move from section to
 * section.
 */
function Part({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.part}>
      <Text {...dense} role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

interface StepProps {
  label: string;
  /**
   * Spoken instead of the label, for buttons that show only a sign such as "+". Defaults to the
   * label.
   */
  name?: string;
  onPress: () => void;
  /**
   * Blocks the press and, unless dim is given, fades the button as well.
   */
  off?: boolean;
  /** Looks spent, but stays there to press. */
  dim?: boolean;
  wide?: boolean;
  /**
   * Also decides the haptics: with a sound the button gives its own tap, without one it stays
   * silent. The round buttons pass none, because step plays the tick itself and only when the
   * number changes.
   */
  sound?: string;
}

const Step = ({ label, name = label, onPress, off = false, dim = off, wide, sound }: StepProps) => (
  <PressScale accessibilityLabel={name} disabled={off} feedback={sound ? 'tap' : 'none'} sound={sound} onPress={onPress} style={[styles.step, wide && styles.wide, dim && styles.dim]}>
    <Text {...fitOne()} style={styles.stepText}>
      {label}
    </Text>
  </PressScale>
);

const styles = StyleSheet.create({
  panel: { gap: 18 },
  part: { gap: 8 },
  title: { fontFamily: F.black, fontSize: 12, lineHeight: 16, letterSpacing: 1, textTransform: 'uppercase', color: C.yellow },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  rounds: { minWidth: 44, fontFamily: F.display, fontSize: 28, textAlign: 'center', color: C.white },
  hint: { flexShrink: 1, fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: 'rgba(255,255,255,0.72)' },
  step: { minWidth: 48, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 14, backgroundColor: 'rgba(255,255,255,0.14)' },
  wide: { flex: 1 },
  dim: { opacity: 0.35 },
  stepText: { fontFamily: F.black, fontSize: 16, color: C.white },
  safe: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.08)' },
  words: { flex: 1, gap: 2 },
  safeTitle: { fontFamily: F.heavy, fontSize: 15, lineHeight: 20, color: C.white },
});
