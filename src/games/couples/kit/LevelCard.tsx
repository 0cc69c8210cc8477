/*
 * Lets a couple choose how intimate the cards may be and shows what still stands in the way.
 * LevelPicker draws the levels and, at level 4, a chip for each partner's agreement; C2LevelCard
 * wraps it and asks c2LevelGate about the current level and opt-ins. Neither keeps state: choices
 * go up through the callbacks and come back as props, and the gate is asked again on each render.
 */
import { Text, View } from 'react-native';
import { isMinor } from '@/core/people/ageGate';
import { type C2Level, c2VisibleLevels } from '../rules/consent';
import { Btn } from './Btn';
import { Chip } from './Chip';
import { c2LevelGate } from './consentStore';
import type { Pair } from './names';
import { QuietModeChip } from './QuietModeChip';
import { Rise } from './Rise';
import { useSSheet } from './theme';

/**
 * In the order of `names`: index 0 is the first partner, index 1 the second.
 */
type Two = readonly [boolean, boolean];

interface LevelPickerProps {
  level: C2Level;
  onChange: (level: C2Level) => void;
  names: Pair;
  /** Who has agreed to the Private level. */
  optIn: Two;
  /**
   * Gets the whole pair, not just the half that changed.
   */
  onOptIn: (optIn: Two) => void;
  /** Whose word isn't this phone's to change. */
  lockOptIn?: Two;
}

export function LevelPicker({ level, onChange, names, optIn, onOptIn, lockOptIn = [false, false] }: LevelPickerProps) {
  const s = useSSheet();
  // Minors may get a shorter list. If `level` isn't in it, no chip is on and the line below stays
  // empty.
  const levels = c2VisibleLevels(isMinor());
  // Turns one partner's agreement over and leaves the other's alone: from [true, false], flip(1)
  // gives [true, true], and another flip(1) takes it back. A partner locked by lockOptIn still has
  // a chip, but pressing it changes nothing.
  const flip = (who: number) => {
    if (!lockOptIn[who]) onOptIn(who === 0 ? [!optIn[0], optIn[1]] : [optIn[0], !optIn[1]]);
  };
  return (
    <>
      <Text style={s.kicker}>Level</Text>
      <View accessibilityRole="radiogroup" accessibilityLabel="Level" style={s.wrap}>
        {levels.map((each) => (
          <Chip key={each.level} radio label={`L${each.level} ${each.name}`} on={each.level === level} onPress={() => onChange(each.level)} />
        ))}
      </View>
      <Text style={s.small}>{levels.find((each) => each.level === level)?.line}</Text>
      <View style={s.wrap}>
        <QuietModeChip />
      </View>
      {level === 4 && (
        <>
          <Text style={s.small}>Private needs both of you to opt in, every time.</Text>
          <View style={s.wrap}>
            {names.map((name, who) => (
              <Chip key={who} label={`${name}: I opt in to Private`} on={optIn[who] === true} onPress={() => flip(who)} />
            ))}
          </View>
        </>
      )}
    </>
  );
}

interface LevelCardProps extends LevelPickerProps {
  /**
   * Stops changes of the level only; the opt-in chips go on working.
   */
  locked?: boolean;
  onConsent: () => void;
}

/**
 * Words for the needs that this card can't settle with a button of its own. The remaining need,
 * 'consent', gets a button that calls onConsent instead.
 */
const NEEDS = {
  age: 'This level is 18+. Confirm your age once in an 18+ couples game (for example Sealed Cards).',
  minor: 'This level is for adults only.',
  optin: 'Both of you opt in to unlock Private.',
};

/** How close the cards may come, and what is still missing for it. */
export function C2LevelCard({ locked = false, onConsent, ...picker }: LevelCardProps) {
  const s = useSSheet();
  const { level, optIn, onChange } = picker;
  // Only informs: a closed gate doesn't undo the chosen level, so a level can be picked first and
  // unlocked afterwards.
  const gate = c2LevelGate(level, optIn);
  return (
    <Rise style={s.card}>
      <LevelPicker {...picker} onChange={(chosen) => !locked && onChange(chosen)} />
      {level >= 3 && <Text style={s.small}>Closer, more intimate prompts. Never explicit. Skip any of them, any time.</Text>}
      {!gate.ok && (gate.need === 'consent' ? <Btn kind="ghost" label="Do the consent check together" onPress={onConsent} /> : <Text style={s.small}>{NEEDS[gate.need]}</Text>)}
    </Rise>
  );
}
