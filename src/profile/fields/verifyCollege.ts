import { Api } from '@/core/rest/Api';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toastStore';

/** Takes the account's e-mail for the proof of a college; true when the server knows it. */
export async function verifyCollege(): Promise<boolean> {
  try {
    const { college } = await Api.verifyCollege();
    haptic.party();
    toast.ok(`Verified: ${college.name}`, '🎓');
    return true;
  } catch (error) {
    toast.info(failureText(error, 'Not recognised'), '🏫');
    return false;
  }
}
