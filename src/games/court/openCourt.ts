import { CourtApi, CourtBusy } from './CourtApi';

/** The group's court: a new one, or the one that it holds already. */
export async function openCourt(channelId: string): Promise<{ code: string }> {
  try {
    return await CourtApi.create(channelId);
  } catch (error) {
    if (!(error instanceof CourtBusy)) throw error;
    await CourtApi.join(error.code);
    return { code: error.code };
  }
}
