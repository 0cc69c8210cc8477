/*
 * Puts the daily deck, the user's own card, the friends' scores and the profile checklist on one
 * scrolling page, and opens the sheets for a match. The three loads are independent, so one that
 * fails or lags doesn't hold back the others. `useMatchActions` holds which match is selected and
 * which answer is being reacted to; the screen looks up the match itself in the loaded lists at
 * each render. The deck is fetched again without fuss when its reset time passes and when the
 * screen regains focus after long enough.
 */
import { router, useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FireGlyph } from '@/art/RoastBlob';
import { useLoad } from '@/core/cache/useLoad';
import type { RelationshipState } from '@/core/people/relationships';
import type { MatchSuggestion } from '@/core/records/matchSuggestion';
import { Api } from '@/core/rest/Api';
import { useSession } from '@/core/session/SessionProvider';
import { pushOnce } from '@/nav/pushOnce';
import { Button3D } from '@/ui/Button3D';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { useCountdownNow } from '@/ui/screenHooks';
import { C, F, radius, typo } from '@/ui/tokens';
import { BoostCard } from './BoostCard';
import { CARD_KEY } from './card/cardKey';
import { quotaChip } from './cardRules';
import { EntryIcons } from './EntryIcons';
import { EntryRow, roastsLine, twinLine } from './EntryRow';
import { FriendsVibe } from './FriendsVibe';
import { friendAsSuggestion, type FriendVibe } from './friendVibe';
import { HowItWorks } from './HowItWorks';
import { countdown, dailyState, focusRefetchDue } from './matchRules';
import { RadarScope } from './radar/RadarScope';
import { RoastApi } from './RoastApi';
import { SameEnergy } from './SameEnergy';
import { MatchSheet } from './sheet/MatchSheet';
import { ReactSheet } from './sheet/ReactSheet';
import { TodaysTen } from './TodaysTen';
import { DECK_KEY, useMatchActions } from './useMatchActions';
import { useReveals } from './useReveals';

/**
 * Used for the page's padding and for the radar's size, which must agree: a 390 wide window gives
 * a radar of 366, and from 444 on it stays at `LARGEST`.
 */
const SIDE = 12;
const LARGEST = 420;
/**
 * One shared array, so the children that receive it see the same prop at each render. `NOBODY`
 * does the same for friends.
 */
const NO_TOPICS: readonly string[] = [];

/** What a match is after somebody has said hi, or taken it back. */
const STATUS_OF: Partial<Record<RelationshipState, string>> = { friends: 'friends', outgoing: 'hi', none: 'new' };

const NOBODY: readonly FriendVibe[] = [];

/**
 * These handlers live outside the component to keep their identity, which lets memoised rows skip
 * renders.
 */
const openInbox = () => pushOnce('/roasts');
const openMemes = () => pushOnce('/meme-of-day');
const openSquad = () => pushOnce('/roast-squad');
const openCard = () => pushOnce('/roast-card');
/**
 * Called as soon as the button is touched, so the card's screen can start loading before the press
 * is complete.
 */
const warmCard = () => router.prefetch('/roast-card');

/** Whoever laughs most like the user. */
const twinOf = (items: readonly MatchSuggestion[]) =>
  items.reduce<MatchSuggestion | null>((best, match) => ((match.humour?.pct ?? 0) > (best?.humour?.pct ?? 0) ? match : best), null);

/** Ten people a day who laugh like the user, hidden until the two have met by their jokes. */
export function RoastMatchScreen() {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const top = useHeaderSpace();
  // While `me` is missing, topics fall back to `NO_TOPICS` and the boost card is left out.
  const { me } = useSession();
  const { data, error, loading, reload, silent } = useLoad(DECK_KEY, Api.suggestions);
  // Selection and target are separate: choosing an answer sets the target while the match stays
  // selected, so closing the reaction returns to the match.
  const { selectedId, select, hi, target, setTarget, sending, change, actions } = useMatchActions(reload);
  // Without a reset time this is NaN. Comparisons with NaN are false, so `outdated` stays false
  // and no refresh is started.
  const resetsAt = Date.parse(data?.resetsAt ?? '');
  const now = useCountdownNow(resetsAt);
  // Nobody loses the one whom they are just looking at.
  const outdated = resetsAt <= now && selectedId === null;
  // `outdated` is a boolean, so the effect runs when it flips and not at every tick of the clock.
  // If the time runs out while a match is open, the refresh follows once the match is closed.
  useEffect(() => {
    if (outdated) void silent();
  }, [outdated, silent]);
  // A ref, because noting the time of a fetch needs no new render.
  const fetchedAt = useRef(0);
  // The callback has to be memoised, or the focus effect would run again after every render and
  // not just on focus.
  useFocusEffect(
    useCallback(() => {
      if (!focusRefetchDue(fetchedAt.current)) return;
      // Noted before the request starts, so the next focus is judged by when this fetch began,
      // even if it fails.
      fetchedAt.current = Date.now();
      void silent();
    }, [silent]),
  );

  // Receives undefined, not an empty list, until the deck is known, so the two cases stay
  // distinct.
  useReveals(data?.suggestions);
  // The boost card counts its reveals in this list, so that count covers the matches in the deck
  // only.
  const items = data?.suggestions ?? [];
  const friends = useLoad('friends:vibe', RoastApi.friendsVibe);
  const card = useLoad(CARD_KEY, RoastApi.card);
  // Looked up by id each time, so an open sheet shows changes made to its match. The deck comes
  // first, then the friends in the form `friendAsSuggestion` gives them; picking a friend selects
  // the id from that same function, so the two agree. If the id is in neither list, the sheet
  // disappears.
  const selected = items.find(({ id }) => id === selectedId) ?? friends.data?.map(friendAsSuggestion).find(({ id }) => id === selectedId);
  // Null if nobody has a percentage above 0. The comparison is strict, so on a tie the earlier
  // match wins: of 70, 85 and 85 it is the second.
  const twin = twinOf(items);
  const putOff = () => {
    // Changes the cached card first, so the explanation vanishes at once and doesn't wait for the
    // server.
    card.mutate((known) => ({ ...known, nudge: false }));
    // Asked again on the next visit, should the line be lost.
    RoastApi.dismissNudge().catch(() => {});
  };
  const left = countdown(data?.resetsAt ?? null, now);
  const state = dailyState(data ?? null);
  // Null until the deck is loaded: the header then shows no chip, and the sheets get the null too.
  const quota = data?.roasts ?? null;
  // Undefined without a countdown, which leaves the header without a subtitle and gives the notice
  // its general text.
  const next = left ? `Next ten in ${left}` : undefined;
  // The order of the cases in the middle matters. An error shows only without data, so a failed
  // refresh keeps the deck; switched-off consent comes before any matches; an empty deck is told
  // apart by whether today's ten were all seen; while the first load runs, nothing stands there.
  // `MatchSheet` is keyed by id, so another match starts with fresh state, and it gives way while
  // a target is set. `ReactSheet` stays mounted and gets a null tile when there is no target.
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={{ paddingTop: top, paddingBottom: bottom + 24, paddingHorizontal: SIDE, gap: 16 }}>
        <View style={styles.radar}>
          <RadarScope size={Math.min(width - 2 * SIDE, LARGEST)} items={items} loading={loading && !data} onPick={({ id }) => select(id)} />
        </View>
        {card.data?.nudge && <HowItWorks onAdd={openCard} onLater={putOff} onPressIn={warmCard} />}
        <EntryRow icon={EntryIcons.roasts} title="Roasts" line={roastsLine(quota)} badge={quota?.unanswered} onPress={openInbox} />
        <EntryRow icon={EntryIcons.memes} title="Meme of the Day" line="5 memes, 30 seconds. They find who laughs like you" onPress={openMemes} />
        {error && !data ? (
          <Notice title="The radar lost its signal" line={error} action="TRY AGAIN" onPress={() => void reload()} />
        ) : state === 'consent_off' ? (
          <Notice title="Roast Match is off" line="Switch it on in Settings, and ten people wait for you here." action="SETTINGS" onPress={() => pushOnce('/settings/privacy')} />
        ) : items.length > 0 ? (
          <>
            <Text accessibilityRole="header" style={styles.title}>
              {state === 'seen_all' ? 'You have met today’s ten' : 'These people laugh like you'}
            </Text>
            <TodaysTen items={items} revealAt={data?.revealAt} onPick={({ id }) => select(id)} onStatus={({ id }, relation) => change(id, (match) => ({ ...match, status: STATUS_OF[relation] ?? match.status }))} />
          </>
        ) : data ? (
          state === 'seen_all' ? (
            <Notice title="That was today’s ten" line={next ? `${next}.` : 'New people come at midnight.'} />
          ) : (
            <Notice title="Nobody on the radar yet" line="Add your birthday, which stays private, so that you meet people of your age." action="MY PROFILE" onPress={() => pushOnce('/settings/profile')} />
          )
        ) : null}
        {twin?.humour && <EntryRow icon={EntryIcons.twin} title="Your humour twin today" line={twinLine(twin.humour)} onPress={() => select(twin.id)} />}
        <EntryRow icon={EntryIcons.squad} title="Roast Squad" line="4 people, same humour, one week" onPress={openSquad} />
        <FriendsVibe items={friends.data ?? NOBODY} loading={friends.loading} error={friends.error} onPick={(friend) => select(friendAsSuggestion(friend).id)} onRetry={() => void friends.reload()} />
        <SameEnergy mine={me?.roast_tags ?? NO_TOPICS} />
        {me && (
          <BoostCard
            topics={me.roast_tags.length}
            languages={me.languages.length}
            hasPlace={!!(me.city ?? me.state)}
            hasBirthday={!!me.birth_date}
            revealed={items.filter(({ revealed }) => revealed).length}
            onMemes={openMemes}
          />
        )}
      </ScrollView>
      <GlassHeader
        tone="dark"
        fav={false}
        title="Roast Match"
        subtitle={next}
        right={
          quota && (
            <View accessible accessibilityLabel={quotaChip(quota)} style={styles.quota}>
              <FireGlyph size={16} />
              <Text allowFontScaling={false} style={styles.left}>
                {quota.left} left
              </Text>
            </View>
          )
        }
      />
      {selected && !target && (
        <MatchSheet
          key={selected.id}
          match={selected}
          quota={quota}
          hi={hi[selected.id]}
          myTopics={me?.roast_tags ?? NO_TOPICS}
          revealAt={data?.revealAt}
          actions={actions}
          onReact={(tile, kind) => setTarget({ match: selected, tile, kind })}
          onClose={() => select(null)}
        />
      )}
      <ReactSheet
        tile={target?.tile ?? null}
        kind={target?.kind ?? 'laugh'}
        quota={quota}
        seed={String(target?.match.seed ?? '')}
        sending={sending}
        onKind={(kind) => setTarget((current) => current && { ...current, kind })}
        onSend={(comment) => void actions.sendRoast(comment)}
        onClose={() => setTarget(null)}
        onInbox={() => {
          // Both are cleared before leaving. With only the target gone, the match would still be
          // selected, and its sheet would come up again.
          setTarget(null);
          select(null);
          openInbox();
        }}
      />
    </View>
  );
}

interface NoticeProps {
  title: string;
  line: string;
  /**
   * Decides whether there is a button at all; `onPress` alone shows nothing.
   */
  action?: string;
  onPress?: () => void;
}

/**
 * Stands in for the deck when there are no matches to list. Without an action it is a plain
 * message, as when today's ten are done.
 */
function Notice({ title, line, action, onPress }: NoticeProps) {
  return (
    <View style={styles.notice}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.line}>{line}</Text>
      {action && <Button3D label={action} onPress={onPress} />}
    </View>
  );
}

/**
 * `title` is shared by the deck's heading and the notices, so a change shows in both.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: C.ink },
  radar: { alignItems: 'center' },
  title: { fontFamily: F.display, fontSize: 21, lineHeight: 27, color: C.white },
  line: { ...typo.caption, fontSize: 15, lineHeight: 21, color: 'rgba(255,255,255,0.72)' },
  notice: { gap: 10, padding: 16, borderRadius: radius.lg, backgroundColor: C.ink2 },
  quota: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 32, paddingHorizontal: 10, borderRadius: 16, backgroundColor: C.yellow },
  left: { fontFamily: F.black, fontSize: 13, color: C.ink },
});
