import type * as Protocol from '@livekit/protocol';
import type { WebSocket } from 'ws';
import { relaysFor } from './relays';
import { createForwarding, type Forwarding, type Published, type Tools } from './forwarding';

interface Right {
  name: string;
  speaks: boolean;
}

/** Who may be in a room, and what they may do there. Asked again and again: a right that is lost is lost at once. */
export type Admits = (id: string, person: string) => Right | null;

export interface Room {
  /** By their ids. */
  people: Map<string, Attendee>;
  rightOf: (person: string) => Right | null;
  left: (person: string) => void;
  tools: Tools;
  log: (line: string) => void;
}

interface Attendee {
  info: Protocol.ParticipantInfo;
  media: Forwarding;
  send: (message: Protocol.SignalResponse['message']) => void;
  /** When they were last loud enough to be heard. */
  loudAt: number;
  speaking: boolean;
  /** Their line broke off, and may come back. */
  lostAt: number | null;
  renewAt: number;
  renew: () => void;
  /** Out of the room; the phone is told why, unless it knows. */
  leave: (reason?: Protocol.DisconnectReason | null) => void;
  expel: () => void;
  tell: () => void;
}

interface Arrival {
  person: string;
  /** Wants to go on where a broken line left off. */
  resumes: boolean;
  /** A token for the next time. */
  renew: () => string;
}

const RENEW_MS = 5 * 60_000;
/** A phone that has lost its line is back within a few seconds, or not at all. */
const MISSED_MS = 10_000;
const LOUD = 0.5;
/** Between two words. */
const BREATH_MS = 900;
const HAND = 'hand';
let serial = 0;

/** Brings somebody in. */
export function enterRoom(room: Room, socket: WebSocket, { person, resumes, renew }: Arrival): void {
  const { tools } = room;
  const { lk } = tools;
  const right = room.rightOf(person);
  const send: Attendee['send'] = (message) => {
    if (socket.readyState === socket.OPEN) socket.send(new lk.SignalResponse({ message }).toBinary());
  };
  const sendAway = (reason: Protocol.DisconnectReason, action: Protocol.LeaveRequest_Action) => {
    send({ case: 'leave', value: new lk.LeaveRequest({ reason, action }) });
    socket.close(1000);
  };
  // The phone builds its connections anew instead: half of the old ones would be gone.
  if (resumes) return sendAway(lk.DisconnectReason.STATE_MISMATCH, lk.LeaveRequest_Action.RECONNECT);
  if (!right) return sendAway(lk.DisconnectReason.ROOM_DELETED, lk.LeaveRequest_Action.DISCONNECT);

  const sid = `PA_${++serial}`;
  const may = (speaks: boolean) => new lk.ParticipantPermission({ canPublish: speaks, canSubscribe: true, canPublishData: false, canUpdateMetadata: true });
  const info = new lk.ParticipantInfo({ sid, identity: person, name: right.name, state: lk.ParticipantInfo_State.ACTIVE, permission: may(right.speaks) });
  const others = () => [...room.people.values()].filter((one) => one !== me);
  const tell = () => {
    const update = new lk.ParticipantUpdate({ participants: [info] });
    for (const one of room.people.values()) one.send({ case: 'update', value: update });
  };

  const media = createForwarding({
    tools,
    send,
    sid,
    log: room.log,
    maySpeak: () => info.permission?.canPublish === true,
    onLoudness: (level) => level > LOUD && (me.loudAt = Date.now()),
    onPublished(track: Published) {
      info.tracks.push(track.info);
      tell();
      for (const one of others()) {
        one.media.hear(media, track);
        one.media.offer();
      }
    },
  });

  const me: Attendee = {
    info,
    media,
    send,
    loudAt: 0,
    speaking: false,
    lostAt: null,
    renewAt: Date.now() + RENEW_MS,
    renew() {
      me.renewAt = Date.now() + RENEW_MS;
      send({ case: 'refreshToken', value: renew() });
    },
    tell,
    leave(reason = lk.DisconnectReason.ROOM_DELETED) {
      if (room.people.get(person) !== me) return;
      room.people.delete(person);
      room.left(person);
      info.state = lk.ParticipantInfo_State.DISCONNECTED;
      tell();
      if (reason !== null) sendAway(reason, lk.LeaveRequest_Action.DISCONNECT);
      media.close().catch((error: Error) => room.log(`500 meeting goodbye: ${error.stack}`));
    },
    expel: () => me.leave(lk.DisconnectReason.PARTICIPANT_REMOVED),
  };

  // Back after a drop, or on another phone.
  const before = room.people.get(person);
  if (before) {
    if (before.info.attributes[HAND]) info.attributes[HAND] = before.info.attributes[HAND];
    before.leave(before.lostAt === null ? lk.DisconnectReason.DUPLICATE_IDENTITY : null);
  }
  room.people.set(person, me);
  send({
    case: 'join',
    value: new lk.JoinResponse({
      room: new lk.Room({ sid: 'RM', name: 'room' }),
      participant: info,
      otherParticipants: others().map((one) => one.info),
      subscriberPrimary: true,
      serverVersion: '1.8.0',
      serverInfo: new lk.ServerInfo({ version: '1.8.0', protocol: 15 }),
      iceServers: relaysFor(person, Date.now()).iceServers.map((server) => new lk.ICEServer(server)),
      pingInterval: 10,
      pingTimeout: 30,
    }),
  });
  tell();
  tellSpeakers(tools, others().filter(({ speaking }) => speaking), [me]);
  for (const one of others()) for (const track of one.media.published) media.hear(one.media, track);
  media.offer();

  async function take({ case: kind, value }: Protocol.SignalRequest['message']): Promise<void> {
    switch (kind) {
      case 'offer':
        return media.takeOffer(value);
      case 'answer':
        return media.takeAnswer(value);
      case 'trickle':
        return media.takeCandidate(value);
      case 'addTrack':
        if (info.permission?.canPublish) media.announce(value, `TR_${++serial}`);
        return;
      case 'mute': {
        const track = info.tracks.find((one) => one.sid === value.sid);
        if (track) track.muted = value.muted;
        return tell();
      }
      case 'updateMetadata':
        // All that people may say of themselves.
        info.attributes = value.attributes[HAND] ? { [HAND]: '1' } : {};
        return tell();
      case 'pingReq':
        return send({ case: 'pongResp', value: new lk.Pong({ lastPingTimestamp: value.timestamp, timestamp: BigInt(Date.now()) }) });
      case 'ping':
        return send({ case: 'pong', value: BigInt(Date.now()) });
      case 'leave':
        return me.leave(null);
      default: // Wishes for finer or coarser pictures: everybody gets everything.
    }
  }

  socket.on('message', (data) => {
    const read = async () => take(lk.SignalRequest.fromBinary(new Uint8Array(data as Buffer)).message);
    // What one phone sends must not end the meeting for everybody.
    read().catch((error: Error) => room.log(`500 meeting: ${error.stack}`));
  });
  socket.on('close', () => (me.lostAt = Date.now()));
}

function tellSpeakers({ lk }: Tools, who: readonly Attendee[], to: Iterable<Attendee>): void {
  if (who.length === 0) return;
  const speakers = who.map(({ info, speaking }) => new lk.SpeakerInfo({ sid: info.sid, level: speaking ? 1 : 0, active: speaking }));
  for (const one of to) one.send({ case: 'speakersChanged', value: new lk.SpeakersChanged({ speakers }) });
}

/** Who speaks, who has lost a right or gone for good, and whose token grows old. */
export function checkRoom({ people, rightOf, tools }: Room): void {
  const now = Date.now();
  const changed: Attendee[] = [];
  for (const [person, one] of people) {
    const right = rightOf(person);
    if (!right || (one.lostAt !== null && now - one.lostAt > MISSED_MS)) {
      one.leave();
      continue;
    }
    const { permission } = one.info;
    if (permission && permission.canPublish !== right.speaks) {
      permission.canPublish = right.speaks;
      // Their wish is granted.
      if (right.speaks) one.info.attributes = {};
      one.tell();
    }
    if (now > one.renewAt) one.renew();
    if (now - one.loudAt < BREATH_MS !== one.speaking) {
      one.speaking = !one.speaking;
      changed.push(one);
    }
  }
  tellSpeakers(tools, changed, people.values());
}
