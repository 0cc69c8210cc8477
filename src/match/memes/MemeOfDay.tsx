/*
 * Shows the day's memes as a deck of cards and sends each swipe to the server. The loaded day, the
 * ids swiped here and the cards dealt to the deck are kept apart, so a late answer can neither
 * bring a meme back nor shift the cards under the finger. Buttons and gestures both end in the
 * deck's swipe callback, which hides the meme at once, saves the swipe and puts it back if saving
 * fails. When the server counts the set as complete, the screen celebrates and has the matches
 * loaded afresh.
 */
import { memo, type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { LaughGlyph, RoastBlob } from '@/art/RoastBlob';
import { invalidate } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { texts } from '@/core/records/readers';
import { sessionEpoch } from '@/core/session/epoch';
import { celebrate } from '@/motion/Confetti';
import { pushOnce } from '@/nav/pushOnce';
import { Image } from '@/platform/image';
import { Button3D } from '@/ui/Button3D';
import { GlassHeader, useHeaderSpace } from '@/ui/GlassHeader';
import { goBack } from '@/ui/goBack';
import { toast } from '@/ui/layers/toast';
import { SwipeDeck, type SwipeDeckHandle, type SwipeDirection } from '@/ui/SwipeDeck';
import { makeStyles, useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, radius, typo } from '@/ui/tokens';
import { humourChip } from '../cardRules';
import { MatchLine, MatchMessage } from '../MatchMessage';
import type { DayMeme } from '../memeDay';
import { RoastApi } from '../RoastApi';
import { DECK_KEY } from '../useMatchActions';

/**
 * The most the deck may take; a shorter screen gives it less.
 */
const DECK_HEIGHT = 460;

/** Five memes to swipe on; what somebody laughs at finds who laughs like them. */
export function MemeOfDay() {
  const styles = useStyles();
  const { textMuted } = useColors();
  const top = useHeaderSpace();
  const { bottom } = useSafeAreaInsets();
  const { data, error, loading, reload, mutate } = useLoad('roast:memeday', RoastApi.memeOfDay);
  // The top styles from the latest saved swipe, shown once the set is done.
  const [loved, setLoved] = useState<string[]>([]);
  const [space, setSpace] = useState(DECK_HEIGHT);
  // The deck is dealt anew whenever the server sends other memes; its own swipes change nothing under the finger.
  const [dealt, setDealt] = useState<readonly DayMeme[]>([]);
  // An answer that was asked for before a swipe still holds its meme.
  const [gone, setGone] = useState<readonly string[]>([]);
  // Before the first answer there is no day, so the list is empty.
  const known = data?.memes ?? [];
  const memes = known.filter(({ id }) => !gone.includes(id));
  // Memes hidden here but still in the loaded day count as done. If a late answer says 0 done and
  // holds two memes, one of them already swiped, this gives 0 + 2 - 1 = 1. Once the day itself has
  // been updated, the difference is 0 and nothing counts twice.
  const done = (data?.done ?? 0) + known.length - memes.length;
  // Setting state while rendering is fine here because it settles: after the deal each meme is in
  // the dealt list and the condition is false. A swipe only shortens the list, so it doesn't deal
  // again.
  if (memes.some(({ id }) => !dealt.some((meme) => meme.id === id))) setDealt(memes);
  const deck = useRef<SwipeDeckHandle>(null);
  /** The meme that "Love it" was pressed for; a card that flies already takes no other's love. */
  const lovedId = useRef<string>(undefined);
  // Love and like both fly to the right, so the id is noted first; the callback tells them apart
  // by it.
  const love = () => {
    lovedId.current = memes[0]?.id;
    deck.current?.swipe('right');
  };

  // Called by the deck for a card that was swiped, whether by finger or by button.
  async function swiped({ id }: DayMeme, direction: SwipeDirection): Promise<void> {
    // Taken before the request, to notice a change of session while waiting.
    const epoch = sessionEpoch();
    // Left is -1. Right is 2 if "Love it" was pressed for this very meme, otherwise 1.
    const value = direction === 'left' ? -1 : id === lovedId.current ? 2 : 1;
    // Hides the meme even if an older answer replaces the loaded day after this point.
    setGone((ids) => [...ids, id]);
    // Updates the loaded day as well, so the count and the list move on without waiting for the
    // server.
    mutate((day) => ({ ...day, done: day.done + 1, memes: day.memes.filter((meme) => meme.id !== id) }));
    try {
      const answer = await RoastApi.swipe(id, value);
      // The answer belongs to the session that asked; another one must not see its styles or the
      // celebration.
      if (epoch !== sessionEpoch()) return;
      setLoved(texts(answer.top));
      // With 1 of 2 done it stops here; the celebration belongs to the last swipe of the set.
      if (Number(answer.done) < Number(answer.size)) return;
      haptic.party();
      celebrate({ shapes: 'mascot', count: 30 });
      toast.win("That's today's 5. Your humour fingerprint is updated.");
      // Matches loaded earlier don't know the finished set yet.
      invalidate(DECK_KEY);
    } catch (failure) {
      toast.err(failureText(failure, 'Could not save that swipe'));
      // Without this the meme would stay hidden even after the server sends it again.
      setGone((ids) => ids.filter((other) => other !== id));
      // The meme that failed is still among the dealt cards, so its return alone wouldn't deal
      // anew. An empty deal makes all the remaining memes count as new.
      setDealt([]);
      // The meme was already taken out of the loaded day, so only a fresh answer can bring it
      // back.
      void reload();
    }
  }

  // The measured box stretches with the screen, not with its content, so setting the deck's height
  // from it doesn't change the measurement.
  const fit = ({ nativeEvent }: LayoutChangeEvent) => setSpace(Math.min(DECK_HEIGHT, nativeEvent.layout.height));

  // Picks one of five views. The order matters: without data nothing else can be asked, and
  // consent that is off needs its own message before the general one for a day that isn't
  // available.
  function body(): ReactNode {
    // While a failed load is being tried again, this says "Loading…" and not the error.
    if (!data) return <MatchLine>{error && !loading ? "Could not load today's memes." : 'Loading…'}</MatchLine>;
    if (!data.available && data.consent === 'off') {
      return (
        <MatchMessage
          rasa="adbhuta"
          title="Turn on recommendations"
          line="Your humour fingerprint uses your meme swipes. Personalised recommendations are off, so we do not build one."
        >
          <Button3D label="PRIVACY SETTINGS" onPress={() => pushOnce('/settings/privacy')} style={styles.action} />
        </MatchMessage>
      );
    }
    // Reached when the day isn't available for some reason other than consent.
    if (!data.available) return <MatchMessage rasa="adbhuta" title="Meme of the Day is warming up" line="Our team is curating the first memes. Check back soon." />;
    // Either is enough: the count has reached the size, or no meme is left, which also covers a
    // set with fewer memes than its size.
    if (done >= data.size || !memes.length) {
      return (
        <MatchMessage
          rasa="veera"
          title="Done for today"
          line={loved.length ? `Your humour: ${loved.map(humourChip).join(' · ')}` : 'Fresh memes tomorrow. Your matches now show a humour match %.'}
        >
          <Button3D label="BACK TO ROAST MATCH" onPress={() => goBack('/radar')} style={styles.action} />
        </MatchMessage>
      );
    }
    // The deck gets the dealt cards and not the shrinking list, so its items stay put while it is
    // swiped. Its key is the first dealt id, so a deal with another first meme mounts a fresh deck
    // that begins at the top. The counter stops at the size.
    return (
      <>
        <Text style={styles.kicker}>{`${Math.min(done + 1, data.size)} OF ${data.size} · SWIPE RIGHT IF IT GOT YOU`}</Text>
        <View onLayout={fit} style={styles.deck}>
          <SwipeDeck
            ref={deck}
            key={dealt[0]?.id}
            items={dealt}
            keyOf={({ id }) => id}
            render={(meme) => <MemeCard m={meme} />}
            onSwipe={(meme, direction) => void swiped(meme, direction)}
            likeLabel="HAHA"
            nopeLabel="MEH"
            height={space}
          />
        </View>
        <View style={styles.buttons}>
          <RoundButton label="Meh" spoken="Pass" onPress={() => deck.current?.swipe('left')}>
            <Icon name="close" size={28} color={textMuted} />
          </RoundButton>
          <RoundButton large label="Love it" spoken="Love it" onPress={love}>
            <LaughGlyph size={40} />
          </RoundButton>
          <RoundButton label="Funny" spoken="Like" onPress={() => deck.current?.swipe('right')}>
            <RoastBlob size={32} mood="wink" />
          </RoundButton>
        </View>
      </>
    );
  }

  // The retry line shows only when a load failed while an earlier day is still on screen. The
  // header is drawn last, over the content, and the top padding keeps its space free.
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + 12 }]}>
      {body()}
      {data && error && (
        <PressScale accessibilityRole="button" onPress={() => void reload()} style={styles.retry}>
          <MatchLine>Retry</MatchLine>
        </PressScale>
      )}
      <GlassHeader title="Meme of the Day" subtitle="5 memes. Swipe on memes, never people." fav={false} />
    </View>
  );
}

interface RoundButtonProps {
  label: string;
  /**
   * What a screen reader says; it may differ from the visible word, as with "Meh" and "Pass".
   */
  spoken: string;
  large?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The visible label is hidden from screen readers, as the button already carries its spoken name
 * and would otherwise be read twice.
 */
function RoundButton({ label, spoken, large = false, onPress, children }: RoundButtonProps) {
  const styles = useStyles();
  return (
    <View style={styles.choice}>
      <PressScale scaleTo={0.94} accessibilityRole="button" accessibilityLabel={spoken} onPress={onPress} style={[styles.round, large && styles.large]}>
        {children}
      </PressScale>
      <Text aria-hidden style={styles.small}>
        {label}
      </Text>
    </View>
  );
}

/**
 * Memoised because each swipe renders the screen again, while the dealt memes stay the same
 * objects. The card is one element to a screen reader, read as its caption or, without one, as
 * "Meme".
 */
const MemeCard = memo(function MemeCard({ m }: { m: DayMeme }) {
  const styles = useStyles();
  return (
    <View accessible accessibilityLabel={m.caption ?? 'Meme'} style={styles.card}>
      <Image source={{ uri: m.image_url }} contentFit="contain" transition={180} style={styles.picture} />
      {m.caption && (
        <Text numberOfLines={4} style={styles.caption}>
          {m.caption}
        </Text>
      )}
    </View>
  );
});

/**
 * The picture takes the height that the caption leaves, so a long caption shrinks the image and
 * not the card.
 */
const useStyles = makeStyles((c) => ({
  screen: { flex: 1, paddingHorizontal: 16, backgroundColor: c.bg },
  kicker: { ...typo.overline, paddingVertical: 8, textAlign: 'center', color: c.textMuted },
  deck: { flex: 1, justifyContent: 'center' },
  buttons: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', gap: 28, paddingTop: 8 },
  choice: { alignItems: 'center', gap: 4 },
  round: { width: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center', backgroundColor: c.surface },
  large: { width: 76, height: 76, borderRadius: 38, borderWidth: 3, borderColor: C.orange },
  small: { ...typo.caption, color: c.textMuted },
  card: { flex: 1, gap: 8, padding: 12, borderRadius: 24, borderWidth: 1, borderColor: c.border, backgroundColor: c.surface },
  picture: { flex: 1, borderRadius: radius.md, backgroundColor: c.mediaPlaceholder },
  caption: { fontFamily: F.bold, fontSize: 17, lineHeight: 23, textAlign: 'center', color: c.text },
  action: { alignSelf: 'stretch', marginTop: 8 },
  retry: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
}));
