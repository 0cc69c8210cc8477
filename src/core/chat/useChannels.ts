import { useLoad } from '../cache/useLoad';
import { Api } from '../rest/Api';
import { BOOT_KEYS } from '../session/bootstrapLoad';

/** The groups the user is in, and those they could join. */
export const useChannels = () => useLoad(BOOT_KEYS.channels, Api.channels);
