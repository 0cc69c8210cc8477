/*
 * Gathers names, mood and game before play on one phone begins. Game and mood start from the props
 * and then live here, and a new mood is also passed to the registry at once. The start button
 * hands everything to onStart or, for an adult choice without finished consent, first swaps the
 * page for the consent screen, which then leads to the same start.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { couplesAgeOk } from '@/core/people/ageGate';
import { CouplesGameArt } from '@/games/play/art/CouplesGameArt';
import { Btn } from '../kit/Btn';
import { C2ConsentScreen } from '../kit/ConsentWalk';
import { c2ConsentDone } from '../kit/consentStore';
import { CouplesPage } from '../kit/CouplesPage';
import { NameFields } from '../kit/NameFields';
import { type Pair, settleNames } from '../kit/names';
import { useFirstNames } from '../kit/useFirstNames';
import { useSSheet } from '../kit/theme';
import { setCouplesHeat } from '../registry';
import { TG_META, tgAdult, type TgGame, type TgHeat } from '../rules/togetherGames';
import { coupleCue } from './coupleCue';
import { MoodPicker } from './MoodPicker';
import { TogetherPicker } from './TogetherPicker';
import { TG_ART } from './togetherLook';

interface TogetherSetupProps {
  game: TgGame;
  heat: TgHeat;
  onStart: (game: TgGame, heat: TgHeat, names: Pair) => void;
}

/** Who plays, in what mood, and which of the ten. */
export function TogetherSetup({ game: first, heat: mood, onStart }: TogetherSetupProps) {
  const s = useSSheet();
  // The props only seed game and mood; later changes to them aren't followed while this is
  // mounted.
  const [game, setGame] = useState(first);
  const [heat, setHeat] = useState(mood);
  const [names, setNames] = useFirstNames();
  const [asking, setAsking] = useState(false);
  // Goes to both pickers, so 18+ moods and games are locked or open together.
  const adults = couplesAgeOk();
  const { name, rule } = TG_META[game];

  // Names are settled only now, not while they are being typed.
  const start = () => onStart(game, heat, settleNames(names));
  // Whether a choice is adult depends on game and mood together, so consent is judged at the press
  // and not at either choice.
  const begin = () => (tgAdult(game, heat) && !c2ConsentDone() ? setAsking(true) : start());
  const feel = (chosen: TgHeat) => {
    setHeat(chosen);
    setCouplesHeat(chosen);
  };
  const choose = (chosen: TgGame) => {
    coupleCue('lock');
    setGame(chosen);
  };
  // Game, mood and names are held above this return, so start still has them when consent is done.
  if (asking) return <C2ConsentScreen onDone={start} />;
  return (
    <CouplesPage title="Play together" subtitle="One phone · pass it between you" footer={<Btn label={`Start ${name}`} onPress={begin} />}>
      <View style={[s.card, styles.hero]}>
        <View style={styles.plate}>
          <CouplesGameArt kind={TG_ART[game]} size={60} />
        </View>
        <View style={s.grow}>
          <Text role="heading" style={s.title}>
            {name}
          </Text>
          <Text style={s.small}>{rule}</Text>
        </View>
      </View>
      <Text style={s.kicker}>Who is playing?</Text>
      <NameFields names={names} onChange={setNames} />
      <MoodPicker heat={heat} adults={adults} onChange={feel} />
      <TogetherPicker chosen={game} adults={adults} onChoose={choose} />
    </CouplesPage>
  );
}

const styles = StyleSheet.create({
  hero: { flexDirection: 'row', alignItems: 'center' },
  plate: { padding: 6, borderRadius: 16, backgroundColor: '#FFFFFF' },
});
