/** The phone's locale and time zone; India's where they can't be read. */
function dateSetting(name: 'locale' | 'timeZone', fallback: string): string {
  try {
    return new Intl.DateTimeFormat().resolvedOptions()[name] || fallback;
  } catch {
    return fallback;
  }
}

export const locale = () => dateSetting('locale', 'en-IN');
export const timeZone = () => dateSetting('timeZone', 'Asia/Kolkata');
