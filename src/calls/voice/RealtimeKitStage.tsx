/*
 * Opens a hosted meeting inside `RoomStage`, keyed by token and `mic`, so that a change of either
 * mounts a new room instead of keeping the old one.
 */
import { createMeetingRoom } from './meetingRoom';
import { RoomStage } from './RoomStage';

interface RealtimeKitStageProps {
  authToken: string;
  title: string;
  mic?: boolean;
  onLeave: () => void;
}

export const RealtimeKitStage = ({ authToken, mic = true, ...stage }: RealtimeKitStageProps) => (
  <RoomStage key={`${authToken} ${mic}`} provider="Cloudflare RealtimeKit" open={() => createMeetingRoom({ authToken, mic })} {...stage} />
);
