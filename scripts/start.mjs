/*
 * Serves the sandbox and the app on one port, then prints their addresses. The app is built into
 * dist-sandbox first, or with --live comes from Vite's middlewares.
 */
import { build, createServer, runnerImport } from 'vite';

const mode = 'sandbox';
const live = process.argv.includes('--live');
const port = Number(process.env.PORT ?? 5173);

const { module } = await runnerImport('./sandbox/server.ts');

async function builtApp() {
  process.env.NODE_ENV = 'production';
  await build({ mode, logLevel: 'warn' });
  return 'dist-sandbox';
}

/**
 * With the default port 5173, live reload takes 15173, so a PORT above 55535 leaves no valid
 * number for it.
 */
async function liveApp() {
  // The second of two apps on one machine reloads its own pages, too.
  const server = { middlewareMode: true, hmr: { port: port + 10_000 } };
  const vite = await createServer({ mode, server, appType: 'spa' });
  return vite.middlewares;
}

const app = live ? await liveApp() : await builtApp();
/**
 * Only a taken port gets the short message; another failure is thrown on with its stack.
 */
const { url } = await module.startSandbox({ port, app }).catch(failure => {
  if (failure.code !== 'EADDRINUSE') throw failure;
  console.error(`Port ${port} is taken: choose another one with PORT.`);
  process.exit(1);
});

console.log(`
  The app:      ${url}
  The sandbox:  ${url}/sandbox

  Sign in as an active DMA with the mobile 9876500001 and the OTP 1234.
  The sandbox's page lists the other demo users.
`);
