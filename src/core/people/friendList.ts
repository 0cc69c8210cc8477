import { useLoad } from '../cache/useLoad';
import { Api } from '../rest/Api';

/** Friends, and whoever is asked or asking. */
export const useFriendList = () => useLoad('friends', Api.friends);
