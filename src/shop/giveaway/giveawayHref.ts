/*
 * Opens the screen of one giveaway, with its id as route parameter.
 */
import { pushOnce } from '@/nav/pushOnce';

export const openGiveaway = (id: string): void => pushOnce({ pathname: '/giveaway/[id]', params: { id } });
