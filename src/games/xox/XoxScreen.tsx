/*
 * Holds the setup of an XOX game and shows either the start page or the match. The start page
 * edits the setup through `change`, and its start button sets `playing`, which hands that same
 * setup to the match. Leaving the match clears `playing`, so the start page comes back with the
 * setup as it was.
 */
import { useLocalSearchParams } from 'expo-router';
import { useKeyedState } from '@/ui/useKeyedState';
import { DuelPage } from '../arcade/duel/DuelPage';
import { store } from '../minigames/progress';
import { leaveScreen } from '../rooms/exit/leaveScreen';
import type { XoxSetup } from './useXoxMatch';
import { XoxMatch } from './XoxMatch';
import { XoxStart } from './XoxStart';
import { isXoxVariant, type XoxVariant } from './xoxVariants';

const PICKED = 'arcade.xox.v';

function firstVariant(wanted: unknown): XoxVariant {
  // A variant from the route goes before the stored one. Both are checked, so an unknown value
  // from either ends at 'classic'.
  const picked = isXoxVariant(wanted) ? wanted : store.get(PICKED);
  return isXoxVariant(picked) ? picked : 'classic';
}

/** Noughts and crosses in four variants, against the bot or with a friend beside one. */
export function XoxScreen() {
  const { v } = useLocalSearchParams<{ v?: string }>();
  const [setup, setSetup] = useKeyedState<XoxSetup>(v, () => ({ variant: firstVariant(v), level: 'medium', mode: 'bot' }));
  const [playing, setPlaying] = useKeyedState(v, false);

  function change(next: XoxSetup): void {
    // Just the variant is stored; level and mode are kept in this state alone.
    if (next.variant !== setup.variant) store.set(PICKED, next.variant);
    setSetup(next);
  }
  if (playing) return <XoxMatch setup={setup} onLeave={() => setPlaying(false)} />;
  return (
    <DuelPage>
      <XoxStart setup={setup} onChange={change} onStart={() => setPlaying(true)} onLeave={leaveScreen} />
    </DuelPage>
  );
}
