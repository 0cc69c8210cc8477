import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { auth } from '@/platform/authClient';
import { Button3D } from '@/ui/Button3D';
import { useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { explainAuth } from './authErrors';
import { normEmail } from './emailRules';

export function SignIn() {
  const colors = useColors();
  const insets = useSafeAreaInsets();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);

  async function submit() {
    setBusy(true);
    const answer = await auth.signInWithPassword({ email: normEmail(email), password });
    setError(answer.error ? explainAuth(answer.error).text : '');
    setBusy(false);
  }

  const field = [styles.field, { color: colors.text, backgroundColor: colors.inputBg }];
  return (
    <View style={[styles.page, { backgroundColor: colors.bg, paddingTop: insets.top + 48 }]}>
      <TypingInput accessibilityLabel="Email address" autoCapitalize="none" style={field} value={email} onChangeText={setEmail} />
      <TypingInput accessibilityLabel="Password" secureTextEntry style={field} value={password} onChangeText={setPassword} />
      <Text style={{ color: colors.danger, fontFamily: F.semi }}>{error}</Text>
      <Button3D label="Sign in" loading={busy} onPress={() => void submit()} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 12, paddingHorizontal: 20 },
  field: { minHeight: 54, borderRadius: 16, paddingHorizontal: 16, fontFamily: F.medium, fontSize: 16 },
});
