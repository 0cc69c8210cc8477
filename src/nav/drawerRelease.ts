/** Whether a released drag leaves the drawer open; speeds in points a second, to the right positive. */
export function opensOnRelease(progress: number, velocity: number): boolean {
  'worklet';
  return velocity > 500 || (progress > 0.4 && velocity > -300);
}

export function closesOnRelease(progress: number, velocity: number): boolean {
  'worklet';
  return velocity < -500 || (progress < 0.6 && velocity < 300);
}
