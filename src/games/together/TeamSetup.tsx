/*
 * Shows the form for a team game: names, seconds, turns and language. It keeps no draft of its
 * own: the values come in through the wish, and each edit goes out as a partial change that the
 * parent must merge and pass back. Teams are known only by their place in the list, so removing
 * one moves those after it up, and they take over the colour and placeholder of their new place. A
 * new team gets the first default name that is not in use.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/art/Icon';
import { firstLetters } from '@/core/firstLetters';
import { Button3D } from '@/ui/Button3D';
import { dense, fitLines } from '@/ui/fitText';
import { KeyboardScreen } from '@/ui/keyboard';
import { C, F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { TypingInput } from '@/ui/TypingInput';
import type { TogetherGame } from '../catalogue/togetherGames';
import { GameIllustration } from '../play/art/GameIllustration';
import { StageArt } from '../play/art/StageArt';
import { Segmented } from '../rooms/lobby/Choice';
import { sameName } from '../roster/rosterRules';
import { howToPlay } from './how';
import { LANG_OPTIONS, type LangPick } from './langPacks';
import { teamColor } from './teamColors';
import { DEFAULT_TEAM_NAMES, TEAM_MAX, TEAM_MIN, TEAM_NAME_MAX } from './teamMatch';

export interface TeamWish {
  /**
   * A blank entry is allowed. The default name of its place then appears as the placeholder, and
   * also counts as taken when a new team looks for a free name.
   */
  teams: readonly string[];
  seconds: number;
  roundsPerTeam: number;
  /**
   * Stays as it is for the 'nhie-office' deck, where the language choice is not shown.
   */
  lang: LangPick;
}

interface TeamSetupProps {
  game: TogetherGame;
  wish: TeamWish;
  /**
   * Receives only the fields that changed. Replacing the whole wish with them would lose the rest.
   */
  onChange: (wish: Partial<TeamWish>) => void;
  onStart: () => void;
}

/**
 * The wish should hold one of these values, as the control offers no others: 45 is shown as "45
 * s".
 */
const SECONDS = [30, 45, 60, 90].map((value) => ({ value, label: `${value} s` }));
const ROUNDS = [1, 2, 3, 4, 5].map((value) => ({ value, label: String(value) }));
/**
 * The id is what goes into the wish; the script is only what the player reads on the button.
 */
const LANGUAGES = LANG_OPTIONS.map(({ id, script }) => ({ value: id, label: script }));

/** Of those who were removed, a name may be free again. */
const freeName = (teams: readonly string[]) => DEFAULT_TEAM_NAMES.find((name) => !teams.some((team, k) => sameName(team || DEFAULT_TEAM_NAMES[k]!, name))) ?? '';

/** Who plays, how long, and in which language. */
export function TeamSetup({ game, wish, onChange, onStart }: TeamSetupProps) {
  const { bottom } = useSafeAreaInsets();
  // From a window height of 800 the large art is shown above the text; below that a picture of 72
  // points beside the text leaves more room for the form.
  const roomy = useWindowDimensions().height >= 800;
  const { teams, seconds, roundsPerTeam, lang } = wish;
  const { who, rule } = howToPlay(game.id);
  // Builds a new list in which only place i differs, and cuts the typed name to the permitted
  // length. A cleared field stays blank and is not filled with the default, so a player can delete
  // the old name and type another.
  const rename = (i: number, name: string) => onChange({ teams: teams.map((old, k) => (k === i ? firstLetters(name, TEAM_NAME_MAX) : old)) });
  return (
    <KeyboardScreen
      footer={
        <View style={[styles.footer, { paddingBottom: Math.max(bottom, 8) }]}>
          <Button3D size="lg" label="Start the night ▶" onPress={onStart} />
        </View>
      }
      contentContainerStyle={styles.page}
      showsVerticalScrollIndicator={false}
    >
      {roomy && <StageArt id={game.id} lamp="rgba(255,255,255,0.1)" />}
      <View style={styles.hero}>
        {!roomy && <GameIllustration id={game.id} emoji={game.emoji} size={72} />}
        <View style={styles.words}>
          <Text {...fitLines(2)} style={styles.desc}>
            {game.desc}
          </Text>
          <Text {...dense} style={styles.rule}>
            {who} {rule}
          </Text>
        </View>
      </View>
      {teams.map((name, i) => (
        <View key={i} style={styles.team}>
          <View style={[styles.dot, { backgroundColor: teamColor(i) }]} />
          <TypingInput aria-label={`Name of team ${i + 1}`} placeholder={DEFAULT_TEAM_NAMES[i]} placeholderTextColor="rgba(255,255,255,0.6)" value={name} onChangeText={(typed) => rename(i, typed)} maxFontSizeMultiplier={1.2} selectTextOnFocus style={styles.name} />
          {teams.length > TEAM_MIN && (
            <PressScale accessibilityLabel={`Remove ${name || DEFAULT_TEAM_NAMES[i]}`} onPress={() => onChange({ teams: teams.filter((_, k) => k !== i) })} style={styles.remove}>
              <Icon name="close" size={18} color={C.white} />
            </PressScale>
          )}
        </View>
      ))}
      {teams.length < TEAM_MAX && (
        <PressScale onPress={() => onChange({ teams: [...teams, freeName(teams)] })} style={styles.add}>
          <Text {...dense} style={styles.addText}>
            + One more team
          </Text>
        </PressScale>
      )}
      <Text {...dense} style={styles.label}>
        SECONDS A TURN
      </Text>
      <Segmented label="Seconds a turn" value={seconds} options={SECONDS} onChange={(value) => onChange({ seconds: value })} />
      <Text {...dense} style={styles.label}>
        TURNS FOR EACH TEAM
      </Text>
      <Segmented label="Turns for each team" value={roundsPerTeam} options={ROUNDS} onChange={(value) => onChange({ roundsPerTeam: value })} />
      {game.deck !== 'nhie-office' && (
        <>
          <Text {...dense} style={styles.label}>
            LANGUAGE
          </Text>
          <Segmented label="Language" value={lang} options={LANGUAGES} onChange={(value) => onChange({ lang: value })} />
        </>
      )}
    </KeyboardScreen>
  );
}

/**
 * The zero minimum width lets a name field or a description shrink within its row, so that long
 * text does not push its neighbours out. The page and the footer share the same maximum width and
 * side padding, which keeps the start button in line with the form on wide screens.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, width: '100%', maxWidth: 560, alignSelf: 'center', gap: 8, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 20 },
  hero: { flexDirection: 'row', alignItems: 'center', gap: 14, marginBottom: 4 },
  words: { flex: 1, minWidth: 0, gap: 3 },
  desc: { fontFamily: F.display, fontSize: 19, lineHeight: 23, color: C.white },
  rule: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: 'rgba(255,255,255,0.82)' },
  team: { minHeight: 50, flexDirection: 'row', alignItems: 'center', gap: 10, paddingLeft: 14, borderRadius: radius.md, backgroundColor: 'rgba(255,255,255,0.09)' },
  dot: { width: 18, height: 18, borderRadius: 9, borderWidth: 2, borderColor: C.white },
  name: { flex: 1, minWidth: 0, height: 50, fontFamily: F.heavy, fontSize: 17, color: C.white },
  remove: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  add: { minHeight: 46, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md, borderWidth: 2, borderStyle: 'dashed', borderColor: 'rgba(255,255,255,0.35)' },
  addText: { fontFamily: F.heavy, fontSize: 15, color: C.white },
  label: { marginTop: 6, fontFamily: F.black, fontSize: 11.5, letterSpacing: 0.9, color: '#FFD25A' },
  footer: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 16, paddingTop: 8, backgroundColor: 'rgba(10,18,21,0.94)' },
});
