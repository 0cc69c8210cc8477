import { useDockSpace } from '@/nav/dockSpace';
import type { SquadPlug } from '../rooms/squadPlug';
import { useSquad } from './squadStore';

const actions = () => import('./squadActions');

/** What rooms and results may ask of squads. The code behind it loads when they do. */
export const squadOffer: SquadPlug = {
  useSquad() {
    const isIn = useSquad(({ code }) => code !== null);
    const room = useSquad(({ view }) => view?.activity?.code ?? null);
    return isIn ? { code: room } : null;
  },
  shareRoomWithSquad: async (game, code) => (await actions()).shareRoomWithSquad(game, code),
  startSquad: async (room) => (await actions()).startSquad(room),
  openSquad: (way) => void actions().then(({ openSquad }) => openSquad(way)),
  useDockHeight: () => useDockSpace(({ height }) => height),
};
