/*
 * Shows a college's strip and keeps the sheet for joining or leaving a tribe beside it. Both read
 * the same loaded data, with fallbacks until it arrives, and both of the sheet's actions go
 * through alone and then save.
 */
import { useState } from 'react';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { useAlone } from '@/ui/useAlone';
import { BUZZ_ADDA_LABELS } from '../../adda/addaLabels';
import { AddaStrip } from '../../adda/AddaStrip';
import { JoinTribeSheet } from '../../adda/JoinTribeSheet';
import { ZereZaz } from '../../ZereZaz';

/**
 * The slug is part of the key, so each college has its own cache entry.
 */
export const addaKey = (slug: string): string => `buzz:adda:${slug}`;

/** A college's crowd, and the way into one of its tribes. */
export function CampusStrip({ slug, name }: { slug: string; name: string }) {
  const { data, silent } = useLoad(addaKey(slug), () => ZereZaz.header(slug));
  const [joining, setJoining] = useState(false);
  const onJoinTribe = () => setJoining(true);
  const { alone } = useAlone();
  // The sheet closes after send succeeds, and silent runs last. When send fails, the sheet stays
  // open under an error toast, so the choice can be tried again.
  const save = async (send: () => Promise<unknown>) => {
    try {
      await send();
      setJoining(false);
      await silent();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'That did not work. Try again.'));
    }
  };
  return (
    <>
      <AddaStrip
        slug={slug}
        name={name}
        live={data?.live ?? false}
        tribe={data?.tribe ?? null}
        streak={data?.streak ?? null}
        labels={BUZZ_ADDA_LABELS}
        onJoin={onJoinTribe}
      />
      <JoinTribeSheet
        open={joining}
        labels={BUZZ_ADDA_LABELS}
        initial={data?.tribe.mine ?? null}
        onClose={() => setJoining(false)}
        onJoin={(department, year) => void alone(() => save(() => ZereZaz.joinTribe(slug, department, year)))}
        onLeave={() => void alone(() => save(() => ZereZaz.leaveTribe(slug)))}
      />
    </>
  );
}
