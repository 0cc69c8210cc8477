/*
 * Asks the server for the featured game; a gameId that isn't text becomes null, such a source
 * 'rotation'.
 */
import { get } from '@/core/rest/calls';
import { featuredPath } from './playRoutes';

export async function fetchFeatured(): Promise<{ gameId: string | null; source: string }> {
  const { gameId, source } = await get(featuredPath());
  return { gameId: typeof gameId === 'string' ? gameId : null, source: typeof source === 'string' ? source : 'rotation' };
}
