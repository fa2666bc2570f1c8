// What this app's code keeps to, and no linter knows.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';

const files = readdirSync('src', { recursive: true })
  .filter(file => /\.tsx?$/.test(file) && file.includes('/'))
  .map(file => join('src', file));

// Imports go one way: core, then ui, then the rooms, then app. Rooms do not know each other.
const rooms = 'auth home catalogue leads bureau applications kyc teams modules insurance realestate lenders'.split(' ');
const floor = { core: 0, ui: 1, ...Object.fromEntries(rooms.map(room => [room, 2])), app: 3 };
const roads = ['applications → lenders', 'insurance → modules', 'realestate → modules'];

const mayImport = (from, to) => from === to || floor[to] < floor[from] || roads.includes(`${from} → ${to}`);

const zoneOf = file => normalize(file).split('/')[1];

const wrongImports = (file, text) =>
  [...text.matchAll(/(?:from|import)\s*\(?\s*'(\.[^']+)'/g)]
    .map(([, target]) => join(dirname(file), target))
    .filter(target => zoneOf(target) in floor && !mayImport(zoneOf(file), zoneOf(target)))
    .map(target => `${file} may not import ${target}: ${zoneOf(file)} stands below ${zoneOf(target)} or beside it`);

// The reply of `ask` comes wherever the user is by then: only from the page that asked may it lead him on.
const leadsOn = /\b(go|goBack|returnTo|leaveFor|reloadAt)\(/;
const asksWhere = /\bplace\.get\(\) [!=]== /;

/** The lines after this one, to the end of its block. */
function restOfBlock(lines, at) {
  const depth = lines[at].search(/\S/);
  const end = lines.findIndex((line, other) => other > at && line.trim() && line.search(/\S/) < depth);
  return lines.slice(at + 1, end < 0 ? undefined : end);
}

function wrongSteps(file, text) {
  const lines = text.split('\n');
  return lines.flatMap((line, at) => {
    const [, after] = line.split('await ask(');
    if (after === undefined) return [];
    const next = [after, ...restOfBlock(lines, at)].find(next => leadsOn.test(next) && !asksWhere.test(next));
    return next ? `${file}:${at + 1} leads its user on wherever he is by then: put "${next.trim()}" into thenHere` : [];
  });
}

const wrong = files.flatMap(file => {
  const text = readFileSync(file, 'utf8');
  return [...wrongImports(file, text), ...wrongSteps(file, text)];
});

if (wrong.length) {
  console.error(wrong.join('\n'));
  process.exit(1);
}
