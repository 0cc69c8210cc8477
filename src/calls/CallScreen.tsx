/*
 * Turns the parameters of a call's address into an open call in the store. The screen itself is
 * only a backdrop, or a message with a way back if the code isn't valid. Parameters come as texts,
 * so a flag is on only when it is '1'.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { cancelCallRing } from '@/core/push/push';
import { FocusScreen } from '@/ui/activity';
import { goBack } from '@/ui/goBack';
import { F } from '@/ui/tokens';
import { callUi, useCallStore } from './callStore';
import { CALL } from './chrome/callColors';
import { isCallCode } from './rules/callPath';

type Params = Partial<Record<'code' | 'video' | 'group' | 'in' | 'name', string>>;

/** The address of a call. The call itself is drawn above all screens; leaving this one makes it small. */
export function CallScreen() {
  const params = useLocalSearchParams<Params>();
  // Made upper case before the check and the store see it, so a link in lower case leads to the
  // same call.
  const code = (params.code ?? '').toUpperCase();
  const role = params.in === '1' ? 'callee' : 'caller';
  const [video, group] = [params.video === '1', params.group === '1'];
  const name = params.name ?? (group ? 'Squad call' : 'friend');
  const valid = isCallCode(code);
  useEffect(() => {
    if (!valid) return;
    // Whoever has come here as the callee needs no more ringing.
    if (role === 'callee') void cancelCallRing(code);
    callUi.open({ code, role, video, group, name });
    callUi.setRouteMounted(true);
    return () => {
      callUi.setRouteMounted(false);
      // Read at the clean-up, not at the render: by then the call may have ended or another may be
      // open, and neither may be made small from here.
      const { session, ended } = useCallStore.getState();
      if (session?.code === code && !ended) callUi.minimise();
    };
  }, [valid, code, role, video, group, name]);
  return (
    <FocusScreen statusBar="light" style={styles.screen}>
      {!valid && (
        <>
          <Text style={styles.broken}>This call link is broken.</Text>
          <Pressable role="button" hitSlop={12} onPress={() => goBack('/')}>
            <Text style={styles.back}>Go back</Text>
          </Pressable>
        </>
      )}
    </FocusScreen>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14, backgroundColor: CALL.base },
  broken: { fontFamily: F.bold, fontSize: 17, color: CALL.white },
  back: { fontFamily: F.heavy, fontSize: 16, color: CALL.green },
});
