/*
 * Gives the match screen its actions and the state around them: the selected match, the progress
 * of each hi and the roast being written. The deck itself lives in the response cache, and the
 * actions patch it there; after a failed dismissal or a roast that had already gone out it is
 * loaded again. Two refs drop repeated taps, one for sending roasts and one for opening chats and
 * games. After a wait, the actions check that the session or the screen is still the same before
 * they go on with what depends on it.
 */
import type { Href } from 'expo-router';
import { useRef, useState } from 'react';
import { patchCached } from '@/core/cache/responseCache';
import { failureText } from '@/core/failureText';
import { noteRelationship } from '@/core/people/relationships';
import { pushMoment } from '@/core/push/push';
import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { route } from '@/core/rest/route';
import { sessionEpoch } from '@/core/session/epoch';
import { blockBy } from '@/feed/controls/blocking';
import { InvitesApi } from '@/games/rooms/InvitesApi';
import { openRoom } from '@/games/rooms/openRoom';
import { celebrate } from '@/motion/Confetti';
import { pushOnce } from '@/nav/pushOnce';
import { sameScreen } from '@/nav/sameScreen';
import { copyText } from '@/platform/clipboard';
import { sheet } from '@/ui/layers/sheet';
import { toast } from '@/ui/layers/toast';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import type { CardTile, RoastKind } from './cardRules';
import { MATCH_REPORT_REASONS, mutualCelebration } from './matchRules';
import { openXox } from './quickGame';
import { RoastApi } from './RoastApi';

/**
 * The cache entry the patches go to; a reader of the deck has to use the same key to see them.
 */
export const DECK_KEY = 'suggestions:d10';

type Deck = Awaited<ReturnType<typeof Api.suggestions>>;

/**
 * The tile being roasted and the match it belongs to. It stays set until the roast is out, and
 * null means none is being written.
 */
interface ReactTarget {
  match: MatchSuggestion;
  tile: CardTile;
  kind: RoastKind;
}

const chatScreen = route`/dm/${'id'}`;
const threadScreen = route`/roast-thread/${'id'}`;
/**
 * Milliseconds between a mutual hi and the push moment, which leaves the celebration time to play
 * first.
 */
const FIRST_MATCH_AFTER = 2200;

const changeDeck = (change: (deck: Deck) => Deck) => patchCached([DECK_KEY], change);

/** What somebody can do with one of today's matches; the deck on screen changes with it. */
export function useMatchActions(reload: () => Promise<void>) {
  const [selectedId, select] = useState<string | null>(null);
  // By match id: 'sending' while the request runs, then the status the server gave, and undefined
  // again after a failure.
  const [hi, setHi] = useState<Record<string, string | undefined>>({});
  const [target, setTarget] = useState<ReactTarget | null>(null);
  const [sending, setSending] = useState(false);
  // The state beside it only draws the button; it changes with the next render, too late for two
  // quick taps. The ref changes at once.
  const isSending = useRef(false);
  // Shared by icebreak and play, so while one is under way a tap on the other is dropped as well.
  const isOpening = useRef(false);

  /** A second tap, while the next screen is on its way, sends nothing twice. */
  async function open(act: () => Promise<void>, failed: string): Promise<void> {
    if (isOpening.current) return;
    isOpening.current = true;
    try {
      await act();
    } catch (error) {
      toast.err(failureText(error, failed));
    } finally {
      // Cleared after a failure too, otherwise one error would block chats and games for good.
      isOpening.current = false;
    }
  }

  // Replaces only the match with this id and keeps the other objects as they are; an id no longer
  // in the deck changes nothing.
  const change = (id: string, update: (match: MatchSuggestion) => MatchSuggestion) =>
    changeDeck((deck) => ({ ...deck, suggestions: deck.suggestions.map((match) => (match.id === id ? update(match) : match)) }));

  /** Takes a match away at once, and brings the deck back from the server when that wasn't to be. */
  async function dismiss({ id }: MatchSuggestion, act: () => Promise<unknown>, done: string, failed: string): Promise<boolean> {
    select(null);
    changeDeck((deck) => ({ ...deck, suggestions: deck.suggestions.filter((match) => match.id !== id) }));
    try {
      await act();
      toast.info(done, '');
      return true;
    } catch (error) {
      // Not awaited, so the reason for the failure shows without waiting for the deck.
      void reload();
      toast.err(failureText(error, failed));
      // The error ends here. The caller learns the outcome from the boolean, which block needs for
      // its haptic.
      return false;
    }
  }

  const actions = {
    async sayHi(match: MatchSuggestion) {
      // If the session changes while the request runs, the answer belongs to the earlier one and
      // must not touch the deck or the relationships of the next.
      const epoch = sessionEpoch();
      setHi((states) => ({ ...states, [match.id]: 'sending' }));
      haptic.thud();
      sfx.play('pop');
      try {
        const { status } = await Api.sayHi(match.id);
        if (epoch !== sessionEpoch()) return;
        const isMutual = status === 'accepted';
        if (match.other_id) noteRelationship(match.other_id, isMutual ? 'friends' : 'outgoing');
        setHi((states) => ({ ...states, [match.id]: status }));
        // The server's status is translated for the deck: 'accepted' becomes 'friends', anything
        // else 'hi'.
        change(match.id, (current) => ({ ...current, status: isMutual ? 'friends' : 'hi' }));
        if (isMutual) {
          const { shapes, hype, toast: words } = mutualCelebration(match.username);
          haptic.party();
          sfx.play(hype);
          celebrate({ shapes, count: 40 });
          toast.win(words);
          setTimeout(() => pushMoment('first_match'), FIRST_MATCH_AFTER);
        } else {
          haptic.success();
          sfx.play('whoosh');
          celebrate({ shapes: 'mascot', count: 18 });
          toast.win(`Said hi to @${match.username}`);
        }
      } catch (error) {
        setHi((states) => ({ ...states, [match.id]: undefined }));
        haptic.error();
        toast.err(failureText(error, 'Could not say hi'));
      }
    },

    async snooze(match: MatchSuggestion) {
      haptic.tap();
      sfx.play('swipe');
      await dismiss(match, () => Api.snooze(match.id), 'Snoozed. They will never know.', 'Could not snooze');
    },

    async block(match: MatchSuggestion) {
      const isSure = await sheet.confirm({
        title: `Block ${match.revealed ? `@${match.username}` : (match.alias ?? 'this match')}?`,
        message: "You won't see each other in Roast Match again, and they can't find your profile or message you. You can unblock later in Settings.",
        confirmLabel: 'Block',
        destructive: true,
      });
      // The person's id is passed on only for a revealed match; for a hidden one blockBy gets
      // null.
      const send = () => blockBy(() => Api.blockMatch(match.id), match.revealed ? match.other_id : null);
      // A refusal in the sheet stops before dismiss, so the match leaves the deck only after a
      // yes.
      if (isSure && (await dismiss(match, send, 'Blocked', 'Could not block'))) haptic.success();
    },

    report(match: MatchSuggestion) {
      sheet.actions({
        title: `Report ${match.revealed ? `@${match.username}` : (match.alias ?? 'this match')}`,
        message: 'Reports are anonymous. Our team reviews every one.',
        options: MATCH_REPORT_REASONS.map((reason) => ({
          label: reason,
          // The match leaves the deck as soon as a reason is tapped, and comes back with the
          // reload if the report fails.
          onPress: () => dismiss(match, () => Api.reportMatch(match.id, reason), 'Thanks. We will take a look.', 'Could not send the report'),
        })),
      });
    },

    async icebreak({ other_id: otherId, username }: MatchSuggestion, text: string, sendNow: boolean) {
      // Without a person's id, or when it is not to be sent yet, the line goes to the clipboard
      // instead.
      if (!sendNow || !otherId) {
        if (await copyText(text)) toast.info('Copied. Send it once they accept.', '');
        else toast.err('Could not copy');
        return;
      }
      // Taken before the request, while the screen is still the one the tap came from.
      const stillHere = sameScreen();
      await open(async () => {
        await Api.sendDm(otherId, text);
        select(null);
        // The message is out by now in any case; only the move to the chat depends on still being
        // here. The name is encoded because a character such as & would otherwise end the
        // parameter.
        if (stillHere()) pushOnce(`${chatScreen(otherId)}?name=${encodeURIComponent(username)}` as Href);
      }, 'Could not send');
    },

    async play({ other_id: otherId, username }: MatchSuggestion) {
      if (!otherId) return;
      haptic.tap();
      const stillHere = sameScreen();
      await open(async () => {
        const code = await openXox();
        // Checked before the invitation, so that nobody is called to a room its host will not
        // enter.
        if (!stillHere()) return;
        // Turns a failed invitation into false instead of letting it reject. Otherwise open would
        // report that no game could start, although the room exists and can still be entered.
        const isInvited = await InvitesApi.send('xox', code, [otherId]).then(
          () => true,
          () => false,
        );
        select(null);
        if (isInvited) toast.win(`Invited @${username} to XOX`);
        else toast.info(`@${username} got no invite yet. Send one from the room.`, '');
        openRoom('xox', code);
      }, 'Could not start a game');
    },

    async sendRoast(comment: string) {
      // The ref is tested, not sending, because a second tap can come before the next render.
      if (!target || isSending.current) return;
      const epoch = sessionEpoch();
      const stillHere = sameScreen();
      const { match, tile, kind } = target;
      isSending.current = true;
      setSending(true);
      haptic.thud();
      sfx.play('pop');
      try {
        // An empty comment leaves the field out altogether: spreading '' adds no keys.
        const { left, thread, stripped } = await RoastApi.react(match.id, { target_kind: tile.kind, target_ref: tile.ref, kind, ...(comment && { comment }) });
        // Returning from here still runs the finally block, so the guard is released.
        if (epoch !== sessionEpoch()) return;
        // Used grows by one here, while left is taken from the server: '4' becomes 4, and a
        // missing or unreadable value becomes 0. A deck without roast counts stays without them.
        changeDeck((deck) => ({ ...deck, roasts: deck.roasts && { ...deck.roasts, used: deck.roasts.used + 1, left: Number(left) || 0 } }));
        change(match.id, (current) => ({ ...current, reacted: [...current.reacted, tile.ref] }));
        setTarget(null);
        haptic.success();
        sfx.play('whoosh');
        celebrate({ shapes: 'mascot', count: 22 });
        // A thread id in the answer means that both have roasted, so the talk moves to their
        // thread.
        if (typeof thread === 'string' && thread) {
          toast.win('You roasted each other. Your roast thread is open!');
          select(null);
          if (stillHere()) pushOnce(threadScreen(thread) as Href);
        } else if (stripped) toast.win('Roast sent. We removed contact details.');
        else toast.win(match.revealed ? `Roast sent to @${match.username}` : 'Roast sent. They only see a Mystery Roaster.');
      } catch (error) {
        haptic.error();
        toast.err(failureText(error, 'Could not send the roast'));
        // After any other failure the target stays, so the same roast can be tried again.
        if (!(error instanceof ApiError) || error.status !== 409) return;
        // It had gone out before: its answer got lost, or it was sent from another phone.
        setTarget(null);
        void reload();
      } finally {
        isSending.current = false;
        setSending(false);
      }
    },
  };

  // The actions are made anew with each render and see the state of that render; only the two refs
  // outlast it. Callers should take the current ones.
  return { selectedId, select, hi, target, setTarget, sending, change, actions };
}

export type MatchActions = ReturnType<typeof useMatchActions>['actions'];
