/*
 * Shows the mode and the bot level as two rows of chips and passes each pick up; the values
 * themselves belong to the parent.
 */
import { ChipRow } from '../../tabletop/ChipRow';
import { LUDO_MODES, type LudoModeId } from '../ludoRules';

export interface LudoChoices {
  mode: LudoModeId;
  level: 'easy' | 'normal';
}

/**
 * The chips follow the order of LUDO_MODES, so a mode added there shows up here too.
 */
const MODES = Object.values(LUDO_MODES).map(({ id, name }) => ({ v: id, t: name }));
const LEVELS = [{ v: 'easy', t: 'Easy' }, { v: 'normal', t: 'Normal' }] as const; // prettier-ignore

interface LudoOptionsProps extends LudoChoices {
  /**
   * Gets just the field that changed, so the receiver has to merge it.
   */
  onChange: (change: Partial<LudoChoices>) => void;
  disabled?: boolean;
}

/** How the next game is played. */
export function LudoOptions({ mode, level, onChange, disabled }: LudoOptionsProps) {
  return (
    <>
      <ChipRow label="MODE" value={mode} options={MODES} onPick={(picked) => onChange({ mode: picked })} disabled={disabled} />
      <ChipRow label="BOT LEVEL" value={level} options={LEVELS} onPick={(picked) => onChange({ level: picked })} disabled={disabled} />
    </>
  );
}
