import { lazy, Suspense, useEffect, useState } from 'react';
import { View } from 'react-native';
import type { GameTopic } from '@/games/catalogue/relatedGames';
import { afterSettle } from '@/nav/afterSettle';
import { SafePart } from '@/ui/SafePart';
import { RelatedEvents } from './RelatedEvents';
import type { Topic } from './relatedEvents';

const RelatedGames = lazy(async () => ({ default: (await import('./RelatedGames')).RelatedGames }));

/** Keeps the rail's place, so that the page doesn't jump when it comes. */
const ROOM = <View style={{ height: 210 }} />;

/** At the foot of a Buzz page: what its fans may play, and where they may meet. The games' code comes only now. */
export function BuzzRelatedPlay({ e }: { e: Topic & GameTopic }) {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    const settling = afterSettle(() => setReady(true));
    return () => settling.cancel();
  }, []);
  return (
    <>
      {ready ? (
        <SafePart source="buzz:games">
          <Suspense fallback={ROOM}>
            <RelatedGames e={e} />
          </Suspense>
        </SafePart>
      ) : (
        ROOM
      )}
      <RelatedEvents e={e} />
    </>
  );
}
