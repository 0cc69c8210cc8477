import { usePathname } from 'expo-router';
import { StyleSheet } from 'react-native';
import { CallVideo } from '@/platform/callVideo';
import { MiniVoice } from '../floating/MiniVoice';
import { MiniWindow } from '../floating/MiniWindow';
import { ReturnBar } from '../floating/ReturnBar';
import type { CallPeer } from './P2PCall';

interface MiniCallProps {
  peer: CallPeer;
  /** In place of the person's name. */
  title?: string;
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
const VOICE = { w: 300, h: 58 };

/** Where one only scrolls through posts. Everywhere else the top of the page is read, typed into or tapped. */
const OPEN_PAGES = ['', 'reels'];

/** A call while its people look at something else. */
export function MiniCall({ peer, title = `@${peer.name}`, stream, onMute, onEnd, onRestore, ...running }: MiniCallProps) {
  const full = !OPEN_PAGES.includes(usePathname().split('/')[1] ?? '');
  const label = `Call with ${title}. Tap to return.`;
  const bar = <ReturnBar startedAt={running.startedAt} status={running.status} tall={full && !!stream} onPress={onRestore} />;
  if (!stream) {
    return full ? (
      bar
    ) : (
      <MiniWindow {...VOICE} label={label} onTap={onRestore}>
        <MiniVoice name={peer.name} title={title} avatarUrl={peer.avatarUrl} {...running} onMute={onMute} onEnd={onEnd} />
      </MiniWindow>
    );
  }
  return (
    <>
      {bar}
      <MiniWindow key={full ? 'face' : 'window'} inStrip={full} {...(full ? FACE : VIDEO)} label={label} onTap={onRestore}>
        <CallVideo stream={stream} above style={StyleSheet.absoluteFill} />
      </MiniWindow>
    </>
  );
}
