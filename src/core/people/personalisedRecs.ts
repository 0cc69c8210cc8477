import { create } from 'zustand';
import { Api } from '../rest/Api';
import { onSignOutReset } from '../session/signOutResets';

interface PersonalisedRecs {
  /** Whether the user allows personalised recommendations; they do until the server says otherwise. */
  on: boolean;
  loaded: boolean;
  set: (on: boolean) => void;
}

export const usePersonalisedRecs = create<PersonalisedRecs>()((set) => ({
  on: true,
  loaded: false,
  set: (on) => set({ on, loaded: true }),
}));

let asking: object | null = null;

onSignOutReset(() => {
  asking = null;
  usePersonalisedRecs.setState({ on: true, loaded: false });
});

/** Loads the user's choice unless it is known. After a failure the next call asks again. */
export function ensurePersonalisedRecs(): void {
  if (asking || usePersonalisedRecs.getState().loaded) return;
  const request = (asking = {});
  const answered = (on?: boolean) => {
    if (asking !== request) return;
    asking = null;
    // The user may have chosen meanwhile: that stands.
    const { loaded, set } = usePersonalisedRecs.getState();
    if (on !== undefined && !loaded) set(on);
  };
  Api.privacyPrefs().then(
    ({ personalisedRecs }) => answered(personalisedRecs),
    () => answered(),
  );
}
