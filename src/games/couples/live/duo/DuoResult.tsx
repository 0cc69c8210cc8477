/*
 * Shows the outcome of a finished round and offers the ways on from it. The mode decides the
 * middle part: a verdict with card by card reveals for 'guess' and 'both', a verdict with the
 * overlap list for 'sort', and the cups board for 'seal'. The meter paces the verdict and the
 * opening of the rows, while an effect handles the sound, the touch feedback and the daily record
 * once per round. Buttons only send messages; the room decides what comes next.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { ShareResultButton } from '@/games/results/ShareResultButton';
import { useNavFocused } from '@/ui/activity';
import { haptic } from '@/ui/touch/haptic';
import { loveStreak, recordLoveDay } from '../../dailyStreak';
import { Body } from '../../kit/Body';
import { Btn } from '../../kit/Btn';
import { lightHaptic, selectHaptic } from '../../kit/feel';
import { Rise } from '../../kit/Rise';
import { type CpCue, cpPlay } from '../../kit/sounds';
import { useCT, useSSheet } from '../../kit/theme';
import { duoCardText } from '../../rules/cardTexts';
import { duoShareText } from '../../rules/duo';
import { duoPose } from '../../rules/roomWords';
import type { DuoResult as Result } from '../protocol';
import { Reactions } from '../Reactions';
import { nameOf, seatNames } from '../roomContext';
import { CupsBoard } from './CupsBoard';
import type { DuoProps } from './duoNames';
import { RevealRow } from './RevealRow';
import { useMeter } from './useMeter';
import { Verdict } from './Verdict';

/** Both phones show it at the same moment, under the round's header. */
export function DuoResult({ header, ...props }: DuoProps & { result: Result; header: ReactNode }) {
  const { v, duo, tx, lang, path, result } = props;
  const s = useSSheet();
  const { rose, plum, text } = useCT();
  const { game, mode, sim, refs, answererId, guesserId, rounds } = duo;
  // Each overlap entry holds k, an index into refs, and both, which is false for a match that is
  // shown with "(maybe)".
  const { pct, matches, marks, tier, overlap } = result;
  const [aName, bName] = [nameOf(v, answererId), nameOf(v, guesserId)];
  const answered = mode === 'guess' || mode === 'both';
  const sealed = mode === 'seal';
  // told counts the rows the meter has passed: at 2, rows 0 and 1 are open and row 2 is still
  // hidden.
  const { shown, told, settled } = useMeter(pct, marks);
  // Read once in the first render, before the effect below records the day, and then kept, so
  // later renders show and share the same number.
  const [streak] = useState(() => (game === 'daily' ? loveStreak(matches > 0) : 0));

  const onShow = useNavFocused();
  // An effect event reads the latest matches, score and focus without making them dependencies.
  // Coming back to this screen therefore does not replay the sound.
  const arrive = useEffectEvent(() => {
    // Recorded before the focus check, so the day counts even when another screen is in front.
    if (game === 'daily') recordLoveDay(matches > 0);
    if (!onShow) return;
    // A score of 70 gets the match sound and the success haptic, 69 the plain reveal. A sealed
    // round gets the plain one whatever its pct.
    const high = pct >= 70 && !sealed;
    cpPlay(high ? 'match' : 'reveal', undefined, true);
    if (high) haptic.success();
    else lightHaptic();
  });
  // Runs on mount and again when the game, the number of rounds or the answerer changes, not when
  // the result object is merely replaced.
  useEffect(() => arrive(), [game, rounds.length, answererId]);

  const kicker = { guess: `${bName} knows ${aName}`, sort: 'Your overlap', seal: '', both: 'In sync' }[mode];
  // For messages that are only a type, with no payload: lobby, rematch and swap.
  const say = (cue: CpCue, type: string) => {
    selectHaptic();
    cpPlay(cue, undefined, true);
    tx({ type });
  };
  // A sealed round has no verdict on screen, so it shares a fixed headline and the pose for 5
  // instead of the tier's title and stars.
  const share = {
    gameId: `couples-${game}`,
    gameName: game === 'kitna' ? 'How Well Do You Know Me?' : undefined,
    emoji: '💞',
    headline: sealed ? 'A board of dares, just for two' : tier.title,
    privacy: 'private',
    text: duoShareText(game, aName, bName, pct, marks, streak),
    pose: duoPose(sealed ? 5 : tier.stars),
  };
  const names = seatNames(v);
  // These two have the same cards each time.
  const known = game === 'envelope' || game === 'daily';
  // Built once and placed by mode: in the footer for scored rounds, but below the board for sealed
  // ones, where the cups come first.
  const onward = (
    <View style={s.row}>
      <Btn kind="secondary" label="Pick another game" onPress={() => say('tap', 'lobby')} style={styles.less} />
      <Btn label={known ? 'Rematch' : 'Rematch, fresh cards'} onPress={() => say('flip', 'rematch')} style={styles.more} />
    </View>
  );
  return (
    <Body footer={!sealed && onward}>
      {header}
      {sealed ? (
        <Text accessibilityLiveRegion="polite" style={[s.kicker, s.centred]}>
          The board is ready
        </Text>
      ) : (
        <Verdict duo={duo} result={result} kicker={kicker} streak={streak} shown={shown} settled={settled} />
      )}
      {answered && refs.map((ref, k) => <RevealRow key={k} {...props} k={k} open={told > k} card={duoCardText(game, ref, lang, names)} names={[aName, bName]} />)}
      {mode === 'sort' && (
        <Rise delay={120} style={s.card}>
          <Text role="heading" style={s.title}>
            {overlap.length ? 'You both want…' : 'No overlap this time'}
          </Text>
          {overlap.map(({ k, both }, i) => (
            <Rise key={k} delay={300 + 120 * i} style={s.row}>
              <Icon name="heart" size={18} color={both ? rose : plum} weight={both ? 'fill' : 'bold'} />
              <Text style={[s.body, s.grow, { color: text }]}>{`${duoCardText(game, refs[k] ?? -1, lang, names).text}${both ? '' : ' (maybe)'}`}</Text>
            </Rise>
          ))}
          <Text style={s.small}>Only the cards you BOTH said yes {game === 'futuremap' ? '' : 'or maybe '}to. Nobody’s No is ever shown.</Text>
        </Rise>
      )}
      {/* With sealed dares the playing only begins: the board comes first. */}
      {sealed && <CupsBoard {...props} />}
      {sealed && onward}
      {!sim && (
        <Btn kind="secondary" label={mode === 'guess' ? `Swap: ${bName === 'your partner' ? 'they' : bName} answers` : 'Swap who goes first'} onPress={() => say('pass', 'swap')} />
      )}
      <ShareResultButton label="Share our result" result={share} />
      <Reactions path={path} tx={tx} />
    </Body>
  );
}

/**
 * Splits the row 2 to 3, so the rematch button gets the larger part.
 */
const styles = StyleSheet.create({ less: { flex: 2 }, more: { flex: 3 } });
