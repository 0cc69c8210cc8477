/*
 * Sets up a new game of Ludo: the chosen mode and bot level live here, LudoOptions changes them
 * and TabletopEntry receives them as options.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { BoardPreview } from '../../tabletop/BoardPreview';
import { TabletopEntry } from '../../tabletop/TabletopEntry';
import { LudoBoardView } from '../board/LudoBoardView';
import { LUDO_COLORS, LUDO_YARD } from '../ludoRules';
import { LUDO_RULES } from './ludoHow';
import { type LudoChoices, LudoOptions } from './LudoOptions';

const YARDS = LUDO_COLORS.map(() => [LUDO_YARD, LUDO_YARD, LUDO_YARD, LUDO_YARD]);
/**
 * One face for each colour, in step with YARDS.
 */
const FACES = LUDO_COLORS.map(() => '03-grinning' as const);

/**
 * Built once outside the component, so a change of options hands on the same element instead of a
 * new board. With no legal tokens and no move it is a still picture.
 */
const preview = (
  <BoardPreview>
    <LudoBoardView
      size={116}
      theme="classic"
      skin="classic"
      rot={0}
      colors={LUDO_COLORS}
      tokens={YARDS}
      mascots={FACES}
      legal={[]}
      legalColor={null}
      onPick={() => {}}
      move={null}
      offset={0}
      fast={false}
      calm
      myColors={[]}
    />
  </BoardPreview>
);

/** The door to a game of Ludo. */
export function LudoEntry() {
  // Only the text "1" in the route puts bots first; a missing parameter does not.
  const { bots } = useLocalSearchParams<{ bots?: string }>();
  const [options, setOptions] = useState<LudoChoices>({ mode: 'classic', level: 'normal' });
  return (
    <TabletopEntry
      game="ludo"
      title="Ludo"
      emoji="🎲"
      tagline="2–4 players · Classic or Quick · bragging rights only"
      bots
      botsFirst={bots === '1'}
      options={{ ...options }}
      optionsUi={<LudoOptions {...options} onChange={(change) => setOptions({ ...options, ...change })} />}
      how={LUDO_RULES.steps}
      preview={preview}
    />
  );
}
