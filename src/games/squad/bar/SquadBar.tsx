/*
 * Lays the player's squad over the current page as a dock, an edge pill, a toast for a proposed
 * game or a card that leads back to the squad. The path gives the placement, and the helpers from
 * squadView pick the activity to show from the squad, the room on screen and what was dismissed.
 * The height of the dock is shared through `useDockSpace`.
 */
import { usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { serverNow } from '@/core/serverClock';
import { useSession } from '@/core/session/SessionProvider';
import { useDockSpace } from '@/nav/dockSpace';
import { useDrawerInSight } from '@/nav/drawer';
import { useGameOnScreen } from '@/nav/gameOnScreen';
import { isTable } from '@/nav/roomGames';
import { useSquad } from '../squadStore';
import { backToSquadFor, barPlacement, proposalFor } from '../squadView';
import { useRoomOnScreen } from '../useRoomOnScreen';
import { BackToSquad } from './BackToSquad';
import { SQUAD_DOCK_H, Dock } from './Dock';
import { EdgePill } from './EdgePill';
import { ProposalToast } from './ProposalToast';

const CLOCK_MS = 30_000;

/** The time, as long as somebody needs it. */
function useClock(runs: boolean): number {
  const [now, setNow] = useState(serverNow);
  useEffect(() => {
    if (!runs) return;
    const tick = () => setNow(serverNow());
    // Without this first tick, a clock that starts long after mounting would give the time of the
    // mount for another 30 seconds.
    const first = setTimeout(tick);
    const timer = setInterval(tick, CLOCK_MS);
    return () => {
      clearTimeout(first);
      clearInterval(timer);
    };
  }, [runs]);
  return now;
}

/** Keeps the squad in sight on every screen. */
export function SquadBar() {
  const { session, me } = useSession();
  const view = useSquad((squad) => squad.view);
  const dismissed = useSquad((squad) => squad.dismissed);
  const path = usePathname();
  const placement = barPlacement(path);
  const room = useRoomOnScreen()?.code ?? null;
  const playing = useGameOnScreen();
  // Time counts only for an activity that has ended, so no timer runs otherwise.
  const now = useClock(view?.activity?.ended === true);
  const menuOpen = useDrawerInSight();
  const shown = session && me && view;

  // Follows from having a squad, not from the page, and falls back to 0 on unmount.
  const height = shown ? SQUAD_DOCK_H : 0;
  useEffect(() => {
    useDockSpace.setState({ height });
    return () => useDockSpace.setState({ height: 0 });
  }, [height]);

  // Must stay below the hooks, which have to run in the same order on each render.
  if (!shown || placement === 'hidden') return null;
  const docked = placement === 'dock';
  const proposal = proposalFor(view, me.id, room, dismissed);
  // Over the faces of a call comes nothing but the next game.
  const calling = path.startsWith('/call/');
  /** This page gives way to the next game. */
  const replace = calling || isTable(path);
  // A proposal wins over the way back, so the two are never shown together.
  const over = docked || proposal || calling || playing ? null : backToSquadFor(view, me.id, room, now, dismissed);
  return (
    <>
      {docked && !menuOpen && <Dock view={view} me={me.id} room={room} />}
      {!docked && !calling && !playing && !isTable(path) && <EdgePill view={view} me={me.id} room={room} />}
      {proposal && <ProposalToast key={proposal.id} activity={proposal} view={view} docked={docked} replace={replace} page={path} idle={replace && room === null && !playing} />}
      {over && <BackToSquad key={`end${over.id}`} activity={over} onResult={isTable(path)} />}
    </>
  );
}
