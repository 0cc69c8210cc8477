/*
 * Plays any quiz that a StorySkin describes, one scene at a time. The skin deals the scenes; a tap
 * on an option locks it in, adds a mark and swaps the lower dock for the explanation, and its
 * button moves to the next scene or ends the game. Scene, pick, marks and hints go through
 * useBoardState with the frame's `persist`, and the dots, streak and final result are worked out
 * from the marks. The result goes to onDone twice, first at the last pick and again when the
 * player leaves the last explanation.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn, FadeInDown, FadeInRight, FadeInUp } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { SpeakerButton } from '@/games/shell/voice/SpeakerButton';
import { useAutoRead } from '@/games/shell/voice/useAutoRead';
import { ComboPraise } from '@/motion/feedback/ComboPraise';
import { OptionFx } from '@/motion/feedback/OptionFx';
import { optionState } from '@/motion/feedback/optionState';
import { useHitShake } from '@/motion/feedback/useHitShake';
import { knowsCalm } from '@/ui/ease';
import { dense, fitLines, fitOne } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { DOUBLE_TAP_MS, useArrivalTouch } from '@/ui/touch/useArrivalTouch';
import { GameIllustration } from '../../play/art/GameIllustration';
import { StageArt } from '../../play/art/StageArt';
import { BoardButton } from '../../puzzles/frame/BoardButton';
import { boardStyles } from '../../puzzles/frame/boardStyles';
import { HintButton } from '../../puzzles/frame/HintButton';
import { ProgressDots } from '../../puzzles/frame/ProgressDots';
import { type BrainBoardProps, useBoardState } from '../frame/brainBoard';
import type { StorySkin } from './story';

/**
 * Stands in for the slides when `calm` is set; the streak and an opened hint use it either way.
 */
const fading = FadeIn.duration(160).reduceMotion(knowsCalm.reduceMotion);

/** The run of right answers up to the end, and the longest one. */
function runsOf(marks: readonly boolean[]) {
  // Right, right, wrong, right gives run 1 and best 2; no marks give 0 and 0.
  let [run, best] = [0, 0];
  for (const mark of marks) {
    run = mark ? run + 1 : 0;
    best = Math.max(best, run);
  }
  return { run, best };
}

/** A scene, four ways out of it, and what came of that. */
export function StoryBoard({ skin, seed, day, calm, accent, elapsed, persist, onDone }: BrainBoardProps & { skin: StorySkin }) {
  // No setter is taken, so nothing here changes the scenes once they are dealt.
  const [items] = useBoardState(persist, 'items', () => skin.deal(seed, day));
  // Moves on only in `next`, so it still points at the answered scene while its explanation is
  // shown.
  const [index, setIndex] = useBoardState(persist, 'index', 0);
  // Null means the scene is still open. The pick is kept as the option's text, which is also its
  // key, so the options of one scene must differ.
  const [picked, setPicked] = useBoardState<string | null>(persist, 'picked', null);
  // One mark for each answered scene, in order: as many as `index` while a scene is open, one more
  // once it is answered.
  const [marks, setMarks] = useBoardState<readonly boolean[]>(persist, 'marks', []);
  // The scenes whose hint was opened. Its length is the number of hints the skin gets at the end.
  const [hinted, setHinted] = useBoardState<readonly number[]>(persist, 'hinted', []);
  // A count and not a flag, so that each miss is a new value for the shake. It isn't kept with the
  // rest, as it says nothing about the result.
  const [misses, setMisses] = useState(0);
  // From 720 points of height on, the card gets its art and larger type, and the options grow from
  // 44 to 54 high.
  const roomy = useWindowDimensions().height >= 720;
  const shaking = useHitShake(misses);
  // The deal must give at least one scene, since the first is read on the very first render.
  const { id, emoji, head, title, text, options, answer, reveal, hint } = items[index]!;
  // Counted from the marks each time, so it can't drift from them. One miss brings it back to 0.
  const { run } = runsOf(marks);
  const read = title ? `${title}. ${text}` : text;
  // Once an option is picked it gets null, so the question is offered for reading only while it is
  // open.
  useAutoRead(picked === null ? read : null, 'en');

  // Takes the marks as an argument because, at the last pick, `marks` in this render still lacks
  // the newest one.
  const endOf = (all: readonly boolean[]) =>
    skin.finish({ right: all.filter(Boolean).length, total: items.length, seconds: elapsed(), best: runsOf(all).best, hints: hinted.length, day });
  const choose = (option: string) => {
    // The first pick stands. A second one would add a second mark for the same scene and upset the
    // count that ends the game.
    if (picked !== null) return;
    const right = option === answer;
    // Built by hand since setMarks takes effect only with the next render; the check for the last
    // scene needs the new mark now.
    const all = [...marks, right];
    setPicked(option);
    setMarks(all);
    // Not everybody waits for the result.
    if (all.length === items.length) onDone(endOf(all), true);
    if (right) {
      haptic.success();
      // `run` doesn't yet count this answer, hence the 1: after two right in a row the third makes
      // 3 and gets the streak sound, if the skin has a streak at all.
      sfx.play(skin.streak && run + 1 >= 3 ? 'streak' : 'correct');
    } else {
      haptic.error();
      sfx.play('wrong');
      setMisses(misses + 1);
    }
  };
  // On the last scene this calls onDone without the `true` that `choose` passed. By then `marks`
  // holds every answer, so it can be used as it is.
  const next = () => {
    if (index + 1 < items.length) {
      sfx.play('whoosh');
      setIndex(index + 1);
      // Has to go with the new index: an old pick left standing would show the next scene as
      // answered already.
      setPicked(null);
    } else onDone(endOf(marks));
  };
  const takeHint = () => {
    haptic.tap();
    sfx.play('reveal');
    // A scene can't be listed twice from the button, because the hint takes the button's place
    // once its index is in here.
    setHinted([...hinted, index]);
  };
  // Means something only after a pick; before one it is false, and the dock that reads it isn't
  // shown.
  const right = picked === answer;
  // A double tap must not reach what has taken its button's place.
  const pointerEvents = useArrivalTouch(`${index} ${picked}`, DOUBLE_TAP_MS);
  // What came of it takes room from the answers: the right one stays in sight.
  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  // Runs when the scroll area is laid out, as happens when the dock below changes its height. An
  // open scene starts at the top. After a pick it goes to the end if the answer is in the lower
  // half: of four options, places 2 and 3 scroll and 0 and 1 don't.
  const showAnswer = () => {
    if (picked === null) page.current?.scrollTo({ y: 0, animated: false });
    else if (2 * options.indexOf(answer) >= options.length) page.current?.scrollToEnd();
  };

  // The scene is keyed by its id, so a new one mounts afresh and its entrances play again. Below
  // it stands one of three docks: a waiting panel when there is no hint, the hint or its button,
  // or the explanation after a pick.
  return (
    <View style={[boardStyles.fill, { pointerEvents }]}>
      <ScrollView ref={page} onLayout={showAnswer} style={styles.scroll} contentContainerStyle={styles.stage} showsVerticalScrollIndicator={false}>
        <View style={styles.top}>
          <ProgressDots n={items.length} idx={index} marks={marks.map((mark) => (mark ? C.green : C.red))} accent={accent} />
          {skin.streak && run >= 2 && (
            <Animated.View entering={fading}>
              <Text {...dense} style={styles.run}>
                {skin.streak(run)}
              </Text>
            </Animated.View>
          )}
        </View>
        <Animated.View key={id} entering={calm ? fading : FadeInRight.duration(240)} style={styles.scene}>
          <Animated.View style={[styles.card, roomy && styles.ticket, shaking]}>
            {roomy && <StageArt id={skin.game} lamp={`${accent}3D`} />}
            <View style={styles.headRow}>
              <Emoji e={emoji} size={skin.lettered ? 30 : 42} />
              <Text {...fitOne(0.7)} style={[styles.head, { color: accent }]}>
                {head}
              </Text>
              <SpeakerButton text={read} lang="en" tone="dark" />
            </View>
            {title && (
              <Text {...fitLines(2)} role="heading" style={[styles.title, roomy && styles.titleRoomy]}>
                {title}
              </Text>
            )}
            <Text {...fitLines(6)} style={[styles.text, roomy && styles.textRoomy, !title && styles.large, !title && roomy && styles.titleRoomy]}>
              {text}
            </Text>
          </Animated.View>
          {options.map((option, i) => {
            // Null as the pick leaves an option in its plain look.
            const state = optionState(option, picked, answer);
            // Both states get the green look, so the right option stands out whether or not it was
            // the one tapped.
            const isRight = state === 'correct' || state === 'reveal';
            const isWrong = state === 'wrong';
            // A lettered badge shows ✓ or ✗ in place of its letter once judged. The letters go up
            // to F, so a lettered skin can have six options at most.
            return (
              <Animated.View key={option} entering={calm ? fading : FadeInDown.delay(60 + 55 * i).duration(220)}>
                <OptionFx state={state} radius={90}>
                  <PressScale
                    accessibilityLabel={option}
                    disabled={picked !== null}
                    onPress={() => choose(option)}
                    style={[styles.option, roomy && styles.roomy, isRight && styles.right, isWrong && styles.wrong]}
                  >
                    {skin.lettered && (
                      <View style={[styles.badge, isRight && styles.badgeRight, isWrong && styles.badgeWrong]}>
                        <Text allowFontScaling={false} style={[styles.letter, (isRight || isWrong) && styles.white]}>
                          {isRight ? '✓' : isWrong ? '✗' : 'ABCDEF'[i]}
                        </Text>
                      </View>
                    )}
                    <Text {...fitLines(2)} style={[styles.label, !skin.lettered && styles.centred, isRight && styles.white, isWrong && styles.struck]}>
                      {option}
                    </Text>
                  </PressScale>
                </OptionFx>
              </Animated.View>
            );
          })}
        </Animated.View>
      </ScrollView>
      {picked === null && !hint && (
        <View style={[boardStyles.dock, styles.later, styles.waits, { backgroundColor: `${accent}33` }]}>
          {roomy ? <Text style={boardStyles.prompt}>One tap, and it’s locked in.</Text> : <GameIllustration id={skin.game} size={112} />}
        </View>
      )}
      {picked === null && hint && (
        <View style={[boardStyles.dock, styles.later, { backgroundColor: `${accent}33` }]}>
          {hinted.includes(index) ? (
            <Animated.View entering={fading}>
              <Text {...fitLines(3)} accessibilityLiveRegion="polite" style={boardStyles.prompt}>
                💡 DESI HINT: {hint}
              </Text>
            </Animated.View>
          ) : (
            <HintButton label="Need a hint?" accent={C.yellow} onPress={takeHint} />
          )}
        </View>
      )}
      {picked !== null && (
        <Animated.View entering={calm ? fading : FadeInUp.duration(220)} style={[boardStyles.dock, styles.reveal, { borderTopColor: right ? C.green : C.red }]}>
          <View accessible accessibilityLiveRegion="polite" style={styles.words}>
            <Text {...dense} style={[styles.tag, { color: right ? C.greenDark : C.redDark }]}>
              {right ? skin.tags.right : skin.tags.wrong}
            </Text>
            {!skin.lettered && (
              <Text {...fitLines(2)} style={styles.answer}>
                {answer}
              </Text>
            )}
            <Text {...fitLines(5)} style={styles.punch}>
              {reveal}
            </Text>
          </View>
          <View style={boardStyles.row}>
            <BoardButton label={index + 1 < items.length ? skin.next : skin.last} accessibilityLabel="Next" accent={C.green} onPress={next} />
          </View>
        </Animated.View>
      )}
      <ComboPraise combo={run} from={2} tone="light" style={styles.praise} />
    </View>
  );
}

/**
 * In a style list the later entry wins, which is why the roomy variants follow the plain ones. The
 * 140 of `later` and of `reveal` belong together: change both or the options shift at a pick. On a
 * short screen `later` shrinks well before the scroll area does, 1000 against 1.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 1, flexShrink: 1 },
  stage: { flexGrow: 1, gap: 6, paddingHorizontal: 14, paddingBottom: 10 },
  top: { minHeight: 26, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 4 },
  run: { fontFamily: F.black, fontSize: 13, color: C.orangeDark },
  scene: { flexGrow: 1, gap: 7 },
  card: { flexGrow: 1, justifyContent: 'center', gap: 5, paddingVertical: 8, paddingHorizontal: 14, borderRadius: 20, backgroundColor: C.ink },
  ticket: { gap: 8, padding: 18 },
  titleRoomy: { fontSize: 22, lineHeight: 28 },
  textRoomy: { fontSize: 17, lineHeight: 24 },
  headRow: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  head: { flex: 1, fontFamily: F.black, fontSize: 12, letterSpacing: 0.7 },
  title: { fontFamily: F.display, fontSize: 18.5, lineHeight: 23, color: C.white },
  text: { fontFamily: F.semi, fontSize: 15, lineHeight: 21, color: 'rgba(255,255,255,0.9)' },
  large: { fontFamily: F.heavy, fontSize: 18, lineHeight: 24, color: C.white },
  option: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderWidth: 2,
    borderBottomWidth: 4,
    borderColor: '#D9DFE2',
    borderRadius: 16,
    backgroundColor: C.white,
  },
  roomy: { minHeight: 54 },
  right: { borderColor: C.greenDark, backgroundColor: '#2F7F0E' },
  wrong: { borderColor: C.red, backgroundColor: '#FFE5E5' },
  badge: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14, backgroundColor: '#EDF0F1' },
  badgeRight: { backgroundColor: C.greenDark },
  badgeWrong: { backgroundColor: C.red },
  letter: { fontFamily: F.black, fontSize: 14, color: C.ink },
  white: { color: C.white },
  label: { flex: 1, fontFamily: F.heavy, fontSize: 15, lineHeight: 19, color: C.ink },
  centred: { textAlign: 'center' },
  struck: { color: C.redDark, textDecorationLine: 'line-through' },
  /** As high as what comes of an answer, so that nothing moves away from the finger. */
  later: { flexBasis: 140, flexGrow: 0, flexShrink: 1000, justifyContent: 'center' },
  waits: { alignItems: 'center', overflow: 'hidden' },
  reveal: { minHeight: 140, justifyContent: 'space-between', borderTopWidth: 4, backgroundColor: C.white },
  words: { gap: 3, paddingHorizontal: 4 },
  tag: { fontFamily: F.black, fontSize: 12, lineHeight: 16, letterSpacing: 0.7 },
  answer: { fontFamily: F.display, fontSize: 21, lineHeight: 26, color: C.ink },
  punch: { fontFamily: F.semi, fontSize: 15, lineHeight: 20, color: C.ink },
  praise: { top: 30 },
});
