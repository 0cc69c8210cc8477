import { useState } from 'react';
import { haptic } from '@/ui/touch/haptic';
import type { Giveaway } from '../giveaway';
import { RulesSheet } from './RulesSheet';
import { YoureIn } from './YoureIn';

/**
 * The one road into a giveaway: its rules, the free entry, and the joy over it. Callers place what `render` gives.
 * `onChange`: the user has entered, or turned out to have done so before.
 */
export function useGiveawayFlow(g: Giveaway | null, onChange?: () => unknown) {
  const [mode, setMode] = useState<'read' | 'enter' | null>(null);
  const [joy, setJoy] = useState<{ entries: number; total: number } | null>(null);
  const open = (wanted: 'read' | 'enter') => () => {
    haptic.tap();
    setMode(wanted);
  };
  const celebrateEntries = (entries: number, total: number) => setJoy({ entries, total });
  const entered = (total: number) => {
    setMode(null);
    celebrateEntries(1, total);
    onChange?.();
  };
  return {
    openRules: open('read'),
    openEnter: open('enter'),
    /** For entries that came another way. */
    celebrateEntries,
    render: () =>
      g && (
        <>
          {mode && <RulesSheet g={g} mode={mode} onClose={() => setMode(null)} onEntered={entered} onRefused={onChange} />}
          {joy && <YoureIn prize={g.prize.title} {...joy} onClose={() => setJoy(null)} />}
        </>
      ),
  };
}
