/*
 * Shows one game before it is played and sends the couple on, either to a round on this phone or
 * to a live room for two. CouplesStart turns the route's parameters into a registry entry and puts
 * the gates around Start. Start keeps the card language and the heat, and from the heat and the
 * entry it works out whether the game counts as adult, which both ways of playing are told.
 */
import { type Href, Redirect, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { CouplesGameArt } from '@/games/play/art/CouplesGameArt';
import { COUPLES_ART_KINDS } from '@/games/play/art/couplesArt';
import { pushOnce } from '@/nav/pushOnce';
import { F } from '@/ui/tokens';
import { useCardLang } from '../kit/c2Lang';
import { GRAND_HEIGHT } from '../kit/ArtPlate';
import { Btn } from '../kit/Btn';
import { HeatConsentGate } from '../kit/ConsentWalk';
import { CouplesGate } from '../kit/CouplesGate';
import { CouplesPage } from '../kit/CouplesPage';
import { lightHaptic } from '../kit/feel';
import { HowToButton } from '../kit/HowToButton';
import { GameLangPicker } from '../kit/LangPicker';
import { makeCouplesStyles, useSSheet } from '../kit/theme';
import { passAdult, useOpenLive } from '../openLiveRoom';
import { COUPLES_WAYS, type CouplesEntry, couplesEntry, couplesHeat, type CouplesMode, isCouplesMode, setCouplesHeat } from '../registry';
import { ROOMS_OPEN } from '../roomsOpen';
import { howToSteps } from '../rules/howTo';
import { gameLang } from '../rules/languages';
import { TG_HEATS, type TgHeat } from '../rules/togetherGames';
import { MoodPicker } from '../stage/MoodPicker';
import { TG_ART } from '../stage/togetherLook';

/** `/couples/start?game=…&mode=…`: what a game is about, and how the two want to play it. */
export function CouplesStart() {
  // Both come from the address and may be anything: an unknown game leads back to the hub, and an
  // unknown mode is dropped.
  const { game, mode } = useLocalSearchParams<{ game?: string; mode?: string }>();
  const entry = couplesEntry(game);
  if (!entry) return <Redirect href={'/couples'} />;
  // The key makes Start mount anew when the game changes, so no state of the last one is carried
  // over.
  return (
    <CouplesGate>
      <HeatConsentGate need={entry.adult}>
        <Start key={entry.id} entry={entry} mode={isCouplesMode(mode) ? mode : undefined} />
      </HeatConsentGate>
    </CouplesGate>
  );
}

/** Screens lower than this have a smaller picture. */
const SHORT = 700;

function Start({ entry, mode }: { entry: CouplesEntry; mode?: CouplesMode }) {
  // The height picks the picture's size: 72 below SHORT, 104 from there to just under
  // GRAND_HEIGHT, 168 above.
  const { height } = useWindowDimensions();
  const s = useSSheet();
  const styles = useStyles();
  const { id, name, time, adult, tg, legacy } = entry;
  const [lang, setLang] = useCardLang();
  const [heat, setHeat] = useState(couplesHeat);
  // A together game turns adult with its heat: at heat 1 only the entry's own flag counts, at heat
  // 2 it is adult in any case.
  const grown = adult || (tg !== undefined && heat === 2);
  const room = tg ?? legacy?.room;
  // Hooks can't be called conditionally, so this also runs for a game without a room. No button
  // leads to live.open then, because the second way isn't offered.
  const live = useOpenLive({ game: room ?? '', adult: grown, heat: tg && heat });

  // The state redraws this page; setCouplesHeat keeps the choice, which couplesHeat gives to the
  // next Start as its first value.
  const feel = (chosen: TgHeat) => {
    lightHaptic();
    setHeat(chosen);
    setCouplesHeat(chosen);
  };
  // The adult check comes before the push, so a refusal leaves the couple on this page. An entry
  // without tg must have a legacy route, or the last line throws.
  const playHere = () => {
    if (!passAdult(grown)) return;
    pushOnce((tg ? `/couples/together?game=${tg}&heat=${heat}` : legacy!.route) as Href);
  };
  const twoPhones = ROOMS_OPEN && room !== undefined;
  // One phone is offered for each game, two phones only with a room while ROOMS_OPEN is on. The
  // first in the list becomes the primary button: with mode two and both on offer, the order turns
  // to two, one. toReversed makes a new list.
  const offered = COUPLES_WAYS.filter((way) => way.mode === 'one' || twoPhones);
  // What was chosen on the hub comes first.
  const ways = mode === 'two' ? offered.toReversed() : offered;
  const steps = howToSteps(id, gameLang(id, lang)) ?? entry.steps;
  return (
    <CouplesPage
      title={name}
      subtitle={`2 players · ${time}${adult ? ' · 18+' : ''}`}
      right={<HowToButton game={id} />}
      footer={ways.map(({ mode: way, title, line }, i) => {
        const label = way === 'two' && live.busy ? live.label : title;
        return <Btn key={way} kind={i === 0 ? 'primary' : 'secondary'} label={label} a11y={`${title}. ${line}.`} disabled={way === 'two' && live.busy} onPress={way === 'one' ? playHere : live.open} style={styles.way} />;
      })}
    >
      <View style={styles.art}>
        <CouplesGameArt kind={tg ? TG_ART[tg] : (COUPLES_ART_KINDS.get(id) ?? 'choose')} size={height < SHORT ? 72 : height < GRAND_HEIGHT ? 104 : 168} />
      </View>
      <View accessible accessibilityLabel={`How to play. ${steps.join(' ')}`} style={s.card}>
        <Text style={s.kicker}>How to play</Text>
        {steps.map((step, i) => (
          <View key={step} style={s.row}>
            <View style={styles.badge}>
              <Text maxFontSizeMultiplier={1.1} style={styles.number}>
                {i + 1}
              </Text>
            </View>
            <Text style={[s.body, s.grow, styles.step]}>{step}</Text>
          </View>
        ))}
      </View>
      <GameLangPicker game={id} lang={lang} onChange={setLang} />
      {tg && (
        <>
          <MoodPicker heat={heat} adults onChange={feel} />
          <Text style={s.small}>{`${TG_HEATS[heat - 1]!.line}. We remember it for your next game.`}</Text>
        </>
      )}
      {mode === 'two' && !twoPhones && <Text style={s.small}>This one needs you both on one phone.</Text>}
      {tg === 'thisthat' && <Btn kind="quiet" icon="clock" label="Never free together? Pick now, they answer later" onPress={() => pushOnce('/couples/choose')} />}
    </CouplesPage>
  );
}

/**
 * The badge's radius is half its side, 26 / 2 = 13, which makes it a circle. Its digit may grow by
 * 1.1 at most, to about 14, and so stays inside.
 */
const useStyles = makeCouplesStyles((c) => ({
  art: { alignSelf: 'center', padding: 10, borderRadius: 999, backgroundColor: '#FFFFFF' },
  badge: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 13, backgroundColor: c.rose },
  number: { fontFamily: F.black, fontSize: 13, color: c.ink },
  step: { color: c.text },
  way: { marginTop: 4 },
}));
