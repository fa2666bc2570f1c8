import type { Plugin, Rolldown } from 'vite';

type Graph = Rolldown.ChunkingContext;

/** The room of `src` where a file lies, each lender apart. */
const roomOf = (id: string) =>
  /\/src\/(?!core\/|ui\/|app\/(kit|startup)\/)(?<room>lenders\/\w+(?=\/)|\w+(?=\/))/.exec(id)?.groups?.room;

/** The rooms that need a file. */
function roomsOf(id: string, graph: Graph, rooms = new Set<string>(), seen = new Set<string>()) {
  if (seen.has(id)) return rooms;
  seen.add(id);
  const room = roomOf(id);
  if (room) return rooms.add(room);
  for (const importer of graph.getModuleInfo(id)?.importers ?? []) roomsOf(importer, graph, rooms, seen);
  return rooms;
}

const shared = (id: string, graph: Graph) => (roomsOf(id, graph).size > 1 ? 'shared' : null);

const onlyRoom = (id: string, graph: Graph) => [...roomsOf(id, graph)][0]?.replace('/', '-') ?? null;

/**
 * Which code travels together: on a slow network a further file costs more than its bytes. The first group that asks for
 * a file gets it, with all that it needs. A new room, or a lender, has its own file by itself.
 */
export const bundles: Rolldown.CodeSplittingGroup[] = [
  { name: 'start', tags: ['$initial'], priority: 7 },
  // What runs beside the screens from every start on comes with signing in: else it would bring the Home tab's file along.
  { name: 'sign-in', test: /\/(MobileLoginScreen|OtpVerificationScreen|besideScreens)\.tsx?$/, priority: 6 },
  { name: 'home-tab', test: /\/DashboardHomeScreen\.tsx$/, priority: 5 },
  { name: 'sheets', test: /\/ToolkitModal\.tsx$|\/@ionic\//, priority: 4 },
  { name: 'device', test: /\/(@capacitor|@capawesome|@pantrist|capacitor-[\w-]+)\//, priority: 3 },
  { name: shared, debugName: 'shared', priority: 2 },
  { name: onlyRoom, debugName: 'rooms', priority: 1 },
];

/** The files of a bundle and of all that it imports, but for those that the page names already. */
function filesOf(name: string, bundle: Rolldown.OutputBundle, page: string) {
  const files = new Set<string>();
  const add = (file: string) => {
    const chunk = bundle[file];
    if (chunk?.type !== 'chunk' || files.has(file) || page.includes(file)) return;
    files.add(file);
    for (const sheet of chunk.viteMetadata?.importedCss ?? []) files.add(sheet);
    chunk.imports.forEach(add);
  };
  for (const [file, chunk] of Object.entries(bundle)) if (chunk.type === 'chunk' && chunk.name === name) add(file);
  return [...files];
}

const preload = (file: string) =>
  `<link ${file.endsWith('css') ? 'rel="preload" as="style"' : 'rel="modulepreload"'} crossorigin href="/${file}">`;

/**
 * The first screen's code is fetched beside the first script, not after it: the Home tab where the device keeps a
 * session, else signing in. Only a first start needs neither: the choice of a language lies in the first script.
 */
export const firstScreenBesideStart: Plugin = {
  name: 'first-screen-beside-start',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle }) {
      if (!bundle) return html;
      const links = (name: string) => `'${filesOf(name, bundle, html).map(preload).join('')}'`;
      const script = `document.head.insertAdjacentHTML('beforeend', localStorage.authData ? ${links('home-tab')} : location.pathname !== '/' || localStorage['root.v1.oneTimeScreen'] ? ${links('sign-in')} : '')`;
      return html.replace('</head>', `<script>${script}</script>\n</head>`);
    },
  },
};
