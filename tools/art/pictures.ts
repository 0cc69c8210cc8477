import { readFileSync } from 'node:fs';
import path from 'node:path';
import { MASCOT_DPS } from '@/art/avatars/avatarSeeds';
import type { MascotId } from '@/art/mascot/mascotIds';
import { chitSheets } from './games/chits';
import { COURT, courtBack, courtFront } from './games/court.mjs';
import { bust, CUSTOMERS } from './games/customers.mjs';
import { foods } from './games/foods.mjs';
import { handover } from './games/handover.mjs';
import { biryani, cookOrOrder, thalis } from './games/kitchen/kitchen';
import { rooftop } from './games/rooftop.mjs';
import { snackPicture } from './games/jar/jar.mjs';
import { cards } from './games/showdown.mjs';
import { patternPieces } from './games/patternPieces.mjs';
import { snakeBite, snakesBoard } from './games/snakes.mjs';
import { FOOD, served, stallBack, stallFront } from './games/stall.mjs';
import { catchPictures } from './games/street/pictures';
import { tiles } from './games/tiles';
import { lettered } from './lettered';
import { drawIcon, drawIconFlame, drawIconGround } from './mascot/appIcon';
import { AVATARS, COVER, FACES, GREETINGS, MOODS, POSES, RANKS, REACTIONS } from './mascot/cast';
import { movingFace } from './mascot/motion';
import { drawAvatar, drawFace, drawFigure, drawMark, drawMatch, drawSpin, drawSquad, drawTiny } from './mascot/scenes';
import { centred, onGround, svg } from './svg';

/** Every picture that the app ships: its file under assets/ and how it is drawn. */

export type Picture = {
  family: string;
  file: string;
  /** One frame, or several that follow each other: SVG, or pixels where letters need our own fonts. */
  frames: (string | Buffer)[];
  frameMs?: number;
  /** In kilobytes. */
  limit: number;
};

/** Three pixels a point at the largest size that a screen shows. */
const FIGURE = 480;
/** As large as the mascot stands on a shared card. */
const RESULT = 512;
const FACE = 256;
const MOVING_FACE = 192;

const each = <T>(table: Record<string, T>, draw: (row: T, name: string) => Omit<Picture, 'family'>, family: string): Picture[] =>
  Object.entries(table).map(([name, row]) => ({ family, ...draw(row, name) }));

const one = (family: string, file: string, svg: string, limit: number): Picture => ({ family, file, frames: [svg], limit });

const CHAI_CHASE = ['cup', 'cold', 'chilli', 'sly', 'hot'];
const RESULT_POSES = ['champ', 'veera', 'comeback', 'cheeky', 'hasya', 'adbhuta', 'shringara', 'karuna', 'raudra', 'bhayanaka'];
const SQUAD_FACES = ['happy-orange', 'laughing-green', 'sad-blue', 'scared-purple', 'star-struck-yellow', 'playful-angry-red'];

const drawn = (file: string, size: number): string =>
  readFileSync(path.join(import.meta.dirname, file), 'utf8').replace(/width="\d+" height="\d+"/, `width="${size}" height="${size}"`);

const moving = (file: string, id: MascotId): Omit<Picture, 'family'> => {
  const { looks, frameMs } = movingFace(id);
  return { file, frames: looks.map((look) => drawFace(look, MOVING_FACE)), frameMs, limit: 120 };
};

const STALL: [number, number, number, number] = [0, 0, 344, 176];

/** The tea stall, what it serves and who comes. */
const chaiStall = (): Picture[] => [
  ...Object.keys(FOOD).map((id) => one('chai stall', `games/chai/${id}.webp`, svg(served(id), 240, [0, 0, 100, 100]), 20)),
  ...Array.from({ length: CUSTOMERS }, (_, i) => one('chai stall', `games/chai/customer-${i}.webp`, svg(bust(i), 390, [-5, -20, 130, 154]), 30)),
  one('chai stall', 'games/chai/stall-back.webp', svg(stallBack(344, 176), 1032, STALL), 60),
  one('chai stall', 'games/chai/stall-front.webp', svg(stallFront(344, 176), 1032, STALL), 60),
];

export const pictures = (): Picture[] => [
  ...each(MOODS, (look, name) => ({ file: `brand/rasa/${name}.webp`, frames: [drawFigure(look, FIGURE)], limit: 40 }), 'moods'),
  ...each(POSES, (look, name) => ({ file: `brand/profile/${name}.webp`, frames: [drawFigure(look, FIGURE)], limit: 40 }), 'moods'),
  ...each(GREETINGS, (look, name) => ({ file: `brand/auth/${name}.webp`, frames: [drawFigure(look, FIGURE)], limit: 40 }), 'scenes'),
  ...RESULT_POSES.map((pose) => one('results', `brand/share/${pose}.webp`, drawn(`mascot/poses/${pose}.svg`, RESULT), 50)),
  ...SQUAD_FACES.map((face) => one('squad faces', `brand/squad/${face}.webp`, drawn(`mascot/poses/${face}.svg`, 132), 12)),
  ...CHAI_CHASE.map((piece) => one('chai chase', `games/chase/${piece}.webp`, drawn(`games/chase/${piece}.svg`, 240), 20)),
  ...each(foods, (draw, name) => ({ file: `games/foods/${name}.webp`, frames: [svg(draw(), 240, [-3, -3, 106, 106])], limit: 20 }), 'foods'),
  ...each(patternPieces, (draw, name) => ({ file: `games/patterns/${name}.webp`, frames: [svg(draw(), 240, [-3, -3, 106, 106])], limit: 20 }), 'patterns'),
  ...chaiStall(),
  ...Array.from({ length: 11 }, (_, tier) => one('squishy snacks', `games/squish/${tier}.webp`, svg(snackPicture(tier), 180, [-1.34, -1.56, 2.68, 2.72]), 12)),
  one('couples', 'games/couples/rooftop.webp', svg(rooftop(344, 160), 1032, [0, 0, 344, 160]), 60),
  one('court', 'games/court/back.webp', svg(courtBack(), 1080, COURT), 60),
  one('court', 'games/court/front.webp', svg(courtFront(), 1080, COURT), 60),
  ...[...thalis, ...biryani, ...cookOrOrder].map(([file, drawing, limit]) => one('kitchen', `games/${file}.webp`, drawing, limit)),
  ...chitSheets.map(([file, drawing]) => one('chits', `games/${file}.webp`, drawing, 110)),
  ...catchPictures().map(([id, drawing]) => one('catch the food', `games/catch/${id}.webp`, drawing, 20)),
  one('scenes', 'brand/auth/squad-welcome.webp', drawSquad(1200), 120),
  one('scenes', 'art/roast-match.webp', drawMatch(432), 40),
  one('scenes', 'art/default-cover.webp', drawFigure(COVER, 360), 40),
  one('scenes', 'art/play-tab-spin.webp', drawSpin(128), 60),

  ...each(FACES, (look, id) => ({ file: `brand/avatars/${id}.webp`, frames: [drawFace(look, FACE)], limit: 20 }), 'faces'),
  ...each(FACES, (_, id) => moving(`brand/avatars/${id}-animated.webp`, id as MascotId), 'moving faces'),
  ...each(RANKS, (look, name) => ({ file: `brand/leaderboard/${name}.webp`, frames: [drawFace(look, FACE)], limit: 20 }), 'faces'),
  ...each(REACTIONS, (id, kind) => ({ file: `brand/reactions/${kind}.webp`, frames: [drawFace(FACES[id], FACE)], limit: 20 }), 'reactions'),
  ...each(REACTIONS, (id, kind) => moving(`brand/reactions/${kind}-animated.webp`, id), 'moving reactions'),

  ...([512, 128] as const).flatMap((size) =>
    MASCOT_DPS.map(({ seed, file, tint }) =>
      one(`avatars ${size}`, `art/avatars/${size}/${file}.webp`, onGround(drawAvatar(AVATARS[seed]!, size), size, tint), 40),
    ),
  ),

  ...['classic', 'party'].flatMap((board) =>
    ['classic', 'neon'].map((theme) => ({
      family: 'snakes',
      file: `games/snakes/${board}-${theme}.webp`,
      frames: [lettered(snakesBoard(board, theme), 1020)],
      limit: 200,
    })),
  ),
  ...Array.from({ length: 5 }, (_, i) => ({ family: 'snakes', file: `games/snakes/bite-${i}.webp`, frames: [lettered(snakeBite(i), 240)], limit: 20 })),
  ...Object.entries(cards).map(([id, card]) => one('snake showdown', `games/showdown/${id}.webp`, svg(card(), 960, [0, 0, 240, 132]), 40)),
  one('scenes', 'games/handover.webp', handover(1400), 60),
  ...tiles().map((tile) => ({ family: 'game tiles', ...tile, limit: 20 })),

  one('brand', 'brand/mark.webp', drawMark(384), 20),
  one('brand', 'brand/app/splash.png', centred(drawMark(564), 564, 564), 80),
  one('brand', 'brand/app/icon.png', drawIcon(1024), 300),
  one('brand', 'brand/app/icon-flame.png', drawIconFlame(1024), 300),
  one('brand', 'brand/app/icon-ground.png', drawIconGround(1024), 300),
  one('brand', 'brand/app/icon-one-colour.png', centred(drawMark(500), 500, 1024), 80),
  one('brand', 'brand/app/notice.png', centred(drawMark(88), 88, 96), 20),
  one('brand', 'brand/app/favicon.png', drawTiny(FACES['01-cheeky'], 64), 20),
];
