/*
 * Encrypts on one werift session and reads on another to show that a stream survives the point
 * where its 16-bit numbers start again. `countRounds` changes the prototype the contexts share, so
 * one call covers the sessions made below.
 */
import { RtpHeader, SrtpSession } from 'werift';
import { countRounds } from './rounds';

countRounds({ SrtpSession });

/**
 * Both directions have the same keys, so either session can read the other and their output can be
 * compared byte by byte.
 */
const keys = { localMasterKey: Buffer.alloc(16, 1), localMasterSalt: Buffer.alloc(14, 2), remoteMasterKey: Buffer.alloc(16, 1), remoteMasterSalt: Buffer.alloc(14, 2) };
const range = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => from + i);

// Numbers run on past the round: 90,000 is sent as 24,464 in round 1. Gaps stay below 32,768,
// since beyond half a round the nearest number is the wrong one.
test.each([
  ['with two hundred lost', [...range(65_000, 65_400), ...range(65_600, 66_000)]],
  ['with one sent again late', [...range(65_000, 65_636), 65_530, ...range(65_636, 66_000)]],
  ['over a second round', [...range(65_000, 65_600), ...range(90_000, 90_010), ...range(120_000, 120_010), ...range(131_000, 131_100)]],
])('a stream can be read where its numbers begin anew, %s', (_, packets) => {
  const [phone, server] = [new SrtpSession({ profile: 1, keys }), new SrtpSession({ profile: 1, keys })];
  for (const packet of packets) {
    const header = new RtpHeader({ ssrc: 7, sequenceNumber: packet % 65_536, payloadType: 96 });
    // Both what a phone sends, by its true round, and what the server makes of it.
    const sent = phone.localContext.cipher.encryptRtp(header, Buffer.from('picture'), Math.floor(packet / 65_536));
    expect(server.encrypt(Buffer.from('picture'), header)).toEqual(sent);
    expect(server.decrypt(sent).subarray(12).toString()).toBe('picture');
  }
});

test('a packet from before the first one leaves the rest readable', () => {
  const stream = { ssrc: 7, rolloverCounter: 0, lastSequenceNumber: 0 };
  const { localContext } = new SrtpSession({ profile: 1, keys });
  // From 2, the nearest 65,535 lies three back, in round -1, so it is passed over and 3 follows 2.
  for (const number of [2, 65_535, 3]) localContext.updateRolloverCount(number, stream);
  expect(stream).toMatchObject({ rolloverCounter: 0, lastSequenceNumber: 3 });
});
