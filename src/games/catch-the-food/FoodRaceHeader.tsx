/*
 * Dresses the shared race header for this game with its title, a biryani as rider and its own
 * urgent line; the round's props pass through untouched.
 */
import { memo } from 'react';
import { gameTitle } from '../catalogue/gameTitle';
import { RaceHeader } from '../frames/RaceHeader';
import type { MiniHeaderProps } from '../minigames/miniRound';
import { FoodIcon } from './foodPictures';
import { BIRYANI } from './foodWorld';

export const FoodRaceHeader = memo(function FoodRaceHeader(props: MiniHeaderProps) {
  return <RaceHeader {...props} title={gameTitle('catch-the-food')} rider={<FoodIcon kind={BIRYANI} size={22} />} fuel="#F9689F" urgent="Keep skating! Grab the golden biryani for +5s" />;
});
