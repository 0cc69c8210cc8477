import { render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { ChatMessage } from '@/chat/messages/chatMessage';
import { toInviteCard } from '@/core/chat/inviteCard';
import { Bubble } from './Bubble';

const METRICS = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const nothing = () => {};
const handlers = { onReply: nothing, onLongPress: nothing, onReact: nothing, onShowReactions: nothing, onPoll: nothing, onRetry: nothing, onDiscard: nothing };

async function show(part: Partial<ChatMessage>) {
  const m: ChatMessage = { id: 'm', content: '', created_at: '2026-01-01T10:00:00Z', sender_id: 'asha', avatar_url: null, media_url: null, media_type: null, media_meta: null, ...part };
  await render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <GestureHandlerRootView>
        <Bubble {...handlers} m={m} mine={false} showName last animate={false} flash={false} myId="me" channelId="c" joined archived={false} />
      </GestureHandlerRootView>
    </SafeAreaProvider>,
  );
}

test('an invite keeps its card when its note is a lone emoji', async () => {
  await show({ content: '🔥', media_meta: { channelInvite: toInviteCard({ code: 'ABCDEFGH', name: 'terrace club' })! } });
  screen.getByText('🔥');
  screen.getByText(/terrace club/);
});

test('mentions and hashtags lead on', async () => {
  await show({ content: '@kabir brings #chai' });
  screen.getByHintText("Opens @kabir's profile");
  screen.getByHintText('Opens posts and people with #chai');
});
