import { list } from '@/core/records/readers';
import { api } from '@/core/rest/request';
import { get, post, remove } from '@/core/rest/calls';
import { myDecksPath } from '../catalogue/playRoutes';
import { type AiDeck, toDeck } from './AiDeck';
import { communityDecksPath, createDeckPath, deckPath, playDeckPath, publishDeckPath } from './deckRoutes';

const decksIn = (value: unknown): AiDeck[] => list(value, toDeck).filter(({ id }) => id);

/** Decks on the server: one's own, and those that others have published. */
export const AiGames = {
  create: async (body?: object, signal?: AbortSignal): Promise<AiDeck> =>
    toDeck((await api(createDeckPath(), { method: 'POST', body: JSON.stringify(body ?? {}), signal })).deck),
  async get(id: string): Promise<AiDeck> {
    const answer = await get(deckPath(id));
    return toDeck(answer.deck ?? answer);
  },
  /** What its owner published is public, also where the answer names no deck. */
  publish: async (id: string): Promise<AiDeck> => toDeck((await post(publishDeckPath(id), {})).deck ?? { id, visibility: 'public' }),
  play: (id: string) => post(playDeckPath(id), {}),
  remove: (id: string) => remove(deckPath(id)),
  mine: async (): Promise<AiDeck[]> => decksIn((await get(myDecksPath())).decks),
  community: async (): Promise<AiDeck[]> => decksIn((await get(communityDecksPath())).decks),
};
