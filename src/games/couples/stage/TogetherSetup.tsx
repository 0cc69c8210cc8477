import { useState } from 'react';
import { Text, View } from 'react-native';
import { couplesAgeOk } from '@/core/people/ageGate';
import { CouplesGameArt } from '@/games/play/art/CouplesGameArt';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { Btn } from '../kit/Btn';
import { Chip } from '../kit/Chip';
import { C2ConsentScreen } from '../kit/ConsentWalk';
import { c2ConsentDone } from '../kit/consentStore';
import { CouplesPage } from '../kit/CouplesPage';
import { NameFields } from '../kit/NameFields';
import { saveNames, settledNames, type Pair } from '../kit/names';
import { useFirstNames } from '../kit/useFirstNames';
import { makeCouplesStyles, useSSheet } from '../kit/theme';
import { setCouplesHeat } from '../registry';
import { TG_HEATS, TG_META, tgAdult, type TgGame, type TgHeat } from '../rules/togetherGames';
import { coupleCue } from './coupleCue';
import { TG_ART, TG_ORDER } from './togetherLook';

interface TogetherSetupProps {
  game: TgGame;
  heat: TgHeat;
  onStart: (game: TgGame, heat: TgHeat, names: Pair) => void;
}

/** Who plays, in what mood, and which of the ten. */
export function TogetherSetup({ game: first, heat: mood, onStart }: TogetherSetupProps) {
  const s = useSSheet();
  const styles = useStyles();
  const [game, setGame] = useState(first);
  const [heat, setHeat] = useState(mood);
  const [names, setNames] = useFirstNames();
  const [asking, setAsking] = useState(false);
  const adults = couplesAgeOk();
  const { name, rule } = TG_META[game];

  const start = () => {
    const settled = settledNames(names);
    saveNames(settled);
    onStart(game, heat, settled);
  };
  const begin = () => (tgAdult(game, heat) && !c2ConsentDone() ? setAsking(true) : start());
  const feel = (chosen: TgHeat) => {
    setHeat(chosen);
    setCouplesHeat(chosen);
  };
  const choose = (chosen: TgGame) => {
    coupleCue('lock');
    setGame(chosen);
  };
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
      <Text style={s.kicker}>Mood</Text>
      <View accessibilityRole="radiogroup" accessibilityLabel="Mood" style={s.wrap}>
        {TG_HEATS.map((each) => (
          <Chip key={each.heat} radio label={each.heat === 2 ? `${each.name} · 18+` : each.name} a11y={`${each.name}. ${each.line}`} on={each.heat === heat} disabled={each.heat === 2 && !adults} onPress={() => feel(each.heat)} />
        ))}
      </View>
      {TG_ORDER.map(({ title, games }) => (
        <View key={title} accessibilityRole="radiogroup" accessibilityLabel={title} style={styles.group}>
          <Text style={s.kicker}>{title}</Text>
          {games.map((id) => {
            const { name: label, rule: line, adult } = TG_META[id];
            const off = adult && !adults;
            return (
              <PressScale
                key={id}
                feedback="none"
                accessibilityRole="radio"
                accessibilityLabel={`${label}. ${line}`}
                aria-checked={id === game}
                disabled={off}
                onPress={() => choose(id)}
                style={[styles.row, id === game && styles.on, off && styles.off]}
              >
                <View style={styles.plate}>
                  <CouplesGameArt kind={TG_ART[id]} size={40} />
                </View>
                <View style={s.grow}>
                  <Text {...dense} style={styles.name}>
                    {adult ? `${label} · 18+` : label}
                  </Text>
                  <Text {...dense} numberOfLines={2} style={s.small}>
                    {line}
                  </Text>
                </View>
              </PressScale>
            );
          })}
        </View>
      ))}
    </CouplesPage>
  );
}

const useStyles = makeCouplesStyles((c) => ({
  hero: { flexDirection: 'row', alignItems: 'center' },
  plate: { padding: 6, borderRadius: 16, backgroundColor: '#FFFFFF' },
  group: { gap: 8, marginTop: 4 },
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10, borderRadius: 18, borderWidth: 1.5, borderColor: c.line, backgroundColor: c.glass },
  on: { borderColor: c.rose, backgroundColor: `${c.rose}1F` },
  off: { opacity: 0.45 },
  name: { fontFamily: F.bold, fontSize: 16, lineHeight: 21, color: c.text },
}));
