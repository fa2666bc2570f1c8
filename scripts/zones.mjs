// Imports go one way: core, then ui, then the rooms, then app. Rooms do not know each other.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';

const rooms = 'auth home catalogue leads bureau applications kyc teams modules insurance realestate lenders'.split(' ');
const floor = { core: 0, ui: 1, ...Object.fromEntries(rooms.map(room => [room, 2])), app: 3 };
const roads = ['applications → lenders', 'insurance → modules', 'realestate → modules'];

/**
 * A zone may import itself, a lower floor or along a listed road. So leads (2) may import ui (1)
 * but not bureau (2), while applications reaches lenders by its road.
 */
const mayImport = (from, to) => from === to || floor[to] < floor[from] || roads.includes(`${from} → ${to}`);

const zoneOf = file => normalize(file).split('/')[1];

/**
 * Finds relative paths in single quotes, in static and dynamic imports alike. A target whose zone
 * has no floor, such as a file directly in src, is passed over.
 */
const wrong = readdirSync('src', { recursive: true })
  .filter(file => /\.tsx?$/.test(file) && file.includes('/'))
  .map(file => join('src', file))
  .flatMap(file =>
    [...readFileSync(file, 'utf8').matchAll(/(?:from|import)\s*\(?\s*'(\.[^']+)'/g)]
      .map(([, target]) => join(dirname(file), target))
      .filter(target => zoneOf(target) in floor && !mayImport(zoneOf(file), zoneOf(target)))
      .map(target => `${file} may not import ${target}: ${zoneOf(file)} stands below ${zoneOf(target)} or beside it`),
  );

if (wrong.length) {
  console.error(wrong.join('\n'));
  process.exit(1);
}
