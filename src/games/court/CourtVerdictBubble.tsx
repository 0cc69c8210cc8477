/*
 * Shows a court verdict as a chat bubble: a small, still card with a share button below it. Both
 * are fed from the same copied record.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { CourtVerdictBubbleProps } from '@/chat/kit/courtVerdictBubble';
import { ShareResultButton } from '@/games/results/ShareResultButton';
import { inviteUrl } from '@/games/rooms/roomLinks';
import { type CourtVerdict, verdictShare } from './verdict';
import { VerdictCard } from './VerdictCard';

/**
 * Copies the named fields alone, so extras on the message such as its code stay out. skipped is
 * not among them either, and VerdictCard then takes it as false.
 */
export const toVerdictData = (record: CourtVerdict): CourtVerdict => {
  const { accused, crime, verdict, reason, guilty, notGuilty, meter, punished, punishment, emoji } = record;
  return { accused, crime, verdict, reason, guilty, notGuilty, meter, punished, punishment, emoji };
};

/**
 * 280 wide, but never wider than its parent.
 */
const column = { width: 280, maxWidth: '100%', gap: 6 } as const;

/** A verdict in the chat of the group that passed it. */
export const CourtVerdictBubble = memo(function CourtVerdictBubble({ meta }: CourtVerdictBubbleProps) {
  const data = toVerdictData(meta);
  return (
    <View style={column}>
      <VerdictCard data={data} compact animate={false} />
      <ShareResultButton result={verdictShare(data, inviteUrl('court', meta.code))} label="Share verdict 📸" tone="white" />
    </View>
  );
});
