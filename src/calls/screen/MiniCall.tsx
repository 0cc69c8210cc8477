import { usePathname } from 'expo-router';
import { StyleSheet } from 'react-native';
import { isTable } from '@/nav/roomGames';
import { CallVideo } from '@/platform/callVideo';
import { MiniVoice } from '../floating/MiniVoice';
import { MiniWindow } from '../floating/MiniWindow';
import { ReturnBar } from '../floating/ReturnBar';
import type { CallPeer } from './P2PCall';

interface MiniCallProps {
  peer: CallPeer;
  /** What the window says of itself. */
  label?: string;
  /** The other side's picture, while there is one. */
  stream: MediaStream | null;
  startedAt: number | null;
  status: string;
  muted: boolean;
  onMute: () => void;
  onEnd: () => void;
  onRestore: () => void;
}

const VIDEO = { w: 110, h: 160 };
/** Beside a board or a squad. */
const SMALL_VIDEO = { w: 72, h: 104 };
const VOICE = { w: 264, h: 58 };

/** Here the names of squads and the way into one stand where the window would rest. */
const SQUAD_PAGES = ['/play', '/play-section/live', '/squad'];

/** A call while its people look at something else. */
export function MiniCall({ peer, label = `Call with @${peer.name}. Tap to return.`, stream, onMute, onEnd, onRestore, ...running }: MiniCallProps) {
  const path = usePathname();
  const playing = isTable(path);
  const low = SQUAD_PAGES.includes(path);
  const bar = <ReturnBar startedAt={running.startedAt} status={running.status} onPress={onRestore} />;
  if (!stream) {
    return playing || low ? (
      bar
    ) : (
      <MiniWindow {...VOICE} label={label} onTap={onRestore}>
        <MiniVoice name={peer.name} avatarUrl={peer.avatarUrl} {...running} onMute={onMute} onEnd={onEnd} />
      </MiniWindow>
    );
  }
  return (
    <>
      {bar}
      <MiniWindow key={low ? 'low' : 'high'} low={low} {...(playing || low ? SMALL_VIDEO : VIDEO)} label={label} onTap={onRestore}>
        <CallVideo stream={stream} above style={StyleSheet.absoluteFill} />
      </MiniWindow>
    </>
  );
}
