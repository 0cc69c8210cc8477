/**
 * Turns latitude and longitude into points on a flat map of fixed size, and decides whether a
 * place lies in India. A box gives the edges of the area shown and the grid lines to draw in it;
 * the projection stretches that box over the whole map. The India test tries the box first, then a
 * coarse outline and two island boxes.
 */
export interface MapBox {
  south: number;
  north: number;
  west: number;
  east: number;
  lats: readonly number[];
  lons: readonly number[];
}

export const MAP = { width: 320, height: 170 };
export const INDIA: MapBox = { south: 6, north: 37, west: 68, east: 98, lats: [10, 15, 20, 25, 30, 35], lons: [70, 75, 80, 85, 90, 95] };
export const WORLD: MapBox = { south: -56, north: 72, west: -170, east: 180, lats: [-30, 0, 30, 60], lons: [-120, -60, 0, 60, 120] };

/**
 * Linear on both axes, with y counted from the north because screen y grows downwards. Nothing is
 * clamped, so a place outside the box gets a point outside the map.
 */
export const project = ({ south, north, west, east }: MapBox, lat: number, lon: number): { x: number; y: number } => ({
  x: ((lon - west) / (east - west)) * MAP.width,
  y: ((north - lat) / (north - south)) * MAP.height,
});

type Spot = readonly [lat: number, lon: number];

/** Coarse, but its neighbours' cities lie outside: Lahore, Kathmandu, Dhaka and Colombo share the box with India. */
const MAINLAND: readonly Spot[] = [
  [37.5, 73.4], [37.5, 80.4], [32.5, 79.7], [31, 79.3], [30.3, 81.1], [28.9, 80.1], [28.3, 81.5], [27.5, 82.9], [27.4, 84.2], [26.95, 85.2],
  [26.55, 86.3], [26.4, 88], [27.9, 88], [28.1, 88.8], [27, 88.95], [26.75, 89.8], [26.85, 92], [27.9, 91.6], [29.5, 95], [29.5, 97.5],
  [27, 97], [25.5, 94.9], [24, 94.4], [22, 93.3], [21.9, 92.6], [23.6, 92.2], [22.9, 91.7], [23.1, 91.3], [24, 91.1], [24.3, 92.2],
  [25.1, 92.4], [25.1, 89.8], [26.1, 89.7], [26.4, 88.6], [25.3, 89], [24.9, 88.2], [24.1, 88.75], [22.9, 88.95], [21.5, 89.1], [21.4, 87],
  [19.4, 85.6], [16, 82.6], [15.5, 80.6], [13, 80.6], [10.2, 80.1], [9, 79.6], [7.7, 78.2], [7.8, 77], [11, 75], [15, 73.4], [20, 72.3],
  [20.4, 70.5], [22, 68.5], [23.8, 68], [24.3, 69], [24.4, 70.9], [25.8, 70], [27.8, 70], [28, 72.1], [29.9, 73.1], [30.9, 74.2], [32, 74.6],
  [32.8, 74.4], [33.1, 73.9],
]; // prettier-ignore
const ISLANDS = [
  { south: 6, north: 13.8, west: 92, east: 94.2 },
  { south: 8, north: 12.6, west: 71.6, east: 74 },
];

/**
 * Counts how many edges of the outline lie east of the point on its latitude; an odd count means
 * inside. For 37, 75 only the eastern edge counts, crossing near 80.3, so the result is true.
 */
export function isInIndia(lat: number, lon: number): boolean {
  const within = ({ south, north, west, east }: Pick<MapBox, 'south' | 'north' | 'west' | 'east'>) => lat >= south && lat <= north && lon >= west && lon <= east;
  if (!within(INDIA)) return false;
  let inside = false;
  MAINLAND.forEach(([lat1, lon1], i) => {
    // For the first corner, at(-1) gives the last one, which closes the outline.
    const [lat2, lon2] = MAINLAND.at(i - 1)!;
    // The first half needs the edge's ends on different sides of the latitude, so level edges are
    // skipped and the division never meets a zero.
    if (lat1 > lat !== lat2 > lat && lon < lon1 + ((lat - lat1) / (lat2 - lat1)) * (lon2 - lon1)) inside = !inside;
  });
  return inside || ISLANDS.some(within);
}
