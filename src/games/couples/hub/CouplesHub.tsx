/*
 * Shows the couples games behind their gate, grouped by mood. Hub holds the chosen way to play,
 * null until someone picks one; Hero shows and changes it, and the tiles' links carry it on. With
 * ROOMS_OPEN off, neither the choice nor the code field is drawn, so the mode stays null.
 */
import { useMemo, useState } from 'react';
import { Text, View } from 'react-native';
import { isMinor } from '@/core/people/ageGate';
import { COUPLES_HUB_GAMES } from '@/games/catalogue/couplesTiles';
import { GameGridList } from '@/games/play/grid/GameGridList';
import { GridTop } from '@/games/play/grid/GridTop';
import { FocusScreen } from '@/ui/activity';
import { KeyboardAvoid } from '@/ui/keyboard';
import { CouplesGate } from '../kit/CouplesGate';
import { lightHaptic } from '../kit/feel';
import { COUPLES_MOODS, type CouplesMode, gamesByMood, startHref } from '../registry';
import { ROOMS_OPEN } from '../roomsOpen';
import { Hero } from './Hero';
import { JoinCode } from './JoinCode';
import { useHubStyles } from './useHubStyles';

/** `/couples` */
export const CouplesHub = () => (
  <CouplesGate>
    <Hub />
  </CouplesGate>
);

function Hub() {
  const s = useHubStyles();
  const minor = isMinor();
  const [mode, setMode] = useState<CouplesMode | null>(null);
  const groups = useMemo(() => {
    // Tiles marked soon are left out. The ids here begin with couples-, which the registry's ids
    // lack.
    const tiles = new Map(COUPLES_HUB_GAMES.filter(({ soon }) => !soon).map((tile) => [tile.id, tile]));
    // Gives a list of one or none, so flatMap drops a game without a tile instead of leaving a
    // hole.
    const tileOf = (id: string) => {
      const tile = tiles.get(`couples-${id}`);
      return tile ? [{ ...tile, href: startHref(id, mode ?? undefined) }] : [];
    };
    return COUPLES_MOODS.map(({ mood: key, title, sub }) => ({ key, title, sub, games: gamesByMood(key, minor).flatMap(({ id }) => tileOf(id)) }));
  }, [minor, mode]);
  // Counts the listed tiles, so a game under two moods would count twice.
  const count = groups.reduce((sum, { games }) => sum + games.length, 0);

  const choose = (chosen: CouplesMode) => {
    lightHaptic();
    setMode(chosen);
  };
  return (
    <FocusScreen style={s.page}>
      <KeyboardAvoid style={s.fill}>
        <GameGridList
          groups={groups}
          header={
            <>
              <GridTop title="Couples" count={count} />
              <Hero mode={mode} onMode={choose} />
            </>
          }
          footer={
            <View style={s.footer}>
              {ROOMS_OPEN && <JoinCode />}
              <Text style={s.note}>For partners who are already together. Private: skip any card, nothing is posted.</Text>
            </View>
          }
        />
      </KeyboardAvoid>
    </FocusScreen>
  );
}
