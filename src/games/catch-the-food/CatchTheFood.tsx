/*
 * Plugs this game into the shared canvas frame with a loader, a waiting picture and a skin. The
 * skin holds the intro, header and result, plus functions that turn a score and labelled stats
 * into a title, a share card and a challenge. Those last two read their numbers through foodStats,
 * so both tell of the same catch.
 */
import type { ReactNode } from 'react';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { MASCOT_STILL } from '@/art/mascot/MascotFace';
import { Image } from '@/platform/image';
import { CanvasGame } from '../frames/CanvasGame';
import { catchFoodTier } from '../minigames/catchFoodTier';
import type { MiniSkin } from '../minigames/miniRound';
import { FoodIntro } from './FoodIntro';
import { FoodIcon } from './foodPictures';
import { FoodRaceHeader } from './FoodRaceHeader';
import { FoodResult } from './FoodResult';
import { challengeText, foodStats } from './foodStats';
import { BIRYANI, TICKET } from './foodWorld';
import { WarmUp } from './WarmUp';

/**
 * Keys must match the labels that share gives below; statArt has no picture for another label.
 */
const STAT_ART: Readonly<Record<string, ReactNode>> = {
  Snacks: <FoodIcon kind={BIRYANI} size={22} />,
  Tickets: <FoodIcon kind={TICKET} size={24} />,
  Combo: <Image {...HIDDEN_ART} source={MASCOT_STILL['07-laughing']} style={{ width: 24, height: 24 }} />,
};

const SKIN: MiniSkin = {
  plain: true,
  intro: <FoodIntro />,
  header: FoodRaceHeader,
  playBg: ['#2C86D8', '#3A97E6', '#3E9DEB'],
  headline: (score) => catchFoodTier(score).title,
  result: FoodResult,
  share: (score, stats) => {
    const { snacks, tickets, combo } = foodStats(stats);
    return {
      plain: true,
      emoji: '',
      stats: [
        { label: 'Snacks', value: String(snacks) },
        { label: 'Tickets', value: String(tickets) },
        { label: 'Combo', value: String(combo) },
      ],
      roast: catchFoodTier(score).line,
      text: challengeText(score, { snacks, tickets }, '').trim(),
    };
  },
  statArt: (label) => STAT_ART[label],
  // Takes the result first and the link later, so the text can wait until a link is there.
  challenge: (score, stats) => (link) => challengeText(score, foodStats(stats), link),
};

const load = async () => (await import('./loadCatch')).loadCatch();

export const CatchTheFood = () => <CanvasGame id="catch-the-food" load={load} skin={SKIN} waiting={<WarmUp />} />;
