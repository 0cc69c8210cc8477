import { parseUrl } from '@/core/parseUrl';
import { qs } from '@/core/rest/route';
import { WEB_URL } from '@/core/rest/request';
import { gameOfRoomPath, roomPathOf } from '@/nav/roomGames';

export interface InviteShare {
  /** A room game's id, or the first piece of its room's path. */
  game: string;
  code: string;
  title: string;
  emoji: string;
  mode?: string;
  /** The name of whoever invites. */
  by?: string;
  /** The first line, in place of one of ours. */
  pitch?: string;
  /** A last line. */
  extra?: string;
  base: string;
}

export const INVITE_WORDING = {
  kicker: 'ROOM CODE',
  copyHint: 'TAP TO COPY',
  primary: 'INVITE FRIENDS',
  shareLink: 'or share a link',
  squadNew: 'Make it a squad',
  squadPlay: 'Play this with your squad',
  seat: 'Invite',
  defaultHint: 'Invite Quipzy friends straight in, or drop the link in the group chat.',
  shareResult: 'SHARE RESULT',
  sendToFriends: 'SEND TO FRIENDS',
} as const;

const PITCHES: ((title: string) => string)[] = [
  (title) => `Oye! ${title} khel rahe hain on Quipzy. Aaja, room ready hai`,
  (title) => `${title} room khula hai. Bas tera wait hai, jaldi aa`,
  (title) => `Bet you can't beat me at ${title}. Join my room`,
];

const modeParam = (mode?: string | null) => (mode && /^[a-z]{2,16}$/.test(mode) ? mode : null);
const byParam = (by?: string) => by?.replace(/[^A-Za-z0-9_.]/g, '').slice(0, 30);

function joinLink(base: string, game: string, code: string, params: Parameters<typeof qs>[0]): string {
  const query = qs(params);
  return `${base}/join/${game}/${encodeURIComponent(code)}${query && `?${query}`}`;
}

const lines = (...all: (string | undefined)[]) => all.filter(Boolean).join('\n');

export const inviteUrl = (game: string, code: string, watch = false, mode?: string | null): string =>
  joinLink(WEB_URL, game, code, { watch: watch ? '1' : null, m: modeParam(mode) });

export const shareLink = ({ base, game, code, mode, by }: InviteShare): string =>
  joinLink(base.replace(/\/$/, ''), gameOfRoomPath(game), code.toUpperCase(), { m: modeParam(mode), by: byParam(by) });

interface RoomMessage {
  title: string;
  emoji: string;
  code: string;
  link: string;
  pitch?: string;
  extra?: string;
}

export const roomShareMessage = ({ title, emoji, code, link, pitch, extra }: RoomMessage): string =>
  lines(pitch?.trim() || `Join my ${title} room on Quipzy ${emoji}`, `Code: ${code}`, link, extra?.trim());

/** The same room always gets the same pitch, whoever shares it. */
export function shareMessage(share: InviteShare): string {
  const code = share.code.toUpperCase();
  const sum = Array.from(code).reduce((total, letter) => total + letter.charCodeAt(0), 0);
  const pitch = share.pitch?.trim() || `${share.emoji} ${PITCHES[sum % PITCHES.length]!(share.title)}`;
  return lines(pitch, `Room code: ${code}`, shareLink(share), share.extra?.trim());
}

const siteHost = parseUrl(WEB_URL)?.hostname ?? '';
const OWN_HOSTS = [siteHost, siteHost.startsWith('www.') ? siteHost.slice(4) : `www.${siteHost}`];
const APP_LINK = /^quipzy:\/\/([^?#]*)/i;
const WEB_LINK = /^https:\/\/([^/?#]+)\/join\/([^?#]*)/i;
const NO_ROOMS = ['channel', 'challenge', 'call', 'incoming'];

function linkPath(text: string, hosts: readonly string[]): string | null {
  const inApp = APP_LINK.exec(text);
  if (inApp) return inApp[1]!;
  const web = WEB_LINK.exec(text);
  return web && hosts.includes(web[1]!.toLowerCase()) ? web[2]! : null;
}

function decoded(piece: string): string {
  try {
    return decodeURIComponent(piece);
  } catch {
    return '';
  }
}

/** The room that a link leads to: the game's id, the first piece of the room's path, and the code. */
export function parseRoomLink(text: string, hosts: readonly string[] = OWN_HOSTS): { game: string; path: string; code: string } | null {
  if (!text || text.length > 500) return null;
  const pieces = linkPath(text, hosts)?.split('/').filter(Boolean);
  if (pieces?.length !== 2) return null;
  const [name, code] = [pieces[0]!.toLowerCase(), decoded(pieces[1]!).toUpperCase()];
  if (!/^[a-z][a-z-]{1,20}$/.test(name) || !/^[A-Z2-9]{6}$/.test(code) || NO_ROOMS.includes(name)) return null;
  const game = gameOfRoomPath(name);
  return { game, path: roomPathOf(game), code };
}

export const whatsappUrl = (message: string): string => `whatsapp://send?text=${encodeURIComponent(message)}`;
export const waMeUrl = (message: string): string => `https://wa.me/?text=${encodeURIComponent(message)}`;

export const inviteKicker = (title: string, emoji: string): string =>
  `${emoji} ${title.toUpperCase()} · ${INVITE_WORDING.kicker}`.trim();

export const squadOffered = (game: string): boolean => game !== 'couples' && game !== 'squad';

export const primaryLabelFor = (game: string): string => (game === 'couples' ? 'INVITE YOUR PARTNER' : INVITE_WORDING.primary);
