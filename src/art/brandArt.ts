/** The brand as plain data, for components and for canvases that draw it themselves. */

export const BRAND = { white: '#FFFFFF', ink: '#0E1A1F', red: '#E2202E' };

/** "quipzy" as one path. */
export const WORDMARK = {
  d: '',
  bounds: { x: 0, y: 0, w: 100, h: 30 },
};

/**
 * The flame. Fill `silhouette` in #FF9600 and outline it in #0E1A1F, fill `eyes` in that ink and
 * `shine` in white, stroke `face` in ink; both lines are `stroke` wide.
 */
export const MASCOT = {
  bounds: { x: 37, y: 11, w: 190, h: 206 },
  stroke: 8,
  silhouette:
    'M 58,120 C 59,104 55,94 42,84 C 58,80 72,86 80,96 C 72,62 88,28 126,18 C 154,11 182,20 192,46 C 178,36 162,38 161,54 C 160,70 181,90 182,120 ' +
    'C 183,136 191,150 191,168 C 191,174 190,179 188,183 C 200,188 211,183 220,174 C 224,202 198,220 152,206 C 142,209 131,210 120,210 ' +
    'C 82,210 49,198 49,168 C 49,150 57,136 58,120 Z',
  eyes: [
    { cx: 97, cy: 142, rx: 12.5, ry: 17.5 },
    { cx: 145, cy: 142, rx: 12.5, ry: 17.5 },
  ],
  shine: 'M 85,70 C 88,49 101,33 117,27 C 122,25 125,33 120,35 C 107,41 96,53 93,71 C 92,76 84,75 85,70 Z',
  face: 'M 100,176 Q 124,193 146,173 M 84,116 Q 97,106 110,116 M 132,106 Q 146,95 159,107',
};
