import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Aurora } from '@/games/shell/Aurora';
import { FocusScreen, useNavFocused } from '@/ui/activity';
import { useToasts } from '@/ui/layers/toastStore';
import { C, radius } from '@/ui/tokens';
import { ResultActions, type ResultActionsProps } from './ResultActions';
import { ResultHero, type ResultHeroProps } from './ResultHero';

interface ResultScreenProps {
  hero: ResultHeroProps;
  actions: ResultActionsProps;
  /** What happened, one by one: under the buttons, its start in sight. */
  recap?: ReactNode;
}

const PEEK = 44;
/** The last words stand clear of a line on the connection. */
const FOOT = 10;

/** The end of any game: how it went, and what to do now. It fits one screen, and scrolls where text is very large. */
export function ResultScreen({ hero, actions, recap }: ResultScreenProps) {
  const { top, bottom: inset } = useSafeAreaInsets();
  const bottom = Math.max(inset, FOOT);
  // The window's, until it is measured: nothing jumps into place.
  const [height, setHeight] = useState(useWindowDimensions().height);
  const room = height - top - bottom - 12 - (recap ? PEEK : 0);
  // The height that was too little: in no more than that, what helped isn't taken back.
  const [tight, setTight] = useState(0);
  const share = hero.share ?? null;
  const focused = useNavFocused();
  useEffect(() => {
    if (!focused) return;
    // A badge that was earned must not cover how it went.
    useToasts.setState({ low: true });
    return () => useToasts.setState({ low: false });
  }, [focused]);
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      <Aurora palette={hero.outcome === 'lose' ? 'night' : 'brand'} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
        contentContainerStyle={[styles.page, { paddingTop: top + 8, paddingBottom: bottom + 4 }]}
      >
        <View style={[styles.column, { minHeight: room }]} onLayout={({ nativeEvent: { layout } }) => layout.height > room + 1 && setTight(height)}>
          <ResultHero {...hero} crowded={height <= tight} />
          <ResultActions result={share} shareInCard={share !== null} {...actions} />
        </View>
        {recap && <View style={styles.recap}>{recap}</View>}
      </ScrollView>
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: C.night },
  page: { gap: 8, paddingHorizontal: 10, width: '100%', maxWidth: 560, alignSelf: 'center' },
  column: { gap: 8 },
  recap: { marginBottom: 8, padding: 14, borderRadius: radius.lg, backgroundColor: 'rgba(255,255,255,0.08)' },
});
