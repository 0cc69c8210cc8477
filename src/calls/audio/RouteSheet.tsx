/*
 * Lists the outputs of a call as a radio group in a bottom sheet. It keeps no choice of its own:
 * the rows are drawn from the route state handed in, and a press goes back through setRoute. The
 * frame from useDraggedSheet is shared by the sheet and the rows, so a choice closes the sheet
 * through that frame.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CallIcon } from '@/art/CallIcon';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { CALL } from '../chrome/callColors';
import { ROUTE_ICON, ROUTE_LABEL } from './audioRoutes';
import type { AudioRouteState } from './useAudioRoute';

/**
 * Both the least height of a row and the step in the sheet's sum, so that the two change together.
 */
const ROW_H = 64;

/** The outputs that there are. */
export function RouteSheet({ state: { route, outputs, btName, setRoute }, onClose }: { state: AudioRouteState; onClose: () => void }) {
  // The second argument grows by one row for each output: three outputs make 120 + 3 * 64 = 312.
  const frame = useDraggedSheet(onClose, 120 + outputs.length * ROW_H);
  const head = (
    <Text role="heading" maxFontSizeMultiplier={1.3} style={styles.title}>
      Audio output
    </Text>
  );
  return (
    <BottomSheet sheet={frame} closeLabel="Close audio output picker" head={head} grabber={CALL.glass} style={styles.sheet}>
      <View role="radiogroup">
        {outputs.map((output) => {
          // Only a Bluetooth row can have a name of its own. With one, the word 'Bluetooth' moves
          // to a second line below it; without one, it is the name and the second line is left
          // out.
          const own = output === 'bluetooth' ? btName : null;
          const name = own ?? ROUTE_LABEL[output];
          const selected = output === route;
          return (
            <Pressable
              key={output}
              role="radio"
              aria-checked={selected}
              aria-label={selected ? `${name}, selected` : name}
              onPress={() => {
                haptic.tap();
                // The route is set before the sheet closes, and the row that is already selected
                // may be pressed too: it selects the same output again.
                setRoute(output);
                frame.close();
              }}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <View style={[styles.disc, selected && styles.chosen]}>
                <CallIcon name={ROUTE_ICON[output]} size={22} color={selected ? CALL.ink : CALL.white} />
              </View>
              <View style={styles.words}>
                <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.name}>
                  {name}
                </Text>
                {own && <Text style={styles.kind}>{ROUTE_LABEL.bluetooth}</Text>}
              </View>
              {selected && <CallIcon name="check" size={20} color={CALL.green} />}
            </Pressable>
          );
        })}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: '#12201F' },
  title: { paddingHorizontal: 18, paddingBottom: 8, fontFamily: F.display, fontSize: 20, color: CALL.white },
  row: { minHeight: ROW_H, flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 18 },
  pressed: { opacity: 0.7 },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center', backgroundColor: CALL.glass },
  chosen: { backgroundColor: CALL.white },
  words: { flex: 1, minWidth: 0 },
  name: { fontFamily: F.bold, fontSize: 16, color: CALL.white },
  kind: { fontFamily: F.medium, fontSize: 13, color: CALL.dim },
});
