import { router } from 'expo-router';
import { type SocketSlot, sendFrame } from '@/core/live/roomSocket';
import { sameSession } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import { createRoom } from '@/games/rooms/rematch/createRoom';
import { leaveTableBelow, mayLeaveTableBelow } from '@/nav/leaveTableBelow';
import { pushOnce } from '@/nav/pushOnce';
import { sameScreen } from '@/nav/sameScreen';
import { isOpen, toRoom } from '@/nav/toRoom';
import { onRoomOnScreen, type OnScreenRoom, type RoomExit, roomOnScreen } from '@/games/saves/roomOnScreen';
import { SquadApi, type SquadOrigin } from './SquadApi';
import { pickForActivity, type SquadPick } from './squadPicks';
import { clearSquad, dismiss, holdSquad, useSquad } from './squadStore';
import { isSquadGame, myVote, parseView, type SquadActivity, type SquadMemberRoom, squadRoomPath, votesAfter } from './squadView';

/** The line to the squad, while there is one. */
export const squadLine: SocketSlot = { current: null };
const send = (frame: object): boolean => sendFrame(squadLine, frame);

/** Rooms of which the squad has heard. */
const shared = new Set<string>();
/** Picked for the squad, while its room is still being chosen. */
let picked: string | null = null;
onSignOutReset(() => {
  shared.clear();
  picked = null;
});

/** A view of another squad comes too late. */
export function setSquadView(raw: unknown): void {
  const view = parseView(raw);
  if (view && view.code === useSquad.getState().code) useSquad.setState({ view });
}

export function adoptSquad(code: string, raw: unknown): void {
  shared.clear();
  holdSquad(code, parseView(raw));
}

export function openSquad({ replace = false } = {}): void {
  if (!useSquad.getState().code) return;
  // It may lie below what is on the screen, and a result between them: that is left, or its seat would stay taken. A running game isn't.
  if (replace || (!roomOnScreen() && isOpen('/squad'))) router.dismissTo('/squad' as never);
  else pushOnce('/squad' as never);
}

export async function startSquad(origin?: SquadOrigin): Promise<string> {
  const isMine = sameSession();
  const { code, view } = await SquadApi.create(origin);
  if (!isMine()) return code;
  adoptSquad(code, view);
  if (origin && 'code' in origin) shared.add(origin.code);
  return code;
}

/** Whoever was in another squad leaves it. */
export async function joinSquad(code: string): Promise<void> {
  const isMine = sameSession();
  const view = await SquadApi.join(code);
  if (isMine()) adoptSquad(code, view);
}

/** The phone forgets the squad, whatever becomes of the request. */
export async function leaveSquad(): Promise<void> {
  const { code } = useSquad.getState();
  if (!code) return;
  const isMine = sameSession();
  await SquadApi.leave(code).catch(() => {});
  if (isMine() && useSquad.getState().code === code) clearSquad();
}

export const kickFromSquad = (id: string): boolean => send({ type: 'kick', id });
export const renameSquad = (name: string): boolean => send({ type: 'rename', name: name.trim() });

/** Nobody sits at two tables. A running game asks before it is left. */
const leavesTable = (code: string): boolean => (roomOnScreen()?.code ?? code) !== code;

/** Leads to where friends play; `replace` from another table, or a call, which then goes on small. */
export async function joinRoom({ game, code }: Pick<SquadMemberRoom, 'game' | 'code'>, { replace = false } = {}): Promise<void> {
  // It may become the squad's game once more.
  shared.delete(code);
  await toRoom(squadRoomPath(game, code), replace ? 'replace' : 'push');
}

/** Joins the game that the squad plays. */
export function openSquadGame(way?: { replace?: boolean }): void {
  const activity = useSquad.getState().view?.activity;
  if (!activity) return;
  // Whoever has another game to leave may yet stay: the squad hears of it once they are there.
  if (!leavesTable(activity.code)) {
    send({ type: 'respond', id: activity.id, answer: 'join' });
    dismiss(activity.id);
  }
  void joinRoom(activity, way);
}

export function passSquadGame(): void {
  const activity = useSquad.getState().view?.activity;
  if (!activity) return;
  send({ type: 'respond', id: activity.id, answer: 'pass' });
  dismiss(activity.id);
}

/** Shows the vote at once; false when there is no line to the squad. */
export function voteNext(pick: string, me: string): boolean {
  const { view } = useSquad.getState();
  if (!view) return false;
  const next = myVote(view.votes, me) === pick ? null : pick;
  if (!send({ type: 'vote', pick: next })) return false;
  useSquad.setState({ view: { ...view, votes: votesAfter(view.votes, me, next) } });
  return true;
}

/** Makes a room the squad's game, and tells what the squad plays then. The line is quicker at times: what it has brought meanwhile stays. */
async function shareRoom(squad: string, room: { game: string; code: string; mode?: string }): Promise<SquadActivity | null> {
  shared.add(room.code);
  const isMine = sameSession();
  const { view } = useSquad.getState();
  const answer = await SquadApi.game(squad, room);
  if (isMine() && useSquad.getState().view === view) setSquadView(answer);
  return parseView(answer)?.activity ?? null;
}

/** Opens a room for everybody; the others are called. */
export async function startSquadGame({ id, game, mode, settings, lobby }: SquadPick): Promise<void> {
  const { code: squad } = useSquad.getState();
  picked = lobby ? game : null;
  if (!squad || lobby) return pushOnce((lobby?.href ?? '/play') as never);
  const [isMine, stillHere] = [sameSession(), sameScreen()];
  if (!(await mayLeaveTableBelow())) return;
  const code = await createRoom(game, mode, settings);
  if (!code) throw new Error('Could not open that game. Try again.');
  if (!isMine()) return;
  const activity = await shareRoom(squad, { game, code, ...(mode && { mode }) });
  if (!isMine() || !stillHere()) return;
  // A friend may have started the same game in the same moment: all meet in one room.
  const isSame = activity && !activity.ended && pickForActivity(activity.game, activity.mode)?.id === id;
  const path = squadRoomPath(game, isSame ? activity.code : code);
  leaveTableBelow(path);
  router.push(path as never);
}

export async function shareRoomWithSquad(game: string, code: string): Promise<void> {
  const { code: squad } = useSquad.getState();
  if (squad) await shareRoom(squad, { game, code });
}

export const sendRoomNow = (room: OnScreenRoom | null = roomOnScreen(), reason?: RoomExit): boolean => send({ type: 'room', room, reason });

/** A room that somebody enters is offered to the squad, unless others still play another game and it wasn't picked for all. */
async function announce({ game, code }: OnScreenRoom, me: string): Promise<void> {
  const { code: squad, view } = useSquad.getState();
  const activity = view?.activity;
  if (!squad || !view || !isSquadGame(game) || activity?.code === code || shared.has(code)) return;
  if (picked !== game && activity && !activity.ended && activity.playing.some((id) => id !== me)) return;
  picked = null;
  try {
    await shareRoom(squad, { game, code });
  } catch {
    // Entering it again offers it again.
    shared.delete(code);
  }
}

/** The squad hears where somebody is. Returns the release. */
export const followRooms = (me: string): (() => void) =>
  onRoomOnScreen((room, reason) => {
    if (!useSquad.getState().code) return;
    sendRoomNow(room, reason);
    if (room) void announce(room, me);
  });
