/*
 * Deals cards to be swiped right or left, and after each swipe stores both the new `vibe` and how
 * many cards are gone. The two footer buttons drive the deck through its ref instead of writing
 * answers themselves. Because `swiped` lives in the answers, the deck can go on from the same card
 * when the step is mounted again. After `DECK_COUNT` cards the way on opens, and once all of
 * `VIBES` are dealt a closing picture takes the deck's place.
 */
import { useRef } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { Mascot } from '@/art/mascot/Mascot';
import { VIBE_ART } from '@/art/interestNames';
import { twoDigits } from '@/core/time';
import { accentAt, InterestScene } from '@/feed/topics/InterestScene';
import { fitLines, fitOne } from '@/ui/fitText';
import { SwipeDeck, type SwipeDeckHandle } from '@/ui/SwipeDeck';
import { makeStyles, useColors } from '@/ui/theme';
import { F, typo } from '@/ui/tokens';
import { AuthButton } from '../kit/AuthButton';
import { StepPage } from './StepPage';
import type { StepProps } from './StepProps';
import { DECK_COUNT, swipeVibe, type Vibe, VIBES } from './vibes';

/**
 * Each card carries its index, which `onSwipe` needs for the count and VibeCard for its number and
 * colour. Built once at load, so the deck gets the same array on each render.
 */
const DEALT = VIBES.map((vibe, position) => ({ ...vibe, position }));

/** Of the window. With large text the words around the deck need more of it. */
const DECK_SHARE = { usual: 0.54, largeText: 0.42 };

export function VibeStep({ header, joining }: StepProps) {
  const styles = useStyles();
  const { height, fontScale } = useWindowDimensions();
  // Null while the closing picture is shown instead of the deck, hence the `?.` in the buttons.
  const deck = useRef<SwipeDeckHandle>(null);
  const { answers, answer, note, goTo } = joining;
  const { swiped, vibe } = answers;
  // Falls below zero once the user swipes past the minimum, so the checks below ask for `> 0`. If
  // `DECK_COUNT` were 5, three swipes would read "2 more and you can go on".
  const missing = DECK_COUNT - swiped;
  // A window 800 high gives 432, or 336 once the font scale passes 1.15. The closing picture gets
  // the same height, so the page keeps its size when the cards run out.
  const deckHeight = Math.round((fontScale > 1.15 ? DECK_SHARE.largeText : DECK_SHARE.usual) * height);
  // Read from the stored count, so coming back after the last card shows the closing picture and
  // not an empty deck.
  const allDealt = swiped >= VIBES.length;
  // The index of the topics step in `STEPS`. It has to change if the steps are reordered.
  const next = () => goTo(2);

  // The footer while cards remain. Its last button is disabled until enough are swiped, and from
  // then on the user may continue or keep swiping.
  const deal = (
    <>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <AuthButton silent kind="secondary" label="Nah" onPress={() => deck.current?.swipe('left')} />
        </View>
        <View style={styles.button}>
          <AuthButton silent label="So me" onPress={() => deck.current?.swipe('right')} />
        </View>
      </View>
      <AuthButton kind="text" label={missing > 0 ? `${missing} more and you can go on` : 'Continue'} disabled={missing > 0} onPress={next} />
    </>
  );
  // `swiped` is set from the card's position, not counted up: the card at position 4 makes it 5,
  // even if its swipe were reported twice.
  return (
    <StepPage note={note} footer={allDealt ? <AuthButton label="Continue" onPress={next} /> : deal}>
      {header}
      {allDealt ? (
        <View style={[styles.done, { height: deckHeight }]}>
          <Mascot rasa="hasya" size={150} />
          <Text style={styles.doneTitle}>Noted. All of it.</Text>
          <Text style={styles.doneText}>We know what makes you laugh now. No take-backs.</Text>
        </View>
      ) : (
        <SwipeDeck
          ref={deck}
          items={DEALT}
          keyOf={({ id }) => id}
          render={(card) => <VibeCard {...card} />}
          onSwipe={({ position }, direction) =>
            answer({ vibe: swipeVibe(vibe, position, direction), swiped: position + 1 })
          }
          likeLabel="SO ME"
          nopeLabel="NAH"
          height={deckHeight}
          startIndex={swiped}
        />
      )}
    </StepPage>
  );
}

/**
 * The outer view is one accessible element that speaks only the title and tagline, so the number
 * and the stamped labels are not read out one by one.
 */
function VibeCard({ id, title, tagline, position }: Vibe & { position: number }) {
  const styles = useStyles();
  const colors = useColors();
  // The art is sized by the window, not by the card: at 800 high it is 312 across, whether the
  // deck is 432 or 336 high.
  const { height } = useWindowDimensions();
  // An id with no entry in `VIBE_ART` leaves the tile with just its colour and labels.
  const art = VIBE_ART[id]?.art;
  const number = twoDigits(position + 1);
  return (
    <View accessible aria-label={`${title}. ${tagline}`} style={styles.card}>
      <View style={[styles.tile, { backgroundColor: colors[`${accentAt(position)}Soft`] }]}>
        {art && <InterestScene art={art} size={Math.round(0.39 * height)} variant={position} />}
        <View style={styles.labels}>
          <Text style={[styles.label, styles.leftLabel]}>FIND YOUR FLAVOR</Text>
          <Text style={[styles.label, styles.rightLabel]}>
            {number} / {VIBES.length}
          </Text>
        </View>
      </View>
      <View style={styles.words}>
        <Text style={styles.eyebrow}>THIS YOU?</Text>
        <Text {...fitOne(0.8)} style={styles.title}>
          {title}
        </Text>
        <Text {...fitLines(2)} style={styles.tagline}>
          {tagline}
        </Text>
      </View>
    </View>
  );
}

/**
 * `tile` takes the height the words leave over. `minHeight: 0` lets it become smaller than its
 * art, and `overflow: 'hidden'` cuts off what sticks out. `labels` is absolute, so it lies over
 * the art without pushing it off centre.
 */
const useStyles = makeStyles((c) => ({
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  card: { flex: 1 },
  tile: { flex: 1, minHeight: 0, margin: 8, borderRadius: 22, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  labels: { position: 'absolute', top: 14, left: 12, right: 12, flexDirection: 'row', justifyContent: 'space-between' },
  label: {
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 8,
    overflow: 'hidden',
    fontFamily: F.black,
    fontSize: 11,
    letterSpacing: 0.6,
    color: c.text,
    backgroundColor: c.surface,
  },
  leftLabel: { transform: [{ rotate: '-2deg' }] },
  rightLabel: { transform: [{ rotate: '2deg' }] },
  words: { paddingHorizontal: 18, paddingBottom: 14, paddingTop: 2, gap: 1 },
  eyebrow: { ...typo.overline, color: c.accent },
  title: { fontFamily: F.display, fontSize: 23, lineHeight: 28, letterSpacing: -0.6, color: c.text },
  tagline: { fontFamily: F.medium, fontSize: 14, lineHeight: 19, color: c.textMuted },
  done: { alignItems: 'center', justifyContent: 'center', gap: 6, paddingHorizontal: 20 },
  doneTitle: { marginTop: 8, fontFamily: F.display, fontSize: 24, letterSpacing: -0.6, color: c.text },
  doneText: { fontFamily: F.medium, fontSize: 15, lineHeight: 21, textAlign: 'center', color: c.textMuted },
}));
