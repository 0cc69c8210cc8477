/*
 * Shows the live camera at the door, or a message when it can't be used. Permission is asked for
 * on mount, and its answer, the browser's ability and camera errors together choose between
 * message and picture. Codes read go straight to `onCode`; nothing is filtered or remembered here.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { UIGlyph } from '@/art/UIGlyph';
import { askCamera, cameraPermission, canScanCodes, LiveCamera } from '@/platform/camera';
import type { Permission } from '@/platform/permission';
import { openAppSettings } from '@/platform/browser';
import { dense } from '@/ui/fitText';
import { useAppActive, useScreenFocused } from '@/ui/screenHooks';
import { PressScale } from '@/ui/touch/PressScale';
import { F, minTouch, radius } from '@/ui/tokens';
import { M } from '../kit/planPalette';

/** Looks for tickets while somebody looks at it; else it says why it can't. */
export function DoorCamera({ onCode }: { onCode: (text: string) => void }) {
  // Null until the first answer; meanwhile the box is empty but keeps its height, so the page
  // doesn't jump.
  const [permission, setPermission] = useState<Permission | null>(null);
  // Nothing sets this back, so after an error the message stays until the component is mounted
  // anew.
  const [broken, setBroken] = useState(false);
  const appActive = useAppActive();
  // When either is false the live camera is unmounted, while the frame over it stays.
  const inFront = [useScreenFocused(), appActive].every(Boolean);
  const ask = () => void askCamera().then(setPermission);
  useEffect(() => {
    // Where codes can't be read, nobody is asked for a camera that would be of no use.
    if (canScanCodes) ask();
  }, []);

  // Compared with `false` on purpose: no answer yet gives undefined, which must not count as a
  // refusal.
  const refused = permission?.granted === false;
  // Back from the phone's settings, the answer may be another one.
  useEffect(() => {
    // Reads the permission without asking for it. This also runs right after a refusal, but
    // another refusal leaves both dependencies as they were, so it doesn't loop.
    if (refused && appActive) void cameraPermission().then(setPermission);
  }, [refused, appActive]);
  // The first reason that fits wins, and `false` at the end means the camera can be shown.
  const trouble = !canScanCodes
    ? "This browser can't read QR codes. Type the ticket code below."
    : broken
      ? "The camera didn't open. Type the ticket code below."
      : refused && 'Quipzy needs the camera to scan tickets. You can type the code instead.';
  // After a refusal the button asks again if the system still allows that; otherwise only the
  // phone's settings can change the answer.
  return (
    <View style={styles.box}>
      {trouble ? (
        <View style={styles.message}>
          <UIGlyph name="camera" size={34} color={M.sub} />
          <Text {...dense} style={styles.text}>
            {trouble}
          </Text>
          {refused && (
            <PressScale role="button" onPress={permission.canAskAgain ? ask : () => void openAppSettings()} style={styles.allow}>
              <Text {...dense} style={styles.allowText}>
                {permission.canAskAgain ? 'Allow camera' : 'Open settings'}
              </Text>
            </PressScale>
          )}
        </View>
      ) : (
        permission && (
          <>
            {inFront && <LiveCamera style={StyleSheet.absoluteFill} onCode={onCode} onError={() => setBroken(true)} />}
            <View role="img" aria-label="Hold a ticket's QR code in the frame" style={styles.aim} />
          </>
        )
      )}
    </View>
  );
}

/**
 * The aim leaves 50 above and below in a box of 300, so it is 200 high and takes the middle 60% of
 * the width. It is drawn over the camera and lets touches through.
 */
const styles = StyleSheet.create({
  box: { height: 300, borderRadius: 26, overflow: 'hidden', backgroundColor: M.surface },
  aim: { position: 'absolute', top: 50, bottom: 50, left: '20%', right: '20%', borderWidth: 3, borderRadius: 24, borderColor: M.accent, pointerEvents: 'none' },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, padding: 24 },
  text: { textAlign: 'center', fontFamily: F.semi, fontSize: 15, lineHeight: 21, color: M.body },
  allow: { minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 20, borderRadius: radius.pill, backgroundColor: M.accent },
  allowText: { fontFamily: F.heavy, fontSize: 15, color: M.accentInk },
});
