import { gameTitle } from '@/games/catalogue/gameTitle';
import { gameOfRoomPath, isTable } from '@/nav/roomGames';

/** Who waits where, for somebody whom a link into a room brought to the entrance; null after any other link. */
export function invitationLine(link: string | null): string | null {
  const [path = '', query = ''] = link?.split('?') ?? [];
  if (!isTable(path)) return null;
  const game = gameOfRoomPath(path.split('/')[1]!);
  const said = (name: string) => new RegExp(`(?:^|&)${name}=([\\w.]{1,30})(?:&|$)`).exec(query)?.[1];
  const [by, mode] = [said('by'), said('m')];
  if (game === 'couples') return `${by ? `@${by}` : 'Your partner'} is waiting for you`;
  if (game === 'squad') return by ? `@${by}’s squad is waiting for you` : 'A squad is waiting for you';
  const title = gameTitle(game === 'party' && mode ? `party-${mode}` : game);
  return by ? `@${by} is waiting in ${title}` : `Friends are waiting in ${title}`;
}
