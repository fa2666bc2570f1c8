import { readdirSync } from 'node:fs';
import type { Row } from './backend';

export type Backend = 'crm' | 'insurance' | 'realestate';

const folder = (name: string) => new URL(`${name}/`, import.meta.url);

/** What the files of a folder export under that name. */
async function gather(name: string, backend: string): Promise<Row[]> {
  const files = readdirSync(folder(name), { recursive: true }).map(String);
  const topics = files.filter(file => file.endsWith('.ts') && !file.endsWith('.test.ts'));
  const found = await Promise.all(topics.map(file => import(/* @vite-ignore */ new URL(file, folder(name)).href)));
  return found.flatMap(topic => topic[backend] ?? []);
}

/** What each backend answers: `crm/leads.ts` the requests of `core/requests/leads.ts`, and so on. */
export const rows: Record<Backend, Row[]> = {
  crm: await gather('crm', 'answers'),
  insurance: await gather('modules', 'insurance'),
  realestate: await gather('modules', 'realestate'),
};
