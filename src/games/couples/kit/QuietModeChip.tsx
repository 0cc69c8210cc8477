/*
 * One chip that steps through three sound settings, auto, on, off and back to auto, and stores
 * each.
 */
import { useState } from 'react';
import { Chip } from './Chip';
import { cpPlay, cpQuietPref, setCpQuietPref } from './sounds';

const LOOKS = {
  auto: { label: 'Sound: quiet on Confession & Private', next: 'on' },
  on: { label: 'Quiet mode: vibration only', next: 'off' },
  off: { label: 'Sound: always on', next: 'auto' },
} as const;

export function QuietModeChip() {
  const [pref, setPref] = useState(cpQuietPref);
  const { label, next } = LOOKS[pref];
  // The setting is stored before the tap plays, so the tap already follows the new choice.
  const change = () => {
    setCpQuietPref(next);
    setPref(next);
    cpPlay('tap');
  };
  return <Chip label={label} on={pref !== 'off'} onPress={change} />;
}
