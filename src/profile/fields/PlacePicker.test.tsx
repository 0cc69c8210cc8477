/*
 * Plays through a changed mind in the place picker: pick a city, clear it, then type and pick
 * another.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { onPhone } from '@/ui/onPhone';
import { PlacePicker } from './PlacePicker';

/**
 * The picker holds no place itself, so this parent feeds each change back to it.
 */
function Form() {
  const [place, setPlace] = useState({ city: '', state: null as string | null });
  return <PlacePicker {...place} onChange={setPlace} />;
}

test('whoever picked the wrong city finds another one without leaving the field', async () => {
  await onPhone(<Form />);
  const field = screen.getByLabelText('City');
  await fireEvent(field, 'focus');
  await fireEvent.changeText(field, 'mys');
  await fireEvent.press(screen.getByLabelText('Mysuru, Karnataka'));
  await fireEvent.press(screen.getByLabelText('Clear city'));
  // No new focus event comes before this, so typing alone must reopen the list.
  await fireEvent.changeText(field, 'mang');
  await fireEvent.press(screen.getByLabelText('Mangaluru, Karnataka'));
  expect(field.props.value).toBe('Mangaluru');
});
