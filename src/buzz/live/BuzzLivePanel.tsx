/*
 * Shows the live side of a page: the running session, events, the crew's buttons and the live
 * chat. `useLiveState` supplies the state and a `reload`, and the sections below derive from it.
 * Pressing a button in `CrewRow` sets `starting`, which opens a title sheet; its submit runs
 * `start`, while `LiveHero` calls `end`. Both ask for a reload after success, so a new or ended
 * session shows up through the state rather than being patched in by hand.
 */
import type { Href } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { failureText } from '@/core/failureText';
import { pushOnce } from '@/nav/pushOnce';
import { sameScreen } from '@/nav/sameScreen';
import { dense } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheetQueue';
import { makeStyles, useColors } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import type { AddaLabels } from '../adda/addaLabels';
import type { LiveMessage } from '../adda/addaRecords';
import { LiveAdda } from '../adda/LiveAdda';
import { TextSheet } from '../adda/TextSheet';
import { ORANGE } from '../board/boardColors';
import { BuzzLiveApi } from './BuzzLiveApi';
import { CrewRow } from './CrewRow';
import { LiveHero } from './LiveHero';
import { liveRoomPath } from './livePaths';
import { LIVE_TITLE_MAX, type LiveKind } from './liveSessions';
import { PageEventCard } from './PageEventCard';
import { ScheduledRow } from './ScheduledRow';
import { useLiveState } from './useLiveState';

interface BuzzLivePanelProps {
  slug: string;
  name: string;
  labels: AddaLabels;
  /** The page's live chat is open. */
  chatLive: boolean;
  messages: readonly LiveMessage[];
  onSend: (text: string) => Promise<boolean>;
  /** The name of the page's own voice or video group. */
  voice?: string | null;
  onVoice?: () => void;
}

/** What is on at a page right now, what comes next, and what its crowd says meanwhile. */
export function BuzzLivePanel({ slug, name, labels, chatLive, messages, onSend, voice = null, onVoice = () => {} }: BuzzLivePanelProps) {
  const styles = useStyles();
  const { textSubtle } = useColors();
  const { state, reload } = useLiveState(slug);
  // The kind being started, or null while the title sheet is closed.
  const [starting, setStarting] = useState<LiveKind | null>(null);
  // Waits for the first answer. It has to stay below the hooks, as React needs the same hooks in
  // the same order on each render.
  if (!state) return <ActivityIndicator color={ORANGE} style={styles.waiting} />;

  const { session, events, can_go_live, can_create_event, can_end, my_upcoming, is_live } = state;
  // Splits the events by visibility; one with any other value lands in neither list and is not
  // shown. The cast is there because `map` yields a plain array, not a pair.
  const [live, upcoming] = ['live', 'upcoming'].map((wanted) => events.filter(({ visibility }) => visibility === wanted)) as [typeof events, typeof events];
  // Either right makes somebody crew here. `can_end` alone does not: it adds the end button to the
  // hero but no crew row.
  const crew = can_go_live || can_create_event;

  // Answers the title sheet: false tells it that the live did not start, and the typed title then
  // stays for another try.
  const start = async (kind: LiveKind, title: string) => {
    // Taken before the request, because the reader may move to another screen while it runs.
    // Without the check, the room would open on top of wherever they are by then.
    const stillHere = sameScreen();
    try {
      const { id } = await BuzzLiveApi.start(slug, { kind, title });
      haptic.success();
      // Not awaited, so the room opens without waiting for the fresh state.
      void reload();
      // A voice live leads straight into its room; an event live has none to open and just appears
      // on the panel.
      if (kind === 'voice' && stillHere()) pushOnce(liveRoomPath(id) as Href);
      return true;
    } catch (error) {
      haptic.error();
      // With a null `cancelLabel` this is a notice rather than a choice, and it is not awaited
      // because its answer changes nothing.
      void sheet.confirm({ title: 'Could not go live', message: failureText(error, 'Try again.'), confirmLabel: 'OK', cancelLabel: null });
      return false;
    }
  };

  const end = async () => {
    // The state may have lost its session; this also lets TypeScript accept `session.id` further
    // down.
    if (!session) return;
    const question = {
      title: 'End the live?',
      message: 'Everyone in the room is disconnected and the LIVE badge goes off.',
      confirmLabel: 'End live',
      cancelLabel: 'Keep going',
      destructive: true,
    };
    // Nothing is sent unless the reader confirms.
    if (!(await sheet.confirm(question))) return;
    try {
      await BuzzLiveApi.end(session.id);
      haptic.thud();
      void reload();
    } catch {
      // A failure is felt but not explained, and the hero stays, since the state has not been
      // touched.
      haptic.error();
    }
  };

  // The quiet notice needs both no session and no live event. The crew's start buttons look at the
  // session alone, so a live event hides the notice yet leaves them in place. The chat counts as
  // live when either the caller's `chatLive` or the state's `is_live` says so.
  return (
    <View style={styles.panel}>
      {session && <LiveHero session={session} canEnd={can_end} onEnd={() => void end()} />}
      {!session && live.length === 0 && (
        <View style={styles.quiet}>
          <BuzzIcon name="live" size={36} color={textSubtle} />
          <Text style={styles.quietTitle}>Nothing live right now</Text>
          <Text style={styles.quietText}>When the {name} team goes live, it shows up here.</Text>
        </View>
      )}
      {crew && <CrewRow slug={slug} name={name} mayStart={can_go_live && !session} mayCreate={can_create_event} onStart={setStarting} />}
      {live.length > 0 && <Label text="HAPPENING NOW" />}
      {live.map((event) => (
        <PageEventCard key={event.id} event={event} />
      ))}
      {upcoming.length > 0 && <Label text="UPCOMING" />}
      {upcoming.map((event) => (
        <PageEventCard key={event.id} event={event} />
      ))}
      {crew && my_upcoming.length > 0 && <Label text="YOUR SCHEDULED" />}
      {crew && my_upcoming.map((event) => <ScheduledRow key={event.id} event={event} />)}
      <LiveAdda live={chatLive || is_live} messages={messages} labels={labels} voice={voice} onSend={onSend} onVoice={onVoice} />
      {starting && (
        <TextSheet
          title={`Go live: ${starting === 'voice' ? 'Voice room' : 'Event'}`}
          placeholder="What is this live about?"
          max={LIVE_TITLE_MAX}
          cta="Go live"
          note="Your page followers see the LIVE badge. Ends on its own after 4 hours."
          onSubmit={(title) => start(starting, title)}
          onClose={() => setStarting(null)}
        />
      )}
    </View>
  );
}

/**
 * The heading role lets screen readers jump from section to section.
 */
function Label({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Text {...dense} role="heading" style={styles.label}>
      {text}
    </Text>
  );
}

const useStyles = makeStyles((c) => ({
  waiting: { paddingVertical: 40 },
  panel: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  quiet: { alignItems: 'center', gap: 6, paddingHorizontal: 16, paddingVertical: 24 },
  quietTitle: { ...typo.title3, color: c.text },
  quietText: { textAlign: 'center', fontFamily: F.semi, fontSize: 15, lineHeight: 21, color: c.textMuted },
  label: { ...typo.overline, marginTop: 8, color: c.textMuted },
}));
