import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '@/art/Icon';
import { withRoomGate } from '@/games/rooms/entry/withRoomGate';
import { HowToPlaySheet } from '@/games/rooms/lobby/HowToPlaySheet';
import { RoomPage } from '@/games/rooms/page/RoomPage';
import { stopSpeaking } from '@/games/shell/voice/readAloud';
import { useShake } from '@/motion/useShake';
import { sheet } from '@/ui/layers/sheetQueue';
import { useCallerVoice } from './callerVoice';
import { hostMenu } from './hostMenu';
import { LAMP } from './lamp';
import { TAMBOLA_RULES } from './tambolaHow';
import { TambolaPlay } from './TambolaPlay';
import { TambolaResult } from './TambolaResult';
import { TambolaSettings } from './TambolaSettings';
import { useTambolaRoom } from './useTambolaRoom';

export const TambolaRoomScreen = withRoomGate('tambola', Room);

function Room() {
  const { style: shaking, shake } = useShake();
  const live = useTambolaRoom(shake);
  const { room, isHost, code, send, play } = live;
  const { voice, setVoice } = useCallerVoice();
  const toggleVoice = () => {
    if (voice) stopSpeaking();
    setVoice(!voice);
  };
  const [how, setHow] = useState(false);
  const [showBoard, setShowBoard] = useState(true);

  const moreMenu = () =>
    sheet.actions({
      title: 'Tambola',
      options: [
        { label: 'How to play', icon: 'question', onPress: () => setHow(true) },
        { label: showBoard ? 'Hide called numbers' : 'Show called numbers', icon: showBoard ? 'eye-off' : 'eye', onPress: () => setShowBoard((on) => !on) },
        ...(isHost && room ? [{ label: 'Host controls', icon: 'crown' as const, onPress: () => hostMenu(room, play, () => send({ type: 'end' })) }] : []),
      ],
    });

  return (
    <RoomPage
      live={live}
      emoji="🎱"
      rules={TAMBOLA_RULES}
      lamp={LAMP}
      ground="#120E1E"
      sub={room?.phase === 'playing' ? `${code} · ${room.players.length} PLAYING` : undefined}
      icons={
        <>
          <Pressable role="switch" aria-label="Caller’s voice" aria-checked={voice} onPress={toggleVoice} style={styles.icon}>
            <Icon name={voice ? 'speaker' : 'speaker-off'} size={22} color="#FFFFFF" />
          </Pressable>
          <Pressable role="button" aria-label="More" onPress={moreMenu} style={styles.icon}>
            <Icon name="more" size={23} color="#FFFFFF" />
          </Pressable>
        </>
      }
      lobby={{ minPlayers: 2, maxPlayers: 50, children: room && <TambolaSettings settings={room.settings} mayChange={isHost} send={send} /> }}
      result={(leave) => <TambolaResult live={live} onLeave={leave} />}
      counts
    >
      <Animated.View style={[styles.fill, shaking]}>
        <TambolaPlay live={live} showBoard={showBoard} />
      </Animated.View>
      <HowToPlaySheet open={how} onClose={() => setHow(false)} rules={TAMBOLA_RULES} />
    </RoomPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
