const HERE = /^(localhost|127\.0\.0\.1|\[::1\])$/;

/** True for an http address on this machine. */
export function isLoopback(address: string | undefined | null): address is string {
  return !!address && URL.canParse(address) && new URL(address).protocol === 'http:' && HERE.test(new URL(address).hostname);
}
