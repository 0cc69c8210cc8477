/*
 * Shows the room's settings as four rows of chips. The rows keep no state: the values come in as
 * props, and a pick goes out through `onChange` as a change of that one field, to come back as a
 * new prop.
 */
import { ChipRow } from '../../tabletop/ChipRow';
import type { SnakesSettings } from '../snakesRoom';
import { SNAKES_BOARDS, SNAKES_RULES, SNAKES_TILE_PACKS, type SnakesBoardId, type SnakesPackId, type SnakesRulesId } from '../snakesRules';

/**
 * Turns a table of rules into chips, value and title, in the order in which the table lists its
 * ids. The cast is needed because Object.keys gives plain strings.
 */
const named = <Id extends string>(table: Readonly<Record<Id, { name: string }>>) =>
  (Object.keys(table) as Id[]).map((v) => ({ v, t: table[v].name }));

const BOARDS = named<SnakesBoardId>(SNAKES_BOARDS);
const RULES = named<SnakesRulesId>(SNAKES_RULES);
const PACKS = named<SnakesPackId>(SNAKES_TILE_PACKS);
/**
 * The value stays a number and only the title carries the unit: 15 becomes "15 s".
 */
const SECS = [10, 15, 20, 30].map((v) => ({ v, t: `${v} s` }));

interface SnakesOptionsProps extends SnakesSettings {
  onChange: (change: Partial<SnakesSettings>) => void;
  disabled: boolean;
}

/** How the next game is played, and what its rides say. */
export function SnakesOptions({ board, rules, pack, secs, onChange, disabled }: SnakesOptionsProps) {
  return (
    <>
      <ChipRow label="BOARD" value={board} options={BOARDS} onPick={(picked) => onChange({ board: picked })} disabled={disabled} />
      <ChipRow label="RULES" value={rules} options={RULES} onPick={(picked) => onChange({ rules: picked })} disabled={disabled} />
      <ChipRow label="CAPTIONS" value={pack} options={PACKS} onPick={(picked) => onChange({ pack: picked })} disabled={disabled} />
      <ChipRow label="SECONDS A TURN" value={secs} options={SECS} onPick={(picked) => onChange({ secs: picked })} disabled={disabled} />
    </>
  );
}
