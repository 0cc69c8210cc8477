/*
 * Draws the hub's picture and title and, while ROOMS_OPEN is on, the choice between the ways to
 * play. It keeps no state: mode comes from the hub, and a press only reports the chosen id through
 * onMode, after which the hub renders it again with the new mode.
 */
import { Text, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { dense, fitLines } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { COUPLES_WAYS, type CouplesMode } from '../registry';
import { ROOMS_OPEN } from '../roomsOpen';
import { ON_THE_ROOF, ROOFTOP } from '../kit/rooftop';
import { useHubStyles } from './useHubStyles';

export function Hero({ mode, onMode }: { mode: CouplesMode | null; onMode: (mode: CouplesMode) => void }) {
  const s = useHubStyles();
  // With mode null no radio is checked and the last line asks for a way first; after a choice it
  // points to the games. PressScale's own feedback is set to none, since the hub's choose already
  // gives the haptic.
  return (
    <View style={s.hero}>
      <Image source={ROOFTOP} contentFit="cover" contentPosition={ON_THE_ROOF} style={s.roof} {...HIDDEN_ART} />
      <View style={s.heroWords}>
        <Text {...fitLines(2)} role="heading" style={s.heroTitle}>
          Games for the two of you
        </Text>
        {ROOMS_OPEN && (
          <View accessibilityRole="radiogroup" accessibilityLabel="How do you play?" style={s.modes}>
            {COUPLES_WAYS.map(({ mode: id, title, line }) => (
              <PressScale key={id} feedback="none" accessibilityRole="radio" accessibilityLabel={`${title}. ${line}`} aria-checked={id === mode} onPress={() => onMode(id)} style={[s.mode, id === mode && s.modeOn]}>
                <Text {...fitLines(2)} style={[s.modeTitle, id === mode && s.modeOnText]}>
                  {title}
                </Text>
                <Text {...fitLines(2)} style={[s.modeLine, id === mode && s.modeOnText]}>
                  {line}
                </Text>
              </PressScale>
            ))}
          </View>
        )}
        <Text {...dense} style={s.heroSub}>
          {ROOMS_OPEN ? (mode ? 'Now pick a game below.' : 'Pick how you’re playing, then a game.') : 'One phone, passed between you. Pick a game.'}
        </Text>
      </View>
    </View>
  );
}
