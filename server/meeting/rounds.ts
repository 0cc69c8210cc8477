import type * as Rtc from 'werift';

const ROUND = 2 ** 16;
const NO_KEYS = { localMasterKey: Buffer.alloc(16), localMasterSalt: Buffer.alloc(14), remoteMasterKey: Buffer.alloc(16), remoteMasterSalt: Buffer.alloc(14) };

/**
 * A stream's packets are numbered up to 65,535 and then from 0 again; both ends count these rounds, since the cipher needs
 * them. werift miscounts for good when a hundred packets are lost, or one is late, where a round ends: after a quarter of an
 * hour a picture goes black.
 */
export function countRounds({ SrtpSession }: Pick<typeof Rtc, 'SrtpSession'>): void {
  const { localContext } = new SrtpSession({ profile: 1, keys: NO_KEYS });
  const context = Object.getPrototypeOf(localContext) as typeof localContext;
  context.updateRolloverCount = (number, stream) => {
    const { rolloverHasProcessed: begun, rolloverCounter: rounds, lastSequenceNumber: last } = stream;
    // The nearest to the one before, in this round or a neighbouring one.
    const ahead = begun ? ((number - last) << 16) >> 16 : 0;
    const round = begun ? rounds + Math.floor((last + ahead) / ROUND) : 0;
    // From before the stream was heard of.
    if (round < 0) return;
    Object.assign(stream, { rolloverHasProcessed: true, rolloverCounter: round, lastSequenceNumber: number });
  };
}
