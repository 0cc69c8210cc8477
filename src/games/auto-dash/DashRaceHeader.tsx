/*
 * Fills the shared race header for this game. What is set here stands after the spread, so it wins
 * over props of the same name.
 */
import { memo } from 'react';
import { gameTitle } from '../catalogue/gameTitle';
import { RaceHeader } from '../frames/RaceHeader';
import type { MiniHeaderProps } from '../minigames/miniRound';
import { AutoIcon } from './AutoIcon';

export const DashRaceHeader = memo(function DashRaceHeader(props: MiniHeaderProps) {
  return <RaceHeader {...props} title={gameTitle('auto-dash')} rider={<AutoIcon size={20} />} fuel="#58CC02" urgent="Keep running! Grab the next chai for +5s" />;
});
