/*
 * Suggests ways to complete the word at the caret and writes the chosen one into the text. The
 * token found there decides the list: a '#' leads to hashtags, anything else to people and, where
 * asked for, Buzz pages. Each list gets its matches from useRemote, shapes them into rows and
 * draws nothing without them. A press runs through picker, which builds the new text and passes it
 * to onPick with the new caret. The list can also end in an offer to create a missing Buzz page.
 */
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import type { BuzzSuggestion } from '@/buzz/buzzSuggestions';
import { createOffer } from '@/buzz/buzzTags';
import { useFriendList } from '@/core/people/friendList';
import { pushOnce } from '@/nav/pushOnce';
import { fitOne } from '@/ui/fitText';
import { haptic } from '@/ui/touch/haptic';
import { keepsFocus } from '@/ui/keepsFocus';
import { useKeyboardState } from '@/ui/keyboard';
import { makeStyles } from '@/ui/theme';
import { F, minTouch, radius, typo } from '@/ui/tokens';
import { buzzRows, personRows, type SuggestionRow, tagRows } from './mentionRows';
import { activeToken, insertToken, type MentionToken } from './mentionRules';
import { mixedSource, peopleSource, tagSource, useMayCreate, useRemote } from './mentionSources';
import { SuggestionItem } from './SuggestionItem';

interface MentionSuggestProps {
  text: string;
  /** The end of the text when left out. */
  caret?: number;
  /**
   * Gets the whole new text, not just the inserted part, and the place for the caret. The third
   * value is there only if the chosen row carries a Buzz page.
   */
  onPick: (text: string, caret: number, buzz?: BuzzSuggestion) => void;
  /** Suggests hashtags too. */
  tags?: boolean;
  /** The longest text that the field holds. */
  max?: number;
  /** Suggests Buzz pages beside people. */
  buzz?: boolean;
  /** Offers to open a Buzz page that isn't there yet. */
  allowCreate?: boolean;
}

/** The words are written beside it: they keep most of what the keyboard leaves. */
const SHARE_OF_ROOM = 0.42;

/**
 * The list gets at most 42% of the height above the keyboard. A window of 800 with a keyboard of
 * 300 leaves 500, so a limit of 220 drops to 210; with the keyboard hidden the share is 336 and
 * 220 holds.
 */
function useListHeight(most: number) {
  const { height } = useWindowDimensions();
  const keyboard = useKeyboardState((state) => (state.isVisible ? state.height : 0));
  return { maxHeight: Math.min(most, SHARE_OF_ROOM * (height - keyboard)) };
}

const arriving = FadeIn.duration(120);
const leaving = FadeOut.duration(100);

/** People, Buzz pages and hashtags for the word at the caret; nothing while there is nothing to offer. */
export function MentionSuggest({ text, caret, tags = false, allowCreate = false, ...picking }: MentionSuggestProps) {
  // Called before the early returns, since a hook has to run on every render, with or without a
  // token.
  const mayCreate = useMayCreate(allowCreate && picking.buzz === true);
  const token = activeToken(text, caret);
  if (!token) return null;
  if (token.kind === '#') return tags ? <TagList {...picking} text={text} token={token} /> : null;
  // A lone '@' shows nothing until a letter follows. A lone '#' isn't held back like this: TagList
  // gets the empty query.
  return token.query ? <PeopleList {...picking} text={text} token={token} mayCreate={mayCreate} /> : null;
}

type ListProps = Pick<MentionSuggestProps, 'text' | 'onPick' | 'max' | 'buzz'> & { token: MentionToken };

/**
 * Takes the list's props first and the pressed row second, so that all rows share one handler. If
 * insertToken gives no result, the user feels a warning and the text stays as it is.
 */
const picker =
  ({ text, token, max, onPick }: ListProps) =>
  ({ value, buzz }: SuggestionRow) => {
    const changed = insertToken(text, token, value, max);
    if (!changed) return haptic.warn();
    haptic.tick();
    onPick(changed.text, changed.caret, buzz);
  };

function TagList(props: ListProps) {
  const styles = useStyles();
  const listHeight = useListHeight(220);
  // While there is no answer yet, tagRows works from the token and an empty list.
  const rows = tagRows(props.token, useRemote(tagSource, props.token.query) ?? []);
  if (rows.length === 0) return null;
  const pick = picker(props);
  return (
    <Animated.View {...keepsFocus} entering={arriving} exiting={leaving} role="menu" aria-label="Hashtag suggestions" style={[styles.list, listHeight]}>
      <ScrollView keyboardShouldPersistTaps="always">
        {rows.map((row) => (
          <SuggestionItem key={row.key} row={row} onPress={pick} />
        ))}
      </ScrollView>
    </Animated.View>
  );
}

function PeopleList({ mayCreate, ...props }: ListProps & { mayCreate: boolean }) {
  const styles = useStyles();
  const { text, token, buzz: mixes = false } = props;
  const { query, start, end } = token;
  // Requests that aren't accepted yet are left out. Before the friends have loaded, the list is
  // empty.
  const friends = useFriendList().data?.friends.filter(({ status }) => status === 'accepted') ?? [];
  // Hooks can't be skipped, so both sources are called and the one not wanted gets null. People
  // alone are looked up from two letters on, the mixed source from the first.
  const found = useRemote(peopleSource, !mixes && query.length >= 2 ? query : null);
  const mixed = useRemote(mixedSource, mixes ? query : null);

  // Friends are passed in apart from the remote people, so they can be suggested before an answer
  // is there.
  const people = personRows(token, friends, found ?? mixed?.people ?? [], mixes);
  const pages = mixed ? buzzRows(token, mixed) : [];
  const listHeight = useListHeight(pages.length > 0 ? 300 : 220);
  const offer = mixed && query.length >= 2 ? createOffer(text.slice(start + 1, end), mixed.buzz.map(({ name }) => name), mayCreate) : null;
  if (people.length === 0 && pages.length === 0 && !offer) return null;

  const pick = picker(props);
  // Leaves the text untouched and opens another screen. The name is encoded so that a space or an
  // '&' stays part of it. The offer can't be null here, as the button is drawn only with one.
  const create = () => {
    haptic.tap();
    pushOnce(`/buzz-create?from=composer&name=${encodeURIComponent(offer!)}`);
  };
  // Taps must reach the rows while the keyboard is up, hence "always". The People heading appears
  // only when pages follow, since a single group needs none. The Buzz heading also stands above a
  // lone offer, then without its hint.
  return (
    <Animated.View
      {...keepsFocus}
      entering={arriving}
      exiting={leaving}
      role="menu"
      aria-label={pages.length ? 'People and Buzz suggestions' : 'Mention suggestions'}
      style={[styles.list, listHeight]}
    >
      <ScrollView keyboardShouldPersistTaps="always">
        {pages.length > 0 && people.length > 0 && <Header title="People" />}
        {people.map((row) => (
          <SuggestionItem key={row.key} row={row} onPress={pick} />
        ))}
        {pages.length > 0 ? <Header title="Buzz" hint="things people talk about" /> : offer && <Header title="Buzz" />}
        {pages.map((row) => (
          <SuggestionItem key={row.key} row={row} onPress={pick} />
        ))}
        {offer && (
          <Pressable role="menuitem" aria-label={`Create Buzz topic ${offer}`} onPress={create} style={styles.offer}>
            <View style={styles.plus}>
              <Icon name="plus" size={20} color={styles.offerText.color} />
            </View>
            <Text {...fitOne()} style={styles.offerText}>
              Create Buzz topic “{offer}”
            </Text>
          </Pressable>
        )}
      </ScrollView>
    </Animated.View>
  );
}

function Header({ title, hint }: { title: string; hint?: string }) {
  const styles = useStyles();
  return (
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {hint && <Text style={styles.hint}>{hint}</Text>}
    </View>
  );
}

/**
 * The plus icon reads its colour back from offerText, so that style has to keep one.
 */
const useStyles = makeStyles((c) => ({
  list: { borderRadius: radius.md, borderWidth: 1, borderColor: c.border, backgroundColor: c.elevated, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'baseline', gap: 6, paddingHorizontal: 12, paddingTop: 10, paddingBottom: 2 },
  title: { ...typo.captionStrong, color: c.textMuted },
  hint: { ...typo.caption, color: c.textSubtle },
  offer: { minHeight: minTouch, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12 },
  plus: { width: 32, alignItems: 'center' },
  offerText: { flex: 1, fontFamily: F.heavy, fontSize: 15, color: c.link },
}));
