/*
 * Lets two people pick a short scene and speak or type its lines in turns. `FantasyDate` holds the
 * finished scene and shows either the result or the gated stage, and `Stage` runs the list of
 * scenes and then the prompts. Each line goes through `next`, which checks typed text, adds it and
 * hands the whole scene up after the last prompt. The lines live in component state only, so
 * `Another scene` drops them.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { toast } from '@/ui/layers/toastStore';
import { TypingInput } from '@/ui/TypingInput';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { AfterDarkShell } from '../kit/AfterDarkShell';
import { Body } from '../kit/Body';
import { Btn } from '../kit/Btn';
import { useCardLang } from '../kit/c2Lang';
import { CoupleIllustration } from '../kit/CoupleIllustration';
import { CouplesResult } from '../kit/CouplesResult';
import { awardXp, hearts } from '../kit/feel';
import { LangPicker } from '../kit/LangPicker';
import { useLeaveGuard } from '../kit/leaveGuard';
import { loadNames } from '../kit/names';
import { Progress } from '../kit/Progress';
import { QuestionCard } from '../kit/QuestionCard';
import { Rise } from '../kit/Rise';
import { SipSkip } from '../kit/SipSkip';
import { cpPlay } from '../kit/sounds';
import { makeCouplesStyles, useCP, useCT, useSSheet } from '../kit/theme';
import { FANTASY_DREAM_ONLY } from '../live/protocol';
import { FANTASY_SCENES } from '../rules/afterDarkCards';
import { allowedRefs } from '../rules/boundaries';
import { checkCoupleText } from '../rules/coupleText';
import { t } from '../rules/languages';
import { Named } from './Named';
import { RetiredRoute } from './RetiredRoute';

const TITLE = 'Fantasy Date';
/** In place of a line that was said and not typed. */
const ALOUD = '…';
const LINE_MAX = 120;

interface Scene {
  /** In the language that it was played in. */
  title: string;
  /**
   * One entry for each prompt: the checked text if typed, the `ALOUD` mark if spoken, or an empty
   * string if skipped.
   */
  lines: string[];
}

/** `/couples/fantasy` */
export function FantasyDate() {
  // Held outside the gates, because `Stage` goes away once a scene is done and couldn't keep it
  // for the result.
  const [played, setPlayed] = useState<Scene | null>(null);
  if (played) {
    // Leaves out skipped and spoken lines. For ['Hello', '…', ''] the result shows 3 lines and 1
    // typed.
    const typed = played.lines.filter((line) => line && line !== ALOUD).length;
    return (
      <CouplesResult
        gameId="couples-fantasy"
        gameName={TITLE}
        emoji="🎭"
        kicker="AND… CUT"
        title={played.title}
        line="A scene of your own. It was never written down anywhere."
        stats={[
          { label: 'Lines', value: played.lines.length, icon: 'mask' },
          { label: 'Typed', value: typed, icon: 'edit' },
        ]}
        text="We played a Fantasy Date on Quipzy 💞"
        againLabel="Another scene"
        onAgain={() => setPlayed(null)}
      />
    );
  }
  return (
    <RetiredRoute slug="fantasy">
      <Named title={TITLE}>
        <AfterDarkShell title={TITLE} subtitle="Couples · 18+ · small scenes" game="fantasy">
          {({ bounds }) => <Stage bounds={bounds} onDone={setPlayed} />}
        </AfterDarkShell>
      </Named>
    </RetiredRoute>
  );
}

/**
 * Keeps the running scene to itself and reports it once, through `onDone`, when every prompt has
 * had its turn.
 */
function Stage({ bounds, onDone }: { bounds: readonly string[]; onDone: (played: Scene) => void }) {
  const s = useSSheet();
  const styles = useStyles();
  const c = useCT();
  const tones = useCP();
  const [names] = useState(loadNames);
  const [lang, setLang] = useCardLang();
  // Null shows the list; otherwise this is the scene's index in `FANTASY_SCENES`.
  const [scene, setScene] = useState<number | null>(null);
  const [lines, setLines] = useState<readonly string[]>([]);
  const [typed, setTyped] = useState('');
  // Guards only a scene that has been started; from the list there is nothing to lose by leaving.
  useLeaveGuard(scene !== null);
  // A double tap must not say the other one's line too.
  const pointerEvents = useArrivalTouch(String(lines.length));
  // Yields indices into the full list and not copies of the scenes. After filtering, an entry's
  // place on screen can differ from its index, so the code below must look scenes up by `ref` and
  // use `i` for the delay alone.
  const open = allowedRefs(FANTASY_SCENES.map((_, i) => i), 'fantasyScenes', bounds);

  if (scene === null) {
    return (
      <Body>
        <Text role="heading" style={s.title}>
          Pick a scene
        </Text>
        <LangPicker lang={lang} onChange={setLang} />
        {open.map((ref, i) => (
          <Rise key={ref} delay={40 * i}>
            <PressScale
              accessibilityRole="button"
              onPress={() => {
                cpPlay('flip', undefined, true);
                setScene(ref);
              }}
              style={styles.scene}
            >
              <Icon name={FANTASY_DREAM_ONLY.includes(ref) ? 'moon' : 'mask'} size={26} color={c.rose} weight="duotone" />
              <View style={s.grow}>
                <Text style={styles.name}>{t(FANTASY_SCENES[ref]!.title, lang)}</Text>
                <Text style={s.small}>{FANTASY_DREAM_ONLY.includes(ref) ? 'Only dreamt aloud' : `${FANTASY_SCENES[ref]!.prompts.length} lines, in turns`}</Text>
              </View>
              <Icon name="chevron-right" size={18} color={c.sub} />
            </PressScale>
          </Rise>
        ))}
      </Body>
    );
  }

  const { title, prompts } = FANTASY_SCENES[scene]!;
  // The number of lines so far is also the index of the current prompt, so there is no separate
  // counter that could drift from the list.
  const at = lines.length;
  // Even prompts belong to the first partner and odd ones to the second: with three lines in, the
  // fourth prompt is the second partner's.
  const who = at % 2 === 0 ? 0 : 1;
  // Takes typed text, the `ALOUD` mark or an empty string for a skip. A skip still adds an entry,
  // since prompt and turn both follow from the list's length.
  const next = (line: string) => {
    let said = line;
    if (line && line !== ALOUD) {
      // Only typed text is checked. When it is refused, the return comes before any state changes,
      // so the same prompt stays with the text still in the field.
      const check = checkCoupleText(line, LINE_MAX);
      if (!check.ok) {
        toast.err(check.reason, '');
        return;
      }
      // What is kept is the checker's version of the text and not the raw input.
      said = check.text;
    }
    haptic.tick();
    // Built first because `lines` won't change until the next render, while the sound, the end
    // test and the finished scene all need the new length.
    const all = [...lines, said];
    cpPlay(all.length === prompts.length ? 'reveal' : 'flip', undefined, true);
    setTyped('');
    // The full list never goes into `lines`. With 6 prompts, storing a sixth line would set `at`
    // to 6 and ask for a prompt that isn't there; the scene goes to `onDone` instead.
    if (all.length < prompts.length) {
      setLines(all);
      return;
    }
    hearts();
    awardXp('couples-fantasy', all.length);
    // The title is put into words here, in the language now chosen, because the result has no
    // access to the scene or the language.
    onDone({ title: t(title, lang), lines: all });
  };
  // Undefined at the first prompt, as index -1 holds nothing. A skipped or spoken line isn't
  // quoted either, so the partner's words appear only when they were typed.
  const before = lines[at - 1];
  return (
    <Body
      footer={
        <View style={[s.row, { pointerEvents }]}>
          <Btn label={typed.trim() ? 'Say it' : 'I said it aloud'} onPress={() => next(typed.trim() || ALOUD)} style={s.grow} />
          <SipSkip label="Skip" onPress={() => next('')} />
        </View>
      }
    >
      <Progress n={at} total={prompts.length} tone={who === 0 ? tones.a : tones.b} />
      {!!before && before !== ALOUD && <Text style={[s.small, s.centred]}>{`${names[who === 0 ? 1 : 0]}: “${before}”`}</Text>}
      <QuestionCard id={at} kicker={`${t(title, lang)} · ${names[who]}`} text={t(prompts[at]!, lang)} speak={false}>
        <CoupleIllustration scene="date" size={96} />
      </QuestionCard>
      <TypingInput
        value={typed}
        onChangeText={setTyped}
        maxLength={LINE_MAX}
        placeholder="Type your line, or just say it"
        placeholderTextColor={c.faint}
        accessibilityLabel="Your line"
        returnKeyType="send"
        onSubmitEditing={() => next(typed.trim() || ALOUD)}
        style={s.input}
      />
    </Body>
  );
}

const useStyles = makeCouplesStyles((c) => ({
  scene: { minHeight: 68, flexDirection: 'row', alignItems: 'center', gap: 14, padding: 14, borderRadius: c.r, borderWidth: 1, borderColor: c.lineHi, backgroundColor: c.glass },
  name: { fontFamily: F.displayBold, fontSize: 18, lineHeight: 23, color: c.text },
}));
