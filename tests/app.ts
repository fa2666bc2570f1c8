import { test as base, expect, type Page } from '@playwright/test';
import { startSandbox } from '../sandbox/server';

export interface Received {
  backend: string;
  method: string;
  path: string;
  headers: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: tests look into bodies freely
  body: any;
}

interface Sandbox {
  url: string;
  /** Prepares an answer: see the sandbox's control addresses. */
  reply(answer: object): Promise<void>;
  /** What the backends received whose path begins so. */
  received(path: string): Promise<Received[]>;
}

const post = (url: string, body: object = {}) => fetch(url, { method: 'POST', body: JSON.stringify(body) });

/** Each worker has a sandbox of its own, with the demo data as at the start. */
export const test = base.extend<{ sandbox: Sandbox }, { server: string }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: the test runner asks for this form
    async ({}, use) => {
      const { url, close } = await startSandbox({ app: 'dist-sandbox' });
      await use(url);
      await close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ server }, use) => use(server),
  sandbox: async ({ server }, use) => {
    await post(`${server}/sandbox/reset`);
    await use({
      url: server,
      reply: async answer =>
        void (await post(`${server}/sandbox/replies`, { backend: 'crm', method: 'POST', ...answer })),
      received: async path => {
        const all: Received[] = await (await fetch(`${server}/sandbox/requests`)).json();
        return all.filter(request => request.path.startsWith(path));
      },
    });
  },
});

export { expect, type Page };
