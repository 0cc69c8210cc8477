import { callDeclinePath, callLivePath, callsPath, callStatsPath, callViewPath, meetingTokenPath, turnPath } from '@/calls/callsRoutes';
import { RECONNECT_GIVE_UP_MS, RING_EVERY_MS, RING_TIMEOUT_MS } from '@/calls/rules/negotiation';
import { parseStatsReport } from '@/calls/rules/statsReport';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { rings } from '../../noticeCopy';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { newCode } from '../../rooms/room';
import { squadOf } from '../../rooms/squadStore';
import { findPerson, friendshipOf, type Person, personById } from '../people/people';
import { toPeer } from './directMessages';
import { createGroupCalls } from './groupCalls';
import { relaysFor } from '../../meeting/relays';

interface Call {
  code: string;
  caller: string;
  callee: string;
  video: boolean;
  state: 'ringing' | 'active' | 'ended';
  /** How it ended, for a phone that is still on its way into it. */
  last?: Ending;
  /** Looks whether everybody is still there. */
  check?: NodeJS.Timeout;
}

interface Ending {
  type: 'hangup' | 'decline' | 'ended';
  reason?: string;
}

const REMEMBERED_MS = 60_000;
/** What one phone tells the other; the server only passes it on. */
const PASSED_ON = ['join', 'accept', 'offer', 'answer', 'ice', 'camera-toggle', 'mute-toggle', 'upgrade-to-video', 'downgrade-to-audio', 'screenshot'];

/** Friends call each other. A call is over once somebody hangs up, declines or lets it ring; nothing of it is stored. */
export function calls(services: Services): void {
  const { app, db, live, notify } = services;
  const running = new Map<string, Call>();
  const inGroups = createGroupCalls(services);

  function callOf(person: string, code: string): Call {
    const call = running.get(code);
    if (!call || (call.caller !== person && call.callee !== person)) throw notFound('That call');
    return call;
  }

  const tellState = ({ code, caller, callee, state }: Call) => {
    const here = live.present(callLivePath(code));
    const members = [caller, callee].map((id) => ({ id, connected: here.has(id) }));
    live.toPath(callLivePath(code), { type: 'state', state: { state, members } });
  };

  /** `by` has said it already, and needn't hear of it. */
  function end(call: Call, last: Ending, by?: string): void {
    if (call.state === 'ended') return;
    Object.assign(call, { state: 'ended', last });
    setTimeout(() => running.delete(call.code), REMEMBERED_MS).unref();
    live.toPath(callLivePath(call.code), { ...last }, by);
    live.toPerson(call.callee, { type: 'call_cancel', code: call.code });
  }

  /** Nobody waits for somebody who has gone without a word; but whoever has just gone may come back. */
  function watchAbsence(call: Call): void {
    clearTimeout(call.check);
    call.check = setTimeout(() => {
      if (call.state === 'ended') return;
      const here = live.present(callLivePath(call.code));
      const expected = call.state === 'active' ? [call.caller, call.callee] : [call.caller];
      if (expected.some((person) => !here.has(person))) end(call, { type: 'ended' });
    }, RECONNECT_GIVE_UP_MS);
    call.check.unref();
  }

  app.post(callsPath.pattern, async (c) => {
    const [me, input] = [asker(c), await readInput(c)];
    if (input.raw('isGroup') === true) {
      const asked = [...new Set(input.texts('groupIds', { max: 50 }))].filter((id) => id !== me);
      if (asked.length === 0) throw badInput('Pick somebody to call.');
      const friends = asked.filter((id) => friendshipOf(db, me, id) === 'friends');
      const squad = squadOf(db, me);
      const isSquads = squad && asked.every((id) => squad.members.some((member) => member.id === id));
      const caller = toPeer(c, personById(db, me)!);
      // Whoever called before may be a friend of more of them.
      const begun = (isSquads && inGroups.joined(squad, me)) || inGroups.begun([me, ...friends]) || inGroups.begun([me, ...asked]);
      const code = begun ?? newCode();
      if (begun) inGroups.invite(code, caller, friends);
      else inGroups.start(code, caller, friends, squad);
      return c.json({ code, skipped: asked.filter((id) => !inGroups.has(code, id)).length }, 201);
    }
    const peer = findPerson(db, me, input.text('peerId', { min: 1, max: 100 }));
    if (peer.id === me) throw badInput('You are right here.');
    if (friendshipOf(db, me, peer.id) !== 'friends') throw new Refusal(403, 'not_friends', `You can call @${peer.username} once you are friends.`);
    const video = input.raw('isVideo') === true;
    const last = [...running.values()].find(({ caller, callee, state }) => state !== 'ended' && [caller, callee].includes(me) && [caller, callee].includes(peer.id));
    const isRinging = last?.state === 'ringing';
    // Both would wait for the other to pick up.
    if (isRinging && last.caller === peer.id) throw new Refusal(409, 'calling_you', `@${peer.username} is calling you.`);
    // The caller never heard that it rings already.
    if (isRinging && last.video === video) return c.json({ code: last.code }, 201);
    // Whoever calls anew is out of the call before, as after their phone has died. It would make the other one busy.
    if (last) end(last, { type: 'hangup' });
    const call: Call = { code: newCode(), caller: me, callee: peer.id, video, state: 'ringing' };
    running.set(call.code, call);
    const ring = { type: 'call_ring', code: call.code, video, group: false, at: new Date().toISOString(), from: toPeer(c, personById(db, me)!) };
    // A phone that is still leaving the call before would miss it, and hears the next ring.
    if (!last) live.toPerson(peer.id, ring);
    const again = setInterval(() => (call.state === 'ringing' ? live.toPerson(peer.id, ring) : clearInterval(again)), RING_EVERY_MS);
    again.unref();
    notify(peer.id, me, rings(call));
    watchAbsence(call);
    setTimeout(() => call.state === 'ringing' && end(call, { type: 'ended', reason: 'no-answer' }), RING_TIMEOUT_MS).unref();
    return c.json({ code: call.code }, 201);
  });

  // Before the path that takes this word for a call's code.
  app.get(meetingTokenPath.pattern, (c) => {
    const [me, code] = [asker(c), c.req.query('code') ?? ''];
    if (!inGroups.has(code, me)) throw notFound('That call');
    return c.json({ provider: 'realtimekit', authToken: inGroups.ticket(c, code, me) });
  });

  app.get(callViewPath.pattern, (c) => {
    const [me, code] = [asker(c), c.req.param('code')!];
    const pair = () => {
      const { caller, callee } = callOf(me, code);
      return [caller, callee];
    };
    const members = (inGroups.has(code, me) ? inGroups.membersOf(code) : pair()).map((id) => personById(db, id)).filter((person): person is Person => person !== undefined);
    return c.json({ name: inGroups.nameOf(code), members: members.map(({ id, username, avatar_url }) => ({ id, name: username, avatarUrl: absolute(c, avatar_url) })) });
  });

  app.post(callDeclinePath.pattern, (c) => {
    const [me, code] = [asker(c), c.req.param('code')!];
    if (inGroups.has(code, me)) inGroups.decline(code, me);
    else {
      const call = callOf(me, code);
      // Another phone of theirs may have taken it.
      if (call.state === 'ringing') end(call, { type: 'decline' });
    }
    return c.json({});
  });

  app.post(callStatsPath.pattern, async (c) => {
    const checked = parseStatsReport(await c.req.json().catch(() => null));
    if (!checked.ok) throw badInput(checked.error);
    return c.json({});
  });

  app.get(turnPath.pattern, (c) => c.json(relaysFor(asker(c), Date.now())));

  live.serve(callLivePath.pattern, {
    admits: ({ person, pieces }) => {
      if (inGroups.has(pieces.code!, person)) return true;
      const call = running.get(pieces.code!);
      return call !== undefined && [call.caller, call.callee].includes(person);
    },
    opened(guest) {
      const { person, pieces, send } = guest;
      if (inGroups.has(pieces.code!, person)) return inGroups.opened(guest);
      const call = running.get(pieces.code!)!;
      if (call.last) send({ ...call.last });
      else tellState(call);
    },
    frame(guest, frame) {
      const { person, path, pieces } = guest;
      if (inGroups.has(pieces.code!, person)) return inGroups.frame(guest, frame);
      const call = running.get(pieces.code!);
      if (!call || call.state === 'ended') return;
      if (frame.type === 'hangup') return end(call, { type: 'hangup' }, person);
      if (!PASSED_ON.includes(frame.type)) return;
      if (frame.type === 'accept' && call.state === 'ringing') {
        call.state = 'active';
        watchAbsence(call);
        live.toPerson(call.callee, { type: 'call_cancel', code: call.code });
      }
      live.toPath(path, frame, person);
    },
    closed(guest) {
      const { person, path, pieces } = guest;
      if (inGroups.has(pieces.code!, person)) return inGroups.closed(guest);
      const call = running.get(pieces.code!);
      if (!call || call.state === 'ended') return;
      if (call.state === 'active') live.toPath(path, { type: 'away' }, person);
      watchAbsence(call);
    },
  });
}
