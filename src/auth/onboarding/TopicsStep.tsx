/*
 * Lets the user pick topics, keeps them in `joining.answers` and hands over to `saveTopics` on
 * Continue.
 */
import { TopicPicker } from '@/feed/topics/TopicPicker';
import { AuthButton } from '../kit/AuthButton';
import { StepPage } from './StepPage';
import type { StepProps } from './StepProps';

export function TopicsStep({ header, joining }: StepProps) {
  const { answers, answer, busy, note, saveTopics } = joining;
  const { topics } = answers;
  // Three picks read "Continue with 3". The count only words the button, which stays pressable at
  // zero.
  const label = topics.length > 0 ? `Continue with ${topics.length}` : 'Continue';
  return (
    <StepPage note={note} footer={<AuthButton label={label} loading={busy} onPress={() => void saveTopics()} />}>
      {header}
      <TopicPicker illustrated value={topics} onChange={(chosen) => answer({ topics: chosen })} />
    </StepPage>
  );
}
