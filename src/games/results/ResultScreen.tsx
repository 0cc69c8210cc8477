import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Aurora } from '@/games/shell/Aurora';
import { FocusScreen } from '@/ui/activity';
import { C } from '@/ui/tokens';
import { ResultActions, type ResultActionsProps } from './ResultActions';
import { ResultHero, type ResultHeroProps } from './ResultHero';

interface ResultScreenProps {
  hero: ResultHeroProps;
  actions: ResultActionsProps;
}

/** The end of any game: how it went, and what to do now. It fits one screen, and scrolls where text is very large. */
export function ResultScreen({ hero, actions }: ResultScreenProps) {
  const { top, bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState<number>();
  const share = hero.share ?? null;
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <Aurora palette={hero.outcome === 'lose' ? 'night' : 'brand'} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
        contentContainerStyle={[styles.column, { minHeight: height, paddingTop: top + 8, paddingBottom: bottom + 4 }]}
      >
        <ResultHero {...hero} />
        <ResultActions result={share} shareInCard={share !== null} {...actions} />
      </ScrollView>
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: C.night },
  column: { gap: 8, paddingHorizontal: 10, width: '100%', maxWidth: 560, alignSelf: 'center' },
});
