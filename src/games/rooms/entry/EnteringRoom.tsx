import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FocusScreen } from '@/ui/activity';
import { G } from '../lobby/gameLook';
import { RoomBackdrop } from '../lobby/RoomBackdrop';
import { RoomLoading } from './RoomLoading';

interface EnteringRoomProps {
  /** A table of one's own has none to show. */
  code?: string;
  lamp?: string;
  ground?: string;
}

/** What a room's screen is until the room has shown itself. */
export function EnteringRoom({ code, lamp, ground = G.bgBottom }: EnteringRoomProps) {
  const { top } = useSafeAreaInsets();
  return (
    <FocusScreen statusBar="light" style={{ backgroundColor: ground }}>
      <RoomBackdrop lamp={lamp} />
      <RoomLoading code={code} paddingTop={top + 64} />
    </FocusScreen>
  );
}
