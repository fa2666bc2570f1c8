// Finds the browser for the tests, or installs one, and runs the command that follows with its path.
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];

const folders = (process.env.PATH ?? '').split(delimiter);

const find = () => names.flatMap(name => folders.map(folder => join(folder, name))).find(existsSync);

const run = (command, ...args) => execFileSync(command, args, { stdio: 'inherit' });

/** Installs the browser, with letters for Hindi: without them its pictures show boxes. */
function install() {
  if (process.getuid?.() !== 0) {
    run('npx', 'playwright', 'install', 'chromium-headless-shell');
    return undefined;
  }
  run('apt-get', 'update', '-qq');
  run('apt-get', 'install', '-qq', '-y', 'chromium-headless-shell', 'fonts-lohit-deva');
  return find();
}

const browser = process.env.CHROMIUM_PATH ?? find() ?? install();
const [command, ...args] = process.argv.slice(2);
const env = { ...process.env, ...(browser && { CHROMIUM_PATH: browser }) };
process.exit(spawnSync(command, args, { stdio: 'inherit', env }).status ?? 1);
