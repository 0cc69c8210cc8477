/*
 * Checks that coming back to an active page claims a code that was saved while the page was
 * inactive.
 */
import { render, waitFor } from '@testing-library/react-native';
import { Api } from '@/core/rest/Api';
import { ActivePage } from '@/ui/activity';
import { savePendingReferral } from './referralCode';
import { useClaimReferral } from './useClaimReferral';

// A session that isn't null is all the hook needs to count somebody as signed in.
jest.mock('@/core/session/SessionProvider', () => ({ useSession: () => ({ session: {} }) }));

const claimed = jest.fn();
function Shop() {
  useClaimReferral(claimed);
  return null;
}

// The first render finds nothing to claim. Saving the code starts no claim by itself; the change
// from inactive to active runs the effect again, and that sends it.
test('an invitation that somebody signed in follows is claimed when it leads them back to the shop', async () => {
  const claim = jest.spyOn(Api, 'claimReferral').mockResolvedValue({ ok: true });
  const page = (active: boolean) => <ActivePage active={active}><Shop /></ActivePage>;
  const { rerender } = await render(page(true));
  await rerender(page(false));
  savePendingReferral('AB3K9X');
  expect(claim).not.toHaveBeenCalled();
  await rerender(page(true));
  await waitFor(() => expect(claimed).toHaveBeenCalledWith({ ok: true }));
});
