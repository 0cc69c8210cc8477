/*
 * Explains the game in three numbered steps and offers two ways on: making a card, or putting it
 * off. It keeps no state and doesn't hide itself; the parent has to stop rendering it after either
 * choice. It is memoised, which pays off as long as the handlers passed in stay the same.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FireGlyph, LaughGlyph, RoastBlob } from '@/art/RoastBlob';
import { Button3D } from '@/ui/Button3D';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F, minTouch, radius, typo } from '@/ui/tokens';

interface HowItWorksProps {
  onAdd: () => void;
  onLater: () => void;
  /**
   * Runs when a finger lands on the main button, before `onAdd`, and also when that touch turns
   * into a scroll. It may therefore run several times without a press following, and should only
   * do work that is harmless to repeat, such as prefetching.
   */
  onPressIn?: () => void;
}

/**
 * Built once, so the icon elements are shared by all renders. The title is the React key and must
 * be unique. The figures in the texts are plain words, so a change to the daily numbers has to be
 * made here too.
 */
const STEPS = [
  { icon: <RoastBlob size={34} mood="calm" />, title: 'Every day you get 10 people', body: 'Picked by what makes you laugh: topics, memes, cricket, movies, office life. Never by looks.' },
  { icon: <FireGlyph size={34} />, title: 'Roast their card, not them', body: 'Tap Laughed or Roast this on an answer. 5 roasts a day. Names stay hidden.' },
  { icon: <LaughGlyph size={34} />, title: 'Reply once each and you both see who it is', body: 'Then say hi and become friends. Report or block any time.' },
];

/** Tells a newcomer what this is, and asks for a card of their own. */
export const HowItWorks = memo(function HowItWorks({ onAdd, onLater, onPressIn }: HowItWorksProps) {
  // The step number comes from the position in `STEPS`, so reordering the entries renumbers them.
  return (
    <View accessibilityRole="summary" style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        How Roast Match works
      </Text>
      {STEPS.map((step, i) => (
        <Step key={step.title} n={i + 1} {...step} />
      ))}
      <View onTouchStart={onPressIn}>
        <Button3D label="MAKE MY ROAST CARD" accessibilityLabel="Make my Roast Card" onPress={onAdd} />
      </View>
      <PressScale accessibilityRole="button" accessibilityLabel="Got it, maybe later" onPress={onLater} style={styles.later}>
        <Text style={styles.body}>Got it, maybe later</Text>
      </PressScale>
    </View>
  );
});

/**
 * `accessible` makes the whole row one stop for a screen reader, which reads the joined label in
 * place of the separate texts.
 */
function Step({ n, icon, title, body }: { n: number; icon: ReactNode; title: string; body: string }) {
  return (
    <View accessible accessibilityLabel={`Step ${n}. ${title}. ${body}`} style={styles.step}>
      <View style={styles.disc}>{icon}</View>
      <View style={styles.words}>
        <Text style={styles.name}>
          {n}. {title}
        </Text>
        <Text style={styles.body}>{body}</Text>
      </View>
    </View>
  );
}

/**
 * `words` takes the width left beside the disc, and `minWidth: 0` lets long text wrap there.
 */
const styles = StyleSheet.create({
  card: { gap: 14, padding: 16, borderRadius: radius.xl, backgroundColor: C.ink2 },
  title: { fontFamily: F.display, fontSize: 21, lineHeight: 27, color: C.white },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  disc: { width: 52, height: 52, borderRadius: 26, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255,255,255,0.08)' },
  words: { flex: 1, minWidth: 0, gap: 2 },
  name: { ...typo.captionStrong, fontSize: 15, lineHeight: 20, color: C.white },
  body: { ...typo.caption, color: 'rgba(255,255,255,0.72)' },
  later: { minHeight: minTouch, alignItems: 'center', justifyContent: 'center' },
});
