import { usePathname } from 'expo-router';
import { lazy, Suspense } from 'react';
import { useSession } from '@/core/session/SessionProvider';
import { useResumeOffer } from '@/games/saves/saveHooks';
import { squadHooks } from '../squadPlug';

const ResumeCard = lazy(async () => ({ default: (await import('./ResumeCard')).ResumeCard }));

const SHOWN_ON = ['/', '/play', '/index'];

/** Knows when there is something to go back to. The card, and with it the games' pictures, load only then. */
export function ResumeHost() {
  const offer = useResumeOffer();
  const path = usePathname();
  const { me } = useSession();
  const squads = squadHooks();
  const dock = squads.useDockHeight();
  const squad = squads.useSquad();
  if (!me || !offer || !SHOWN_ON.includes(path)) return null;
  if (offer.kind === 'room' && dock > 0 && offer.code === squad?.code) return null;
  return (
    <Suspense>
      <ResumeCard key={offer.key} offer={offer} dock={dock} />
    </Suspense>
  );
}
