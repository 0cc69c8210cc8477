/*
 * Covers the game while it is paused and collects the consent of both to go on. v.resume lists who
 * has tapped resume; this screen adds to it by a frame and stays up until the room changes. Either
 * one may end the game from here.
 */
import { Text, View } from 'react-native';
import { Btn } from '../kit/Btn';
import { Hand } from '../kit/Hand';
import { cpPlay } from '../kit/sounds';
import { useCT, useSSheet } from '../kit/theme';
import { Curtain } from './Curtain';
import { type CouplesRoomContext, nameOf } from './roomContext';

export function Paused({ v, myId, pname, tx }: CouplesRoomContext) {
  const s = useSSheet();
  const { rose } = useCT();
  // Taken from the room, so the button is disabled once the tap has been registered there. While
  // it is false, an entry in v.resume has to be the partner's, and the line saying they are ready
  // relies on that.
  const ready = v.resume.includes(myId);
  const who = v.pausedBy === myId ? 'You' : nameOf(v, v.pausedBy);
  const resume = () => {
    cpPlay('tap');
    tx({ type: 'resume' });
  };
  return (
    <Curtain>
      <View style={{ alignSelf: 'center' }}>
        <Hand size={44} color={rose} />
      </View>
      <Text role="heading" style={[s.title, s.centred]}>{`${who} paused. Take a breath.`}</Text>
      <Text style={[s.body, s.centred]}>Check in with each other. No explanations needed. The game carries on only when you both tap resume.</Text>
      {!ready && v.resume.length > 0 && <Text style={[s.body, s.centred, { color: rose }]}>{`${pname} is ready when you are.`}</Text>}
      <Btn label={ready ? `Waiting for ${pname}…` : 'We’re good, resume'} disabled={ready} onPress={resume} />
      <Btn kind="ghost" label="End the game" onPress={() => tx({ type: 'end' })} />
    </Curtain>
  );
}
