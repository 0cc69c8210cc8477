import { type ReactNode, createContext, use, useEffect } from 'react';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { MASCOT_STILL } from '@/art/mascot/MascotFace';
import { Image } from '@/platform/image';
import { useCanvasRound } from '../frames/useCanvasRound';
import { catchFoodTier } from '../minigames/catchFoodTier';
import type { MiniRoundProps, MiniSkin } from '../minigames/miniRound';
import { MiniShell } from '../minigames/MiniShell';
import { FoodIntro } from './FoodIntro';
import { FoodIcon } from './foodPictures';
import { FoodRaceHeader } from './FoodRaceHeader';
import { FoodResult } from './FoodResult';
import { challengeText, foodStats } from './foodStats';
import { BIRYANI, TICKET } from './foodWorld';
import { NoStreet } from './NoStreet';
import { WarmUp } from './WarmUp';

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
  challenge: (score, stats) => (link) => challengeText(score, foodStats(stats), link),
};

const load = async () => (await import('./loadCatch')).loadCatch();
type Loaded = Awaited<ReturnType<typeof load>>;
const Street = createContext<Loaded | undefined>(undefined);

export function CatchTheFood() {
  const street = useCanvasRound(load);
  useEffect(() => {
    if (!street) return;
    street.lease.acquire();
    return street.lease.release;
  }, [street]);
  if (street === null) return <NoStreet />;
  return (
    <Street value={street}>
      <MiniShell id="catch-the-food" Round={Round} skin={SKIN} />
    </Street>
  );
}

function Round(props: MiniRoundProps) {
  const street = use(Street);
  return street ? street.draw(props) : <Loading onWarm={props.onWarm} />;
}

/** Only for those who start before the street has arrived. */
function Loading({ onWarm }: Pick<MiniRoundProps, 'onWarm'>) {
  useEffect(() => {
    onWarm(true);
  }, [onWarm]);
  return <WarmUp />;
}
