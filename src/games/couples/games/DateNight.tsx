/*
 * Lets two people swipe through date ideas, keep the ones they like and settle on one. The filter
 * tag and a seed decide the deck, and `at` walks through it. Favourites are held as ids in state
 * and in storage, and the list view turns them back into ideas. Choosing one from that list sets
 * `tonight`, which takes precedence over both views until it is cleared.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { readText, writeJson } from '@/core/storedJson';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { useCalm } from '@/ui/calm';
import { toast } from '@/ui/layers/toastStore';
import { Btn } from '../kit/Btn';
import { Chip } from '../kit/Chip';
import { CouplesPage } from '../kit/CouplesPage';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import { Rise } from '../kit/Rise';
import { cpPlay } from '../kit/sounds';
import { SafeWord, SpicyGate } from '../kit/SpicyGate';
import { SwipeChoice } from '../kit/SwipeChoice';
import { useSSheet } from '../kit/theme';
import { newSeed } from '../links';
import { DATE_BANK, DATE_GAME_ID, DATE_TAG_LABEL, dateFilter, type DateIdea, dateParseFavs, dateToggleFav } from '../rules/dates';
import { spicyDeck, spicyShareText } from '../rules/lateNight';
import { Named } from './Named';
import { RetiredRoute } from './RetiredRoute';

const TITLE = 'Date Ideas';
const KEY = 'couples.datenight.favs';
/**
 * Each of these must match at least one idea, because the swipe view reads a card from the deck
 * without checking that it has any.
 */
const FILTERS = ['all', 'home', 'budget', 'ldr', 'outing'] as const;

/** `/couples/date-night` */
export const DateNight = () => (
  <RetiredRoute slug="date-night">
    <Named title={TITLE}>
      <SpicyGate game={TITLE}>
        <Game />
      </SpicyGate>
    </Named>
  </RetiredRoute>
);

/**
 * Shuffles positions within the filtered list and not within the whole bank, so the same seed
 * gives each filter a deck of its own length.
 */
const deal = (tag: string, seed: number): DateIdea[] => {
  const ideas = dateFilter(tag);
  return spicyDeck(seed, ideas.length).map((i) => ideas[i]!);
};

function Game() {
  const s = useSSheet();
  const calm = useCalm();
  // Drawn once and kept, because the deck is dealt again on every render. A new seed each time
  // would change the card under the player's finger.
  const [seed] = useState(newSeed);
  const [tag, setTag] = useState<string>('all');
  const [at, setAt] = useState(0);
  // Counts swipes across all filters, unlike `at`, which goes back to 0 when the filter changes.
  const [passed, setPassed] = useState(0);
  const [favs, setFavs] = useState(() => dateParseFavs(readText(KEY)));
  const [view, setView] = useState<'swipe' | 'list'>('swipe');
  const [tonight, setTonight] = useState<DateIdea | null>(null);
  usePlayedNow(view === 'swipe' && !tonight);
  const ideas = deal(tag, seed);
  // Wraps round, so the deck never runs out: with 12 ideas, position 14 shows index 2 again.
  const idea = ideas[at % ideas.length]!;
  // Goes through the ids in the order they were kept. An id that the bank doesn't have yields an
  // empty array, which `flatMap` drops, so an outdated favourite can't break the list.
  const kept = favs.flatMap((id) => DATE_BANK.find((each) => each.id === id) ?? []);

  // Adding and removing both go through here, so the list on screen and the one in storage change
  // together.
  const keep = (list: string[]) => {
    setFavs(list);
    writeJson(KEY, list);
  };
  // A swipe moves on either way. An idea already kept is not added again, which keeps the ids
  // unique when the deck comes round a second time; they also serve as keys in the list.
  const advance = (liked: boolean) => {
    if (liked && !favs.includes(idea.id)) {
      keep([...favs, idea.id]);
      toast.ok('Saved to favourites', '');
    }
    setAt(at + 1);
    setPassed(passed + 1);
    // Equality and not "at least" gives the award once, on the tenth swipe of this visit. The
    // count is never reset, so changing filters can't earn it again.
    if (passed + 1 === 10) awardXp(DATE_GAME_ID, 10);
  };
  // Reached from the favourites, by the random pick or by a card's own button. The random one is
  // disabled while nothing is kept, since it would have no idea to pass on.
  const settle = (chosen: DateIdea) => {
    cpPlay('match');
    hearts();
    setTonight(chosen);
  };

  if (tonight) {
    return (
      <CouplesResult
        gameId={DATE_GAME_ID}
        gameName={TITLE}
        emoji="🕯️"
        kicker="IT’S A DATE"
        title={tonight.title}
        line={tonight.detail}
        text={spicyShareText('date')}
        againLabel="Swipe on"
        onAgain={() => {
          // Both are needed: clearing `tonight` alone would lead back to the favourites, where the
          // choice was made.
          setTonight(null);
          setView('swipe');
        }}
      />
    );
  }
  if (view === 'list') {
    return (
      <CouplesPage
        title="Your favourites"
        subtitle="Only on this phone"
        onBack={() => setView('swipe')}
        footer={
          <>
            <Btn icon="shuffle" label="Pick one for us" disabled={kept.length === 0} onPress={() => settle(kept[Math.floor(Math.random() * kept.length)]!)} />
            <Btn kind="quiet" label="Swipe on" onPress={() => setView('swipe')} />
          </>
        }
      >
        {kept.length === 0 && <Text style={[s.body, s.centred]}>Nothing kept yet. Swipe right on what sounds like you two.</Text>}
        {kept.map((each, i) => (
          <Rise key={each.id} delay={40 * Math.min(i, 8)} style={s.card}>
            <Text style={s.title}>{each.title}</Text>
            <Text style={s.body}>{each.detail}</Text>
            <View style={s.row}>
              <Btn kind="secondary" label="This one, soon" onPress={() => settle(each)} style={s.grow} />
              <Btn kind="quiet" label="Remove" a11y={`Remove ${each.title}`} onPress={() => keep(dateToggleFav(favs, each.id))} />
            </View>
          </Rise>
        ))}
      </CouplesPage>
    );
  }
  return (
    <CouplesPage
      title={TITLE}
      subtitle={`${ideas.length} ideas · ${kept.length} kept`}
      footer={
        <View style={s.row}>
          <Btn kind="secondary" icon="heart" label={`Kept ${kept.length}`} a11y={`Favourites (${kept.length})`} onPress={() => setView('list')} style={[s.grow, { minWidth: 116 }]} />
          <SafeWord />
        </View>
      }
    >
      <View accessibilityRole="radiogroup" accessibilityLabel="Which dates" style={s.wrap}>
        {FILTERS.map((each) => (
          <Chip
            key={each}
            radio
            label={each === 'all' ? 'All' : (DATE_TAG_LABEL[each] ?? each)}
            on={each === tag}
            onPress={() => {
              // The new deck starts from its first card. Keeping the old position would open it
              // somewhere in the middle.
              setTag(each);
              setAt(0);
            }}
          />
        ))}
      </View>
      <SwipeChoice icon="calendar-heart" art="date" kicker={idea.tags.map((each) => DATE_TAG_LABEL[each]).join(' · ')} text={idea.title} detail={idea.detail} left="Pass" right="Love it" roomy reduce={calm} onPick={(way) => advance(way === 'right')} />
    </CouplesPage>
  );
}
