import { usePathname } from 'expo-router';
import { StyleSheet } from 'react-native';
import { gameOfRoomPath, isRoomGame } from '@/nav/roomGames';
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
/** A face within the strip at the top. */
const FACE = { w: 44, h: 44 };
const VOICE = { w: 264, h: 58 };

const PLAY_PAGES = new Set(['play', 'play-section', 'play-search', 'play-deck', 'arcade', 'minigames', 'puzzles', 'life', 'together', 'games']);

/** Whether people play there, or choose what: every corner of such a page is read or tapped. */
function isPlayed(path: string): boolean {
  const first = path.split('/')[1] ?? '';
  return PLAY_PAGES.has(first) || isRoomGame(gameOfRoomPath(first));
}

/** A call while its people look at something else. */
export function MiniCall({ peer, label = `Call with @${peer.name}. Tap to return.`, stream, onMute, onEnd, onRestore, ...running }: MiniCallProps) {
  const playing = isPlayed(usePathname());
  const bar = <ReturnBar startedAt={running.startedAt} status={running.status} tall={playing && !!stream} onPress={onRestore} />;
  if (!stream) {
    return playing ? (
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
      <MiniWindow key={playing ? 'face' : 'window'} inStrip={playing} {...(playing ? FACE : VIDEO)} label={label} onTap={onRestore}>
        <CallVideo stream={stream} above style={StyleSheet.absoluteFill} />
      </MiniWindow>
    </>
  );
}
