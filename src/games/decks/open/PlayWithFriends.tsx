/*
 * Offers a deck's live room as a large button or as a small pill. Both take `busy` and `start`
 * from `useDeckRoom`, render nothing when `canPlayLive` says no, and change their wording for a
 * couples deck. A press calls `start` without options, and `busy` then shows the wait.
 */
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { Button3D } from '@/ui/Button3D';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { ThinkingDots } from '@/ui/ThinkingDots';
import { canPlayLive, isCouplesLike, type PlayableDeck } from './canPlayLive';
import { useDeckRoom } from './startDeckRoom';

interface PlayWithFriendsProps {
  deck: PlayableDeck;
  style?: StyleProp<ViewStyle>;
}

/** Opens a live room for a deck; nothing for a deck that can't be played like that. */
export function PlayWithFriendsButton({ deck, style }: PlayWithFriendsProps) {
  // The hook runs before the early return because React needs the same hooks in the same order on
  // every render, even if a deck stops being playable.
  const { busy, start } = useDeckRoom(deck);
  if (!canPlayLive(deck)) return null;
  const forTwo = isCouplesLike(deck);
  return (
    <Button3D
      tone="blue"
      size="lg"
      label={forTwo ? 'Play on two phones 💞' : 'Play with friends 📱'}
      accessibilityLabel={forTwo ? 'Play on two phones in a private room' : 'Play with friends, each on their own phone'}
      loading={busy}
      onPress={() => void start()}
      style={style}
    />
  );
}

/** The same, small enough for a card in a list. */
export function PlayWithFriendsPill({ deck, style, tone = 'dark' }: PlayWithFriendsProps & { tone?: 'dark' | 'light' }) {
  const { busy, start } = useDeckRoom(deck);
  if (!canPlayLive(deck)) return null;
  const forTwo = isCouplesLike(deck);
  // The text and the waiting dots share this colour, so both stay readable on the pill: dark on
  // the white one, white on the dark one.
  const ink = tone === 'light' ? C.ink : C.white;
  return (
    <PressScale
      feedback="none"
      hitSlop={6}
      disabled={busy}
      accessibilityLabel={forTwo ? 'Play on two phones' : 'Play with friends, each on their own phone'}
      aria-busy={busy}
      onPress={() => void start()}
      style={[styles.pill, tone === 'light' && styles.light, style]}
    >
      {busy ? (
        <ThinkingDots color={ink} />
      ) : (
        <>
          <Emoji e={forTwo ? '💞' : '📱'} size={15} />
          <Text {...fitOne()} style={[styles.label, { color: ink }]}>
            {forTwo ? 'Two phones' : 'With friends'}
          </Text>
        </>
      )}
    </PressScale>
  );
}

/**
 * `light` comes after `pill` in the style array, so its white background wins, and the caller's
 * `style` comes last and can override both.
 */
const styles = StyleSheet.create({
  pill: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, paddingHorizontal: 13, borderRadius: 22, backgroundColor: C.ink },
  light: { borderWidth: 1, borderColor: 'rgba(14,26,31,0.18)', backgroundColor: C.white },
  label: { flexShrink: 1, fontFamily: F.heavy, fontSize: 13 },
});
