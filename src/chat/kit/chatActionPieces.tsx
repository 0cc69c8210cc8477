/*
 * Builds gallery demos for the controls that act on messages: voice recording, reaction chips, the
 * message menu and polls. Each demo is a component that feeds fixed sample data and simple
 * handlers to the real controls, with local state where something opens or is picked. The list
 * exported at the end pairs them with the names shown in the gallery.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { PollTally } from '@/core/records/post';
import { toast } from '@/ui/layers/toast';
import { Row, Tries } from '@/ui/gallery/Row';
import type { Piece } from '@/ui/gallery/piece';
import { ChatPollBubble } from './ChatPollBubble';
import { CHANNEL_MASCOT_TRAY } from './mascotReactions';
import { MessageActions } from './MessageActions';
import { MicButton } from './MicButton';
import { PollComposer } from './PollComposer';
import { ReactionChips } from './ReactionChips';
import { RecordingStrip } from './RecordingStrip';
import { useVoiceRecorder, type VoiceRecorder } from './useVoiceRecorder';

/**
 * Stretches over the full width with the contents at the right end; the minimum height keeps a row
 * from collapsing when its recorder shows little.
 */
const BAR = { minHeight: 46, flexDirection: 'row', justifyContent: 'flex-end', alignSelf: 'stretch' } as const;

/**
 * A recorder frozen in one state, at 12 seconds and a level of 0.6, so that states which otherwise
 * need a finger on the button can stand side by side. Its actions do nothing, and `lock` answers
 * false.
 */
const still = (state: VoiceRecorder['state']): VoiceRecorder => ({
  state,
  elapsed: 12_000,
  level: 0.6,
  start: async () => {},
  finish: async () => {},
  lock: () => false,
});

function Recorder() {
  // Only this recorder is live. Its callback shows the length of the recording and does nothing
  // else with it.
  const rec = useVoiceRecorder(({ meta }) => {
    toast.ok(`${meta.durationMs} ms`);
    return true;
  });
  // The live recorder comes first, then the three frozen ones. Their order is fixed, so the index
  // will do as a key.
  return (
    <>
      {[rec, still('recording'), still('locked'), still('sending')].map((each, i) => (
        <View key={i} style={BAR}>
          <MicButton rec={each} />
          <RecordingStrip rec={each} />
        </View>
      ))}
    </>
  );
}

/**
 * Users "0" to "7" with one emoji each. Grouped by `mascotChips` they make seven chips, since 😍
 * and ❤️ both count as love.
 */
const REACTIONS = ['😍', '❤️', '🤣', '🙏', '💯', '😮', '😭', '🔥'].map((emoji, i) => ({ userId: `${i}`, emoji }));

function Actions() {
  // One value both opens the menu and chooses its variant. Closing sets it to null, which also
  // turns `group` false, so the props of the group variant go in the same render.
  const [shown, setShown] = useState<'mine' | 'group' | null>(null);
  // Outlives the closing of the menu, so the reaction picked last is marked when it opens again.
  const [mine, setMine] = useState<string | null>('😍');
  const group = shown === 'group';
  const nothing = () => {};
  return (
    <>
      <Tries of={{ 'My message': () => setShown('mine'), 'In a group': () => setShown('group') }} />
      <MessageActions
        visible={shown !== null}
        preview="Bas paanch minute mein aa raha hoon, said the boy who hadn't left his bed since Tuesday and had no plans to"
        myReaction={mine}
        canReact
        tray={group ? CHANNEL_MASCOT_TRAY : undefined}
        canReply
        canCopy
        onCopyLink={group ? nothing : undefined}
        onShowReactions={group ? nothing : undefined}
        canDeleteForEveryone={!group}
        localOnly={false}
        onClose={() => setShown(null)}
        onReact={setMine}
        onReply={nothing}
        onCopy={nothing}
        onDeleteForMe={nothing}
        onDeleteForEveryone={nothing}
      />
    </>
  );
}

const POLL = { question: 'Best chai near campus?', options: ['Tapri', 'The one that gives you a free biscuit if you know the owner', 'Machine'], endsAt: null };
/**
 * The counts follow the order of the options in POLL and must add up to `total`: 4 + 7 + 1 = 12.
 */
const COUNTED: PollTally = { counts: [4, 7, 1], total: 12, mine: 1, ends_at: '', closed: false };

function Polls() {
  const [writing, setWriting] = useState(false);
  // Shared by both bubbles, which differ only in side, right to vote and tally. `onPoll` drops
  // what it is given, so the tally shown stays as passed in.
  const poll = { channelId: 'c', messageId: 'm', meta: POLL, pending: false, onPoll: () => {} };
  // `onSend` answers true, which means the poll was taken; with false the composer would stay
  // open.
  return (
    <>
      <Tries of={{ 'New poll': () => setWriting(true) }} />
      <Row>
        <ChatPollBubble {...poll} canVote={false} mine={false} />
        <ChatPollBubble {...poll} canVote mine poll={COUNTED} />
      </Row>
      <PollComposer visible={writing} onClose={() => setWriting(false)} onSend={async () => true} />
    </>
  );
}

/** What is done with messages. */
export const chatActionPieces: readonly Piece[] = [
  { name: 'MicButton, RecordingStrip', Demo: Recorder },
  {
    name: 'ReactionChips',
    // User "1" sent ❤️, so the love chip of the first row is their own. The second row has two
    // chips, love with 2 and laugh with 1, and user "9" owns neither.
    Demo: () => (
      <View style={{ gap: 16 }}>
        <ReactionChips reactions={REACTIONS} me="1" mine={false} onToggle={() => {}} />
        <ReactionChips reactions={REACTIONS.slice(0, 3)} me="9" mine onToggle={() => {}} onShowAll={() => {}} />
      </View>
    ),
  },
  { name: 'MessageActions', Demo: Actions },
  { name: 'PollComposer, ChatPollBubble', Demo: Polls },
];
