import { Suspense } from 'react';
import { View } from 'react-native';
import { hasScreen } from '@/nav/knownScreens';
import { SafePart } from '@/ui/SafePart';
import { AfterPaint } from './AfterPaint';
import { HOME_PARTS } from './shelves/homeParts';

/** After how many posts the shelves stand: they come late, and move nobody's joke from under their eyes. */
export const POSTS_BEFORE_SHELVES = 2;

/** What else goes on, among the posts. */
export const HomeShelves = () => (
  <AfterPaint>
    <View style={{ paddingTop: 20 }}>
      {HOME_PARTS.shelves.map(
        ({ key, Shelf, opens, atOnce }) =>
          !atOnce &&
          hasScreen(opens) && (
            <SafePart key={key} source={`shelf:${key}`}>
              <Suspense fallback={null}>
                <Shelf />
              </Suspense>
            </SafePart>
          ),
      )}
    </View>
  </AfterPaint>
);
