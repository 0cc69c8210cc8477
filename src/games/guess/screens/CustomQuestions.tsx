import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { clipLine } from '@/core/clipLine';
import { failureText } from '@/core/failureText';
import { G, GT } from '@/games/rooms/lobby/gameLook';
import { Button3D } from '@/ui/Button3D';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { toast } from '@/ui/layers/toastStore';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { sfx } from '@/ui/sound/sfx';
import { F, radius } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { TypingInput } from '@/ui/TypingInput';
import { GuessApi } from '../GuessApi';
import { MAX_CUSTOM_QUESTIONS } from '../guessPacks';
import { parseQuestion } from '../guessRules';

const savedWords = (n: number) => (n > 0 ? `${n} custom question${n === 1 ? '' : 's'} added` : 'Custom questions cleared');

interface CustomQuestionsProps {
  code: string;
  /** What the host has written so far: saving replaces all that the room had. */
  text: string;
  onText: (text: string) => void;
  /** How many questions the room has. */
  held: number;
  onClose: () => void;
}

/** The room's own questions, one a line. */
export function CustomQuestions({ code, text, onText, held, onClose }: CustomQuestionsProps) {
  const sheet = useDraggedSheet(onClose);
  const [saving, setSaving] = useState(false);
  /** Written before the app was closed, or by another host. */
  const [unseen] = useState(held > 0 && text.trim() === '');

  const save = async () => {
    const lines = text.split('\n').map((line) => line.trim()).filter(Boolean);
    if (lines.length > MAX_CUSTOM_QUESTIONS) {
      toast.info(`Up to ${MAX_CUSTOM_QUESTIONS} questions.`, '✍️');
      return;
    }
    const bare = lines.find((line) => !parseQuestion(line));
    if (bare !== undefined) {
      toast.info(`“${clipLine(bare, 40)}” needs a bar and an answer that can be typed.`, '✍️');
      return;
    }
    setSaving(true);
    try {
      const n = await GuessApi.custom(code, lines);
      haptic.success();
      sfx.play('stamp');
      toast.ok(savedWords(n));
      sheet.close();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not save those questions'));
      setSaving(false);
    }
  };

  return (
    <BottomSheet
      sheet={sheet}
      closeLabel="Close your questions"
      grabber={G.faint}
      style={styles.sheet}
      head={
        <View style={styles.head}>
          <Text accessibilityRole="header" style={GT.title}>
            Ask your own
          </Text>
          <Text style={styles.how}>One a line: the question, a bar, the answer. More bars make wrong options.</Text>
          {unseen && <Text style={styles.how}>Saving replaces the {held === 1 ? 'question' : `${held} questions`} this room already has.</Text>}
        </View>
      }
    >
      <TypingInput
        multiline
        aria-label="Your questions"
        placeholder={'Who is always late? | Rohit\nYear we met? | 2019\nBoss drinks? | Chai | Coffee | Tears'}
        placeholderTextColor="rgba(255,255,255,0.6)"
        value={text}
        onChangeText={onText}
        style={styles.field}
      />
      <Button3D label="SAVE" size="lg" loading={saving} onPress={() => void save()} style={styles.save} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: G.raised },
  head: { gap: 4, paddingHorizontal: 16, paddingBottom: 12 },
  how: { fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: 'rgba(255,255,255,0.78)' },
  field: {
    minHeight: 132,
    maxHeight: 260,
    marginHorizontal: 16,
    padding: 14,
    borderRadius: radius.md,
    backgroundColor: 'rgba(255,255,255,0.1)',
    fontFamily: F.semi,
    fontSize: 16,
    lineHeight: 23,
    textAlignVertical: 'top',
    color: '#FFFFFF',
  },
  save: { marginHorizontal: 16, marginTop: 14 },
});
