/*
 * Checks that consent to one version of the rules does not carry over to the next. The wrapper
 * keeps the version in state and raises it when the sheet reports a refusal, as a caller with
 * fresh data would.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ApiError } from '@/core/rest/ApiError';
import { onPhone } from '@/ui/onPhone';
import { parseGiveaway } from '../giveaway';
import { GiveawayApi } from '../GiveawayApi';
import { RulesSheet } from './RulesSheet';

function Sheet() {
  const [rulesVersion, setVersion] = useState('1');
  const g = parseGiveaway({ id: 'g', rulesVersion, canEnterFree: true, eligibility: { ok: true } });
  return <RulesSheet g={g} mode="enter" onClose={jest.fn()} onEntered={jest.fn()} onRefused={() => setVersion('2')} />;
}

test('whoever accepted the rules is asked again once they have changed', async () => {
  // The sheet calls `onRefused` on a 409 alone; with another status the version would stay at 1
  // and the box ticked.
  const enter = jest.spyOn(GiveawayApi, 'enterFree').mockRejectedValue(new ApiError(409, 'The rules have changed.'));
  await onPhone(<Sheet />);
  await fireEvent.press(screen.getByRole('checkbox'));
  expect(screen.getByRole('checkbox')).toBeChecked();
  await fireEvent.press(screen.getByLabelText('ENTER FREE'));
  expect(enter).toHaveBeenCalledWith('g', '1');
  expect(screen.getByRole('checkbox')).not.toBeChecked();
});
