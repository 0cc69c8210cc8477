/** A crowd of moving mascots is neither calm nor cheap: only the first few on show may move. */
const SLOTS = 4;
let taken = 0;

export function claimMascotSlot(): boolean {
  if (taken >= SLOTS) return false;
  taken += 1;
  return true;
}

export function releaseMascotSlot(): void {
  taken = Math.max(0, taken - 1);
}
