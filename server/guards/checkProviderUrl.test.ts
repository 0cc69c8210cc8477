/*
 * Checks which base addresses of a provider are accepted, and with which message the others are
 * refused. Most cases go through the whole URL check, where the URL parser has already rewritten
 * the host. The last test asks the address check directly, with text that no parser has touched,
 * so it is stricter about spelling.
 */
import { checkProviderUrl } from './checkProviderUrl';
import { isPublicAddress } from './publicAddress';

/**
 * Null stands for an accepted URL. The production rules hold unless a test passes false.
 */
const errorOf = (url: string, production = true) => {
  const check = checkProviderUrl(url, { production });
  return check.ok ? null : check.error;
};

const LOCAL = 'Local hostnames are blocked.';
const PRIVATE = 'Private, loopback and metadata addresses are blocked.';
const CREDENTIALS = 'Credentials must not be embedded in the URL.';

test.each<[string, string | null]>([
  ['https://api.example.com/v1', null],
  ['https://api.example.com:443/?', null],
  ['https://api.example.com.:8443', null],
  ['https://8.8.8.8', null],
  ['https://[2606:4700::1111]', null],
  ['https://local.example.com', null],
  ['api.example.com', 'Base URL is not a valid URL.'],
  ['https://256.1.1.1', 'Base URL is not a valid URL.'],
  ['https://me@api.example.com', CREDENTIALS],
  ['https://:pw@api.example.com', CREDENTIALS],
  ['https://api.example.com@127.0.0.1', CREDENTIALS],
  ['http://api.example.com', 'Provider must use HTTPS.'],
  ['ftp://api.example.com', 'Provider must use HTTPS.'],
  ['https://api.example.com:8080', 'Port 8080 is not allowed.'],
  ['https://api.example.com?key=1', 'Base URL must not include a query or fragment.'],
  ['https://api.example.com#x', 'Base URL must not include a query or fragment.'],
  ...['localhost', 'LOCALHOST.', 'a.localhost', 'printer.local', 'metadata.google.internal', 'metadata.google.internal..', 'ｌｏｃａｌｈｏｓｔ', '%6cocalhost']
    .map((host): [string, string] => [`https://${host}/`, LOCAL]),
  // One address, as browsers and libraries let people write it.
  ...['127.0.0.1', '127.0.0.1.', '127.1', '2130706433', '0x7f000001', '0x7f.0.0.1', '0177.0.0.1', '017700000001', '127.0.0.1%2e', '①②⑦.⓪.⓪.①', '127。0。0。1',
    '0', '169.254.169.254', '0xa9fea9fe', '2852039166', '0251.0376.0251.0376', '10.0.0.1', '172.31.0.1', '192.168.1.1', '100.100.100.200',
    '[::1]', '[::]', '[0:0:0:0:0:0:0:1]', '[::ffff:169.254.169.254]', '[::ffff:a9fe:a9fe]', '[::FFFF:A9FE:A9FE]', '[0:0:0:0:0:ffff:a9fe:a9fe]', '[::127.0.0.1]',
    '[::ffff:0:7f00:1]', '[64:ff9b::a9fe:a9fe]', '[2002:7f00:1::]', '[2001:0:1:2:3:4:80ff:fffe]', '[fd00:ec2::254]', '[fe80::1]', '[fec0::1]', '[ff02::1]']
    .map((host): [string, string] => [`https://${host}/`, PRIVATE]),
])('%s: %s', (url, error) => {
  expect(errorOf(url)).toBe(error);
});

test('plain HTTP is for development, and changes nothing else', () => {
  // Only the protocol rule loosens: a loopback address stays refused over plain HTTP, and so does
  // any protocol besides the two.
  expect([errorOf('http://api.example.com', false), errorOf('http://127.0.0.1', false), errorOf('ws://api.example.com', false)]).toEqual([null, PRIVATE, 'Provider must use HTTPS.']);
});

test('addresses as they were sent', () => {
  const open = ['1.1.1.1', '172.32.0.1', '100.128.0.1', '192.1.0.1', '198.20.0.1', '223.255.255.255', '2606:4700::1111', '[2606:4700::1111]', '::ffff:8.8.8.8', '2002:808:808::'];
  // Some are closed networks, the others no address in a form that is read, such as names,
  // octal-looking groups or a second "::". Both count as not public.
  const closed = [
    '', 'example.com', '127.0.0.1.', '012.0.0.1', '1.1.1', '1.1.1.256', '0x7f.0.0.1', '2130706433', '0.0.0.0', '192.0.2.1', '198.19.0.1', '224.0.0.1', '255.255.255.255',
    '::ffff:010.0.0.1', '0000:0000::0001', 'fe80::1%eth0', '2001:db8::1', '1::2::3', '1:2:3', '1:2:3:4:5:6:7:8:9', ':::', '12345::',
  ];
  expect(open.filter((address) => !isPublicAddress(address))).toEqual([]);
  expect(closed.filter(isPublicAddress)).toEqual([]);
});
