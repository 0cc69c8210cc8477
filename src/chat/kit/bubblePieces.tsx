/*
 * Supplies the component gallery with sample conversations and with the privacy notes of a chat.
 * Each entry of SAMPLES is a list of runs, written as a side followed by partial messages;
 * toMessages fills them up, groupMessages arranges them, and Conversation draws the real bubbles.
 * Reactions change a local copy of the messages, while the other actions only show a toast. The
 * last piece writes a privacy setting into the chat store first, so that the notes have something
 * to show.
 */
import { Asset } from 'expo-asset';
import { useState } from 'react';
import { View } from 'react-native';
import { CallBubble } from '@/calls/CallBubble';
import { setChatPrivacy } from '@/core/chat/chatPrivacy';
import { Row } from '@/ui/gallery/Row';
import type { Piece } from '@/ui/gallery/piece';
import { toast } from '@/ui/layers/toast';
import { callLineOf } from '../messages/callLines';
import type { ChatMessage } from '../messages/chatMessage';
import type { DmStatus } from '../messages/dmRules';
import { withReaction } from '../messages/messageList';
import { groupMessages } from '../messages/messageRuns';
import { ChatInfoButton } from './ChatInfoButton';
import { useChatPalette } from './chatPalettes';
import { ChatPrivacyChip } from './ChatPrivacyChip';
import { DaySeparator } from './DaySeparator';
import { DisappearingNote } from './DisappearingNote';
import { DmBubble } from './DmBubble';
import { NewDivider } from './NewDivider';
import { ProtectedNote } from './ProtectedNote';

const ME = 'me';
const MINUTE_MS = 60_000;
/**
 * Bundled assets stand in for uploaded media, so the samples need no server.
 */
const PHOTO: string = Asset.fromModule(require('../../../assets/art/default-cover.webp')).uri;
const VOICE: string = Asset.fromModule(require('../../../assets/sfx/tableAmbience.wav')).uri;

/**
 * Adds what DmBubble takes as separate props to the message fields, so one object can describe
 * both. All of it is optional, as toMessages supplies the defaults.
 */
interface Sample extends Partial<ChatMessage> {
  status?: DmStatus;
  flash?: boolean;
  q?: string;
}

/**
 * A negative ms gives a time in the past. In SAMPLES it is worked out when the module loads, in
 * toMessages when a conversation mounts.
 */
const later = (ms: number) => new Date(Date.now() + ms).toISOString();
/**
 * Gives one reaction per person, with whatever emoji is passed: '😂' with ME and 'arjun' makes two
 * entries, which belong to one chip with a count of 2.
 */
const hearts = (emoji: string, ...people: string[]) => people.map((userId) => ({ userId, emoji }));
/**
 * The same picture is declared with different sizes, so wide, tall and square photos can be
 * compared without more assets.
 */
const photo = (width: number, height: number): Sample => ({ media_url: PHOTO, media_type: 'image', media_meta: { width, height } });
const voice: Sample = { media_url: VOICE, media_type: 'audio', media_meta: { durationMs: 13_000 } };
/**
 * Spread into a new object where it is used, since as const makes it readonly here.
 */
const invite = { channelId: 'chai', code: 'ABCDEFGH', name: 'chai-pe-charcha', icon: '☕', type: 'chat', visibility: 'public', approvalRequired: false, members: 42 } as const;

/** Mine, then theirs, of each kind. */
const SAMPLES: Record<string, readonly (readonly [mine: boolean, ...samples: Sample[]])[]> = {
  'Text, runs and marks': [
    [false, { content: 'Kal ka plan pakka? 6 baje tapri?' }, { content: 'Arjun ko 4 baje bol dena' }],
    [true, { content: 'Already told him 3 😌', status: 'seen' }, { content: 'He said “leaving now”, so we have an hour. Bring the good biscuits this time, not the hostel ones', status: 'seen' }],
    [false, { content: '↪ @zoya: "He said “leaving now”, so we have an hour. Bring the good…"\nThe good ones are for people who win at carrom' }],
    [true, { content: '↪ @riya: "The good ones are for people who win at carrom"\nObjection', status: 'delivered', reactions: hearts('😂', 'riya') }],
    [false, { content: 'Overruled', reactions: [...hearts('😂', ME, 'arjun'), ...hearts('🔥', 'kabir')] }],
    [true, { content: 'Sent', status: 'sent' }, { content: 'On its way', delivery: 'sending', status: 'sending' }, { content: 'Lost in the lift', delivery: 'failed', status: 'failed' }],
  ],
  'Photo, GIF, sticker, voice note': [
    [false, photo(1600, 900), { ...photo(900, 1600), media_type: 'gif' }, voice],
    [true, photo(800, 800), { ...photo(0, 0), media_type: 'sticker' }, { ...voice, reactions: hearts('❤️', 'riya') }],
  ],
  'Links, invites, calls and system lines': [
    [false, { content: 'Read this before you complain about the mess food https://example.com/mess' }],
    [true, { content: 'Join #chai-pe-charcha on Quipzy', media_meta: { channelInvite: { ...invite } }, status: 'seen' }],
    [false, { content: '📞 Missed voice call' }],
    [true, { content: '🎥 Video call · 12:04' }],
    [false, { content: '@riya turned on disappearing messages (24h)', media_meta: { system: { event: 'disappearing' } } }],
  ],
  'Deleted, disappearing, found': [
    [false, { content: '', deleted_at: later(0) }, { content: 'This one knows when to leave', expires_at: later(50_000), disappear_mode: '24h' }],
    [true, { content: '', deleted_at: later(0) }, { content: 'Read once, deny for ever', expires_at: later(3 * 3_600_000), disappear_mode: 'view', status: 'sent' }],
    [false, { content: 'Chai? Always chai. More chai.', q: 'chai' }, { content: 'You have jumped here', flash: true }],
  ],
};

/**
 * Turns the short notation into full messages, in the order written.
 */
const toMessages = (runs: (typeof SAMPLES)[string]): (ChatMessage & Sample)[] =>
  runs.flatMap(([mine, ...samples], run) =>
    samples.map((sample, i) => ({
      id: `${run}.${i}`,
      content: '',
      created_at: later((run - runs.length) * 10 * MINUTE_MS),
      sender_id: mine ? ME : 'riya',
      avatar_url: null,
      media_url: null,
      media_type: null,
      media_meta: null,
      ...sample,
    })),
  );

/**
 * Draws one named conversation, whose name must be a key of SAMPLES; bubblePieces takes the names
 * from there.
 */
function Conversation({ of }: { of: string }) {
  const { canvas } = useChatPalette();
  // The initializer runs once per mount, so times and ids hold still while reactions are tried
  // out, and reopening the piece starts afresh.
  const [messages, setMessages] = useState(() => toMessages(SAMPLES[of]!));
  // Works from the latest list and replaces only the message that was reacted to; a null emoji is
  // passed on to withReaction to take the user's reaction back.
  const react = ({ id }: ChatMessage, emoji: string | null) =>
    setMessages((shown) => shown.map((m) => (m.id === id ? withReaction(m, ME, emoji) : m)));
  return (
    <View style={{ marginHorizontal: -16, backgroundColor: canvas }}>
      {groupMessages(messages).map((item) => {
        if (item.kind === 'day') return <DaySeparator key={item.key} label={item.label} />;
        const { m, bottom } = item;
        const mine = m.sender_id === ME;
        // Calls are stored as ordinary message text, so they have to be picked out before the text
        // would be drawn as a DmBubble.
        const line = callLineOf(m);
        if (line) return <CallBubble key={m.id} line={line} mine={mine} at={m.created_at} peerName="riya" onCall={() => toast.info('Ringing')} />;
        return (
          <DmBubble
            key={m.id}
            {...{ m, mine, bottom, q: m.q, flash: m.flash }}
            me={ME}
            status={m.status ?? 'sent'}
            onLongPress={() => toast.info('Held')}
            onReply={() => toast.info('Reply')}
            onReact={react}
            onRetry={() => toast.info('Again')}
          />
        );
      })}
    </View>
  );
}

function Privacy() {
  // The initializer serves to write the setting once, before the children below first render and
  // read it. An effect would run only after that first render.
  const [id] = useState(() => {
    setChatPrivacy('dm', 'gallery', { disappear: '7d', screenshotProtect: true });
    return 'gallery';
  });
  // The setting was written for the dm kind, while the two chips ask by channel id. One is drawn
  // with always, the other with a fallback that has screenshot protection on and disappearing off.
  return (
    <>
      <ProtectedNote kind="dm" id={id} name="riya" />
      <DisappearingNote kind="dm" id={id} />
      <NewDivider />
      <Row>
        <ChatInfoButton peerId={id} name="riya" onSearch={() => toast.info('Search')} />
        <ChatPrivacyChip channelId="gallery" always />
        <ChatPrivacyChip channelId="gallery" fallback={{ disappear: 'off', screenshotProtect: true }} />
      </Row>
    </>
  );
}

/**
 * Each Demo is made once, when the module loads. Made during a render, it would be a new component
 * type each time, and React would remount the conversation and lose its reactions.
 */
export const bubblePieces: readonly Piece[] = [
  ...Object.keys(SAMPLES).map((name) => ({ name, Demo: () => <Conversation of={name} /> })),
  { name: 'Privacy of a chat', Demo: Privacy },
];
