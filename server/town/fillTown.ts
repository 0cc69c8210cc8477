import type { Services } from '../services';

export async function fillTown(_services: Services, _seed: string): Promise<void> {}
