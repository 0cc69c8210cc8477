import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { useNavFocused } from '@/ui/activity';
import { useCallStore } from '../callStore';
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
  const [over, setOver] = useState(false);
  const inFront = useNavFocused();
  const leave = useEffectEvent(onLeave);
  const calling = useCallStore(({ session, ended }) => session !== null && !ended);
  const overheard = calling && ready && !shown.muted;
  useEffect(() => {
    room.begin(() => setOver(true));
    return room.close;
  }, [room]);
  // Going back from under another screen, say a call, would close that one.
  useEffect(() => {
    if (over && inFront) leave();
  }, [over, inFront]);
  // What is said on a call isn't for the room.
  useEffect(() => {
    if (overheard) room.toggleMute();
  }, [overheard, room]);
  return (
    <VoiceStage
      {...shown}
      provider={provider}
      title={title}
      note={calling ? "You're on a call, so the room can't hear you." : undefined}
      onToggleMute={ready && !calling ? room.toggleMute : undefined}
      hand={hand}
      onToggleHand={room.toggleHand}
      onAnswer={onAnswer}
      onLeave={onLeave}
    />
  );
}
