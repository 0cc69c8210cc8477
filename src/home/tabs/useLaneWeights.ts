import { useMemo, useState } from 'react';
import { useSession } from '@/core/session/SessionProvider';
import { ageBandOf, laneWeights, type LaneWeights } from './lanes';
import { usePersonalisedRecs } from '@/core/people/personalisedRecs';

/** What the signed-in user leans to, by their topics and age. */
export function useLaneWeights(): LaneWeights {
  const { me } = useSession();
  const [now] = useState(Date.now);
  const consent = usePersonalisedRecs(({ on }) => on);
  // As one text: an equal list read again is no change.
  const tags = me?.roast_tags.join(',') ?? '';
  const birth = me?.birth_date ?? null;
  return useMemo(
    () => laneWeights({ consent, tags: tags ? tags.split(',') : [], ageBand: ageBandOf(birth, now) }),
    [consent, tags, birth, now],
  );
}
