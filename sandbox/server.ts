/*
 * Runs one HTTP server that shares its requests out by the start of the path: to three backends,
 * to the controls under /sandbox, or to the app. A backend request is read and noted, then checked
 * against the replies prepared in advance, and after that against the rows. The world, the
 * received requests and the prepared replies live inside `startSandbox`, so two sandboxes don't
 * mix, and a reset replaces all three. Whatever throws on the way ends in a 500 and in the
 * console.
 */
import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { decodeSafely } from '../src/core/http/url';
import { findRow, Refusal } from './backend';
import { checkoutScript } from './checkout';
import { fileOf } from './crm/files';
import { sandboxPage } from './page';
import { type Backend, rows } from './rows';
import { userOf } from './tokens';
import { workbook } from './workbook';
import { createWorld } from './world';

/**
 * `answer` cuts these off by their length, so rows and prepared replies are written without them:
 * "/crm/leads/12" becomes "leads/12".
 */
const bases: Record<Backend, string> = {
  crm: '/crm/',
  insurance: '/insurance-api/',
  realestate: '/realestate-api/',
};

/**
 * A reply ordered through POST /sandbox/replies, which stands in for the real answer of matching
 * requests.
 */
interface Prepared {
  backend: Backend;
  method: string;
  /**
   * The start of a path is enough: "leads" also catches "leads/12?page=2".
   */
  path: string;
  status: number;
  body: unknown;
  /**
   * In milliseconds; it passes before a drop or a loss as well.
   */
  delay: number;
  /**
   * How many requests it serves. With 2, the first match lowers it to 1 and the second removes the
   * reply. With 0 it isn't counted down and stays until the reset.
   */
  times: number;
  /** The connection breaks before anything is done. */
  drop: boolean;
  /** What was asked is done as always, but its reply is lost. */
  lose: boolean;
}

/**
 * An entry of the list that GET /sandbox/requests returns. The path keeps its query but not the
 * prefix of the backend.
 */
interface Received {
  backend: Backend;
  method: string;
  path: string;
  headers: IncomingMessage['headers'];
  body: unknown;
}

/**
 * Also decides in `serveApp` which paths ask for a file: an ending that isn't listed here gets the
 * app's page.
 */
const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.json': 'application/json',
  '.webmanifest': 'application/manifest+json',
};

async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const bytes = Buffer.concat(chunks);
  const type = request.headers['content-type'] ?? '';
  // An empty body has to leave here: `JSON.parse` would throw on it and the result would be an
  // empty text, which `body ?? {}` in `answer` doesn't replace.
  if (!bytes.length) return undefined;
  // `Response` does the parsing of the form. It needs the full content type, which holds the
  // boundary between the parts. Of a field sent twice the last one remains.
  if (type.startsWith('multipart/form-data'))
    return Object.fromEntries(
      await new Response(new Uint8Array(bytes), { headers: { 'content-type': type } }).formData(),
    );
  const text = bytes.toString();
  try {
    return JSON.parse(text);
  } catch {
    // What isn't JSON goes on as plain text.
    return text;
  }
}

/** Files are told by name, type and size: their content is of no use to a reader of the list. */
const describe = (body: unknown) => {
  if (typeof body !== 'object' || body === null || Array.isArray(body)) return body;
  return Object.fromEntries(
    Object.entries(body).map(([field, value]) => [
      field,
      value instanceof File ? { filename: value.name, type: value.type, size: value.size } : value,
    ]),
  );
};

/**
 * An undefined body gives a reply without content, since `JSON.stringify` returns undefined for
 * it.
 */
function sendJson(response: ServerResponse, status: number, body: unknown) {
  response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(body));
}

/** What the firm and its lenders hand out as spreadsheets. */
const sheetOf = (path: string) =>
  Buffer.from(
    workbook(
      path.includes('holdings')
        ? [
            ['ISIN', 'Quantity'],
            ['INE002A01018', '25'],
          ]
        : [['Good morning, may I tell you about our loan against securities?']],
    ),
    'base64',
  );

async function sendFile(response: ServerResponse, file: File) {
  response.writeHead(200, { 'content-type': file.type }).end(Buffer.from(await file.arrayBuffer()));
}

/** Cuts the connection in the middle of the reply: browsers send a request again by themselves when not a byte came back. */
const cut = (response: ServerResponse) => response.write(' ', () => response.destroy());

interface SandboxOptions {
  port?: number;
  /** The folder of the built app, or whatever else serves it. */
  app: string | ((request: IncomingMessage, response: ServerResponse) => void);
}

/** The three backends and the app on one port. */
export async function startSandbox({ port = 0, app }: SandboxOptions) {
  let world = createWorld();
  let received: Received[] = [];
  let prepared: Prepared[] = [];

  function takePrepared({ backend, method, path }: Received) {
    // The first match wins, so of two replies for the same path the one prepared earlier is used
    // up first.
    const found = prepared.find(
      reply => reply.backend === backend && reply.method === method && path.startsWith(reply.path),
    );
    if (found?.times === 1) prepared = prepared.filter(reply => reply !== found);
    else if (found && found.times > 1) found.times -= 1;
    return found;
  }

  async function answer(backend: Backend, request: IncomingMessage, response: ServerResponse) {
    const { method = 'GET', url = '', headers } = request;
    const path = url.slice(bases[backend].length);
    const body = await readBody(request);
    const entry: Received = { backend, method, path, headers, body: describe(body) };
    // Noted before any delay, drop or refusal, so the list also shows requests that never got a
    // proper reply.
    received.push(entry);

    const reply = takePrepared(entry);
    // Three ways: a dropped request ends before anything is done, an ordinary prepared reply is
    // sent instead of the real one, and a lost one runs on to the row below.
    if (reply) {
      await new Promise(done => setTimeout(done, reply.delay));
      if (reply.drop) return cut(response);
      if (!reply.lose) return sendJson(response, reply.status, reply.body);
    }

    const [before = '', query] = path.split('?');
    const row = findRow(rows[backend], method, before);
    if (!row)
      return sendJson(response, 404, { status: false, message: `The sandbox does not know ${method} ${before}` });
    const user = userOf(world, headers.authorization);
    // Open rows run without a valid token, so their answers can't count on a user, although the
    // type promises one.
    if (!user && !row.open)
      return sendJson(response, 401, { status: false, status_code: 401, message: 'Unauthorized' });
    // The tail is what follows the row's own path, decoded: for the row "leads/" and the path
    // "leads/12" it is "12".
    const result = await row.answer({
      world,
      tail: decodeSafely(before.slice(row.path.length)),
      query: new URLSearchParams(query),
      body: body ?? {},
      user: user as NonNullable<typeof user>,
      headers: headers as Record<string, string | undefined>,
    });
    // A prepared reply that gets this far is a lost one: the world has changed by now, and the
    // caller doesn't learn of it.
    if (reply) return cut(response);
    if (result instanceof File) return sendFile(response, result);
    return result instanceof Refusal ? sendJson(response, result.status, result.body) : sendJson(response, 200, result);
  }

  // Exact pairs of method and path come first, then the files and spreadsheets. Anything left gets
  // a page, so a new control has to stand above the last line.
  async function control(path: string, request: IncomingMessage, response: ServerResponse) {
    const what = `${request.method} ${path}`;
    const query = new URLSearchParams(request.url?.split('?')[1]);
    if (what === 'GET /sandbox/requests') return sendJson(response, 200, received);
    if (what === 'GET /sandbox/ip') return sendJson(response, 200, { ip: '203.0.113.7' });
    if (what === 'GET /sandbox/checkout.js')
      return response.writeHead(200, { 'content-type': 'text/javascript; charset=utf-8' }).end(checkoutScript);
    if (what === 'POST /sandbox/replies') {
      const body = (await readBody(request)) as Partial<Prepared>;
      const defaults = { status: 200, delay: 0, times: 1, drop: false, lose: false };
      // The body goes over the defaults, so a test sends only what differs, such as a status of
      // 500.
      prepared.push({ ...defaults, ...body } as Prepared);
      return sendJson(response, 200, { status: true });
    }
    if (what === 'POST /sandbox/reset') {
      // Without `leads` in the query this passes 0, because `Number(null)` is 0.
      world = createWorld(Number(query.get('leads')));
      received = [];
      prepared = [];
      return sendJson(response, 200, { status: true });
    }
    if (path.startsWith('/sandbox/files/'))
      return sendFile(response, fileOf(world, decodeSafely(path.slice('/sandbox/files/'.length))));
    if (path.endsWith('.xlsx'))
      return response.writeHead(200, { 'content-type': 'application/vnd.ms-excel' }).end(sheetOf(path));
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(sandboxPage(path, world));
  }

  async function serveApp(folder: string, path: string, response: ServerResponse) {
    // The consent page is a document of its own, reached with or without the slash at the end.
    const file = normalize(decodeSafely(path)).replace(/^\/consent\/?$/, '/consent/index.html');
    const known = extname(file) in types;
    const send = async (name: string) => {
      // Read before the head is written: when the file is missing nothing has been sent yet, and
      // the `catch` below can still choose another reply.
      const content = await readFile(join(folder, name));
      // Browsers keep an asset for a year without asking again, so changed content there needs a
      // new name. Everything else is checked with the server each time.
      const kept = name.startsWith('/assets/') ? 'max-age=31536000, immutable' : 'no-cache';
      response.writeHead(200, { 'content-type': types[extname(name)], 'cache-control': kept }).end(content);
    };
    // Unknown addresses are the app's own; a missing script must stay missing, or an old page would run a page as code.
    try {
      await send(known ? file : '/index.html');
    } catch {
      if (/^\/(assets|images)\//.test(file)) response.writeHead(404).end();
      else await send('/index.html');
    }
  }

  const server = createServer(async (request, response) => {
    const [path = '/'] = (request.url ?? '/').split('?');
    const backend = (Object.keys(bases) as Backend[]).find(name => path.startsWith(bases[name]));
    try {
      if (backend) await answer(backend, request, response);
      else if (path === '/sandbox' || path.startsWith('/sandbox/')) await control(path, request, response);
      else if (typeof app === 'string') await serveApp(app, path, response);
      else app(request, response);
    } catch (error) {
      console.error(error);
      sendJson(response, 500, { status: false, message: 'The sandbox failed: see its output' });
    }
  });

  // A port that is already taken raises `error` and makes the start fail instead of waiting
  // forever.
  await new Promise<void>((listening, failed) => server.once('error', failed).listen(port, listening));
  // Asks for the real port, which differs from the given one when that was 0.
  const { port: taken } = server.address() as AddressInfo;
  return {
    url: `http://localhost:${taken}`,
    close: () => {
      // `close` calls back once no connection is left, so those still open are ended first.
      server.closeAllConnections();
      return new Promise(closed => server.close(closed));
    },
  };
}
