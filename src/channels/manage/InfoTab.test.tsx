/*
 * Edits the description while the name changes from outside, then saves, and expects the request
 * to hold the description alone. A form that copied the group at the start would send the old name
 * back.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { onPhone } from '@/ui/onPhone';
import { toChannelInfo } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { InfoTab } from './InfoTab';

test('saving a form takes back nothing that another admin has changed meanwhile', async () => {
  const group = (name: string) => toChannelInfo({ id: 'momo', name, my_role: 'mod', joined: true });
  const save = jest.spyOn(ChannelsApi, 'update').mockResolvedValue(group('Momo court'));
  // Set during render, so that the test can change the `ch` prop from outside, as a reload would.
  let rename: (name: string) => void;
  function Managed() {
    const [name, setName] = useState('Momo committee');
    rename = setName;
    return <InfoTab ch={group(name)} onSaved={() => {}} onPhoto={() => {}} reload={async () => {}} />;
  }
  await onPhone(<Managed />);
  await fireEvent.changeText(screen.getByLabelText('Group description'), 'Steamed only');
  await act(async () => rename('Momo court'));
  await fireEvent.press(screen.getByText('SAVE CHANGES'));
  // The absent name is the point of this check.
  expect(save).toHaveBeenCalledWith('momo', { description: 'Steamed only' });
});
