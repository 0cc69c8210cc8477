/*
 * Draws the board of cups after a sealed round, with the text of the latest opened card below it.
 * The cards are worked out from the round result and the board number, while the list of opened
 * cards comes from the room. Taps change nothing locally: they send a message, and the board
 * redraws when the result changes. The flip sound follows that change too, so it also plays for a
 * card the partner opened.
 */
import { useEffect, useRef } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { useLatest } from '@/motion/useLatest';
import { useNavFocused } from '@/ui/activity';
import { tallScript } from '@/ui/tallScript';
import { Btn } from '../../kit/Btn';
import { lightHaptic, selectHaptic } from '../../kit/feel';
import { Rise } from '../../kit/Rise';
import { cpPlay } from '../../kit/sounds';
import { useSSheet } from '../../kit/theme';
import { cupsBoard, cupsDeck } from '../../rules/cardTexts';
import { t } from '../../rules/languages';
import { CUP_LEVELS } from '../../rules/sealedCards';
import { Cup } from '../../sealed/Cup';
import type { DuoResult } from '../protocol';
import { nameOf } from '../roomContext';
import type { DuoProps } from './duoNames';

/** Both phones work out the same six cards, and open them together. */
export function CupsBoard({ v, duo, tx, lang, result }: DuoProps & { result: DuoResult }) {
  const s = useSSheet();
  const { level } = duo;
  const { dares, seed, bounds, board, opened } = result;
  const deck = cupsDeck(level, lang, dares, seed, bounds);
  const cards = cupsBoard(deck, board);
  // The newest opened card. With none opened the index is -1, which gives undefined and so the
  // prompt to open one.
  const last = cards[opened.at(-1) ?? -1];
  // The dare belongs on the same screen as its card.
  const low = useWindowDimensions().height < 700;
  // Starts at the current count, so mounting with 3 cards already open stays silent and the fourth
  // one plays.
  const seen = useRef(opened.length);
  // Held in a ref so that coming back to the screen does not run the effect again.
  const shown = useLatest(useNavFocused());
  useEffect(() => {
    // Compare before storing: a shorter list after a new deal plays nothing, but resets the count
    // for the next flip.
    if (opened.length > seen.current && shown.current) cpPlay('flip');
    seen.current = opened.length;
  }, [opened.length, shown]);

  // The board number says which deal the tapped position belongs to.
  const open = (k: number) => {
    lightHaptic();
    tx({ type: 'open', k, board });
  };
  const shuffle = () => {
    selectHaptic();
    cpPlay('start', undefined, true);
    tx({ type: 'shuffle', board });
  };
  // Can be undefined for a level outside the table; the kicker then leaves the name blank.
  const cup = CUP_LEVELS[level];
  return (
    <View style={s.card}>
      <Text style={s.kicker}>{`${cup ? t(cup.name, lang) : ''} · deal ${board + 1} · ${dares.length} sealed by you two`}</Text>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 8 }}>
        {cards.map((_, k) => (
          <Cup key={k} i={k} low={low} open={opened.includes(k)} shuffleTick={board} disabled={opened.includes(k)} onPress={() => open(k)} />
        ))}
      </View>
      {last ? (
        <Rise key={`${board}:${opened.at(-1)}`} live>
          <Text style={[s.kicker, s.centred]}>{last.by === undefined ? 'From the deck' : `Sealed by ${nameOf(v, last.by)}`}</Text>
          <Text style={[s.big, s.centred, tallScript(last.text, 23)]}>{last.text}</Text>
        </Rise>
      ) : (
        <Text style={[s.body, s.centred]}>Open any card. Both phones flip it together.</Text>
      )}
      <Btn kind="secondary" icon="shuffle" label="Deal six new cards" onPress={shuffle} />
    </View>
  );
}
