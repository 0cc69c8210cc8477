/*
 * Pins down what cleaning an SVG leaves behind, what it refuses, and how long it may take. The
 * first table compares the exact cleaned text, the second expects null. Many refused cases become
 * dangerous only while something else is cut out of them, so they exercise the final check that
 * follows the cutting. The last two tests guard the size limit and the running time on repetitive
 * input.
 */
import { SVG_MAX_BYTES, sanitizeSvg } from './sanitizeSvg';

const NS = 'xmlns="http://www.w3.org/2000/svg"';
/**
 * It already has a namespace and a view box and no size, so cleaning leaves this root as it is,
 * and a difference in a result comes from the inside.
 */
const wrap = (inside: string) => `<svg ${NS} viewBox="0 0 9 9">${inside}</svg>`;

// Each row holds a name, the text sent and the exact result. Cutting is a single pass per element:
// in the script within a script, removing the inner pair joins a new opening tag, which the
// following pass for lone tags removes, so the words and a stray end tag remain. A quoted
// reference such as url('#m') becomes none, since only a "#" directly after the bracket is kept.
test.each([
  ['a size becomes a view box', '<svg width="24" height=24><path d="M0 0"/></svg>', `<svg ${NS} viewBox="0 0 24 24"><path d="M0 0"/></svg>`],
  ['what stands before the picture', `<?xml version="1.0"?><!-- by hand --> hello ${wrap('<g/>')}\n`, wrap('<g/>')],
  ['blanks between tags', wrap('\n  <g>\n <path/> </g>\n'), wrap('<g><path/></g>')],
  ['references inside the picture', wrap('<use href="#a"/><g fill="url(#g)" mask="url(\'#m\')"/>'), wrap('<use href="#a"/><g fill="url(#g)" mask="none"/>')],
  ['words with ordinary references', wrap('<text>R&amp;D &#8377;9 &lt;3</text>'), wrap('<text>R&amp;D &#8377;9 &lt;3</text>')],
  ['a link with its words', wrap('<a href="https://x.in"><g/></a><path/>'), wrap('<path/>')],
  ['scripts and handlers', wrap('<SCRIPT>alert(1)</script ><g ONclick = "alert(1)" onload=alert(1) id="g"/>'), wrap('<g id="g"/>')],
  ['a script and a handler within others', wrap('<scr<script></script>ipt>alert(1)</script><g o<!-- -->nload\n=\n"alert(1)"/>'), wrap('alert(1)</script><g/>')],
  ['HTML within', wrap('<foreignObject><body onload="x()"></body></foreignObject><g/>'), wrap('<g/>')],
  ['animation', wrap('<animate attributeName="href" to="x"/><animateMotion/><set/><g/>'), wrap('<g/>')],
  ['outside styles', wrap('<style>@import "//x.in/a.css"; .a{fill:url(//x.in/a)}</style>'), wrap('<style> .a{fill:none}</style>')],
  ['a picture within', wrap('<svg x="1"><g/></svg><svg/><font horiz-adv-x="9"/>'), wrap('<svg x="1"><g/></svg><svg/><font horiz-adv-x="9"/>')],
  ['what drawing programs add', wrap('<sodipodi:namedview id="v"></sodipodi:namedview><g inkscape:label="1"/>'), wrap('<sodipodi:namedview id="v"></sodipodi:namedview><g inkscape:label="1"/>')],
  ['outside shapes', wrap(`<use xlink:href='https://x.in/a.svg#a'/>`), wrap('<use/>')],
])('%s', (_name, svg, cleaned) => {
  expect(sanitizeSvg(svg)).toBe(cleaned);
});

// Elements are removed in a fixed order, script first and links much later. Cutting the link out
// of "<scr<a></a>ipt>" therefore builds a script tag after the turn of scripts has passed, and
// only the final check can refuse it. The root has the same trap: its width is removed after the
// handlers, which joins " o" and "nload=" into one attribute.
test.each([
  // Documents that aren't one picture.
  7, '', 'x', '<svg viewBox="0 0 9 9">', `${wrap('')} more`, '<svg><g/></svg>', '<svg width="wide" height="9"></svg>',
  `<!DOCTYPE svg [<!ENTITY x SYSTEM "file:///etc/passwd">]>${wrap('&x;')}`, wrap('<!-- without an end'), wrap('&x;'),
  // What comes together while other things are cut out.
  ...['<scr<a></a>ipt>alert(1)', '<ifr<a></a>ame src="//x.in"/>', '<ima<desc/>ge href="//x.in"/>',
    '<g o onx=""nload="alert(1)"/>', '<use hr href=""ef="//x.in"/>', '<use href="#a" xml: href=""base="//x.in"/>',
    '<![CD<a/>ATA[<script>]]>', 'java<!-- -->script:alert(1)', '<st<a/>yle>@im<a/>port "//x.in"</style>'].map(wrap),
  '<svg viewBox="0 0 9 9" o width="9"nload="alert(1)"></svg>',
  // Other spellings of handlers and elements.
  ...['<g/onload=alert(1)>', '<g id="a"onload="alert(1)"/>', '<g on-x="1"/>', '<g x:onload="alert(1)"/>',
    '<svg:script>alert(1)</svg:script>', '<x:script xmlns:x="http://www.w3.org/2000/svg">alert(1)</x:script>', '<h:img src="x"/>',
    '<g a"><img src=x a" />', '<g id="<img src=x>"/>', '<?x ><img src=//x.in ?>'].map(wrap),
  // Outside addresses, and the ways to disguise one.
  ...['<use href=https://x.in/a.svg#a />', '<use/href="//x.in#a"/>', '<use x:href="//x.in#a"/>', '<use href="#a" xml:base="//x.in"/>',
    '<img src="//x.in"/>', '<img srcset="//x.in 1x"/>', '<meta http-equiv="refresh" content="0;//x.in"/>', '<button formaction="//x.in"/>',
    '<g fill="&#117;rl(//x.in)"/>', '<g fill="&#x75;&#x72;l(//x.in)"/>', '<g fill="url&lpar;//x.in)"/>', '<g fill="url(//x.in"/>',
    '<g style="fill:\\75 rl(//x.in)"/>', '<g style="fill:u&#92;72l(//x.in)"/>', '<style>@\\69mport "//x.in"</style>',
    '<style>g{background:image-set("//x.in" 1x)}</style>', '<style>g{background:src("//x.in")}</style>'].map(wrap),
  // What ends the picture inside a page, and goes on as a part of the page.
  ...['<p style="position:fixed">Sign in again</p>', '</p><input>', '<font size="7">x</font>', '</svg><input><svg>', '</svg>Sign in again<svg>'].map(wrap),
  // Addresses that run or carry something.
  ...['javascript:alert(1)', 'JaVaScRiPt:alert(1)', 'java&#115;cript:x', 'java&#x73;cript:x', 'java\tscript:x', 'java&#10;script:x', 'javascript&colon;x',
    'vbscript:x', 'data:text/html,x', 'DATA:image/svg+xml;base64,x', 'd&#97;ta:x', '\\64 ata:x'].map((address) => wrap(`<g cursor="${address}"/>`)),
])('refuses %j', (svg) => {
  expect(sanitizeSvg(svg)).toBeNull();
});

test('counts bytes, not letters', () => {
  // The frame is plain ASCII, so its length in letters is also its length in bytes.
  const room = SVG_MAX_BYTES - wrap('<text></text>').length;
  // A rupee sign takes three bytes in UTF-8, so a hundred of them use up 300 of the room. Without
  // more the picture has exactly the allowed number of bytes, though fewer letters.
  const text = (more: string) => wrap(`<text>${'₹'.repeat(100)}${'x'.repeat(room - 300)}${more}</text>`);
  expect(sanitizeSvg(text(''))).toBe(text(''));
  expect(sanitizeSvg(text('x'))).toBeNull();
});

test.each([
  '<script ', '<a ', '<svg ', '<?xml ', '<!--', '<![CDATA[', 'url(', ' href="', " href='", ' onx=', ' onx="', ' onx ', '</svg ', '@import ', '<a></a ', ' ', '"', '&a', '\\', '/', '<g a=', '>  ',
])('128 KB of %j take no longer than they should', (piece) => {
  // A fractional count is cut to a whole one, so the noise has at most 131,000 characters. With
  // the 30 of the frame below it still fits the raw limit of 131,072; longer text would be refused
  // at once and measure nothing.
  const noise = piece.repeat(131_000 / piece.length);
  const started = performance.now();
  sanitizeSvg(noise);
  // Noise alone never ends in a closing svg tag and stops there. Inside a root tag it can get as
  // far as the patterns for attributes.
  sanitizeSvg(`<svg viewBox="0 0 9 9" ${noise}></svg>`);
  expect(performance.now() - started).toBeLessThan(2_000);
});
