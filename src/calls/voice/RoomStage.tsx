import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import type { StagePerson, VoiceRoom } from './voiceRoom';
import { VoiceStage } from './VoiceStage';

interface RoomStageProps {
  /** Called once. */
  open: () => VoiceRoom;
  provider: string;
  title: string;
  onLeave: () => void;
  onAnswer?: (person: StagePerson) => void;
}

/** A voice room for as long as it is on screen. */
export function RoomStage({ open, provider, title, onLeave, onAnswer }: RoomStageProps) {
  const [room] = useState(open);
  const { ready, hand, ...shown } = useStore(room.store);
  const gone = useEffectEvent(onLeave);
  useEffect(() => {
    room.begin(() => gone());
    return room.close;
  }, [room]);
  return (
    <VoiceStage
      {...shown}
      provider={provider}
      title={title}
      onToggleMute={ready ? room.toggleMute : undefined}
      hand={hand}
      onToggleHand={room.toggleHand}
      onAnswer={onAnswer}
      onLeave={onLeave}
    />
  );
}
