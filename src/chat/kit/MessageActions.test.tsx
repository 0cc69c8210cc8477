/*
 * Tests the action sheet inside a small parent that opens and closes it as a chat would. Each
 * callback writes to one shared log, so the expectations cover the order of calls as well as which
 * ones came. The log is emptied before each test.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { onPhone, unhurried } from '@/ui/onPhone';
import { MessageActions } from './MessageActions';

const done: unknown[] = [];
/**
 * Logs the bare name when called without a value, else a pair. Null counts as a value, so taking a
 * reaction back shows as `['react', null]`.
 */
const act = (what: string) => (value?: unknown) => void done.push(value === undefined ? what : [what, value]);
beforeEach(() => void (done.length = 0));

function Chat({ localOnly = false }) {
  const [visible, setVisible] = useState(true);
  return (
    <>
      <Text onPress={() => setVisible(true)}>Open</Text>
      <MessageActions
        visible={visible}
        preview="Kal pakka"
        myReaction="😍"
        canReact
        canReply={false}
        canCopy
        canDeleteForEveryone
        localOnly={localOnly}
        onClose={() => {
          // Hiding the sheet here is what lets "Open" mount it anew.
          done.push('closed');
          setVisible(false);
        }}
        onReact={act('react')}
        onReply={act('reply')}
        onCopy={act('copy')}
        onDeleteForMe={act('delete for me')}
        onDeleteForEveryone={act('delete for everyone')}
      />
    </>
  );
}
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('deleting for everyone takes a second yes, and each opening starts afresh', async () => {
  await onPhone(<Chat />);
  await press('Delete for everyone');
  // The tray is gone while the question is up.
  expect(screen.queryByLabelText('React LOL')).toBeNull();
  await press('Close message actions');
  await fireEvent.press(screen.getByText('Open', { includeHiddenElements: true }));
  // Had the question survived the closing, this press would already delete. It has to ask again
  // first.
  await press('Delete for everyone');
  // The second half of a double tap.
  await press('Delete for everyone');
  // Just the earlier closing is logged, as the second press came too soon to count. `splice(0)`
  // also empties the log, so the last expectation starts from nothing.
  expect(done.splice(0)).toEqual(['closed']);
  await unhurried();
  await press('Delete for everyone');
  expect(done).toEqual(['closed', 'delete for everyone']);
});

test('the reaction that one gave is taken back, another takes its place', async () => {
  await onPhone(<Chat localOnly />);
  expect(screen.queryByText('Reply')).toBeNull();
  expect(screen.getByText('Delete')).toBeTruthy();
  await press('Remove Love reaction');
  await fireEvent.press(screen.getByText('Open', { includeHiddenElements: true }));
  await press('React LOL');
  // The sheet closes before each reaction is reported. 😍 was the user's own, so pressing it gives
  // null; LOL replaces it with 😂.
  expect(done).toEqual(['closed', ['react', null], 'closed', ['react', '😂']]);
});
