/*
 * Opens a LiveKit room inside `RoomStage`. The token is the key because `RoomStage` opens its room
 * on mount alone, so a new token needs a fresh stage.
 */
import { createLiveKitRoom } from './liveKitRoom';
import { RoomStage } from './RoomStage';
import type { StagePerson } from './voiceRoom';

interface LiveKitStageProps {
  url: string;
  token: string;
  title: string;
  mic?: boolean;
  onLeave: () => void;
  onAnswer?: (person: StagePerson) => void;
}

export const LiveKitStage = ({ url, token, mic = true, ...stage }: LiveKitStageProps) => (
  <RoomStage key={token} provider="LiveKit" open={() => createLiveKitRoom({ url, token, mic })} {...stage} />
);
