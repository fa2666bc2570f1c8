import { signFileUrl, uploadFile } from '../../src/core/requests/files';
import { type Call, ok, on, refuse } from '../backend';
import { paper } from '../demo/papers';
import type { World } from '../world';

export const answers = [
  on(uploadFile, ({ world, body }) => {
    const file = body.profile;
    if (!(file instanceof File)) return refuse('Please choose a file');
    const url = `Document/${Date.now()}-${file.name}`;
    world.files.set(url, file);
    return ok({ url, file: { originalname: file.name } });
  }),
  // What is not stored here can be shown as it is.
  on(signFileUrl, ({ body }) => {
    const [key] = /Document\/[^?]*/.exec(String(body.url)) ?? [];
    return ok({ url: key ? `/sandbox/files/${key}?expires=${Date.now() + body.expire_time * 1000}` : body.url });
  }),
  {
    method: 'GET' as const,
    path: 'user/download_proxy',
    answer: ({ world, query }: Call) => fileOf(world, query.get('key')),
  },
];

/** An uploaded file, or a paper of the demo data. */
export const fileOf = ({ files }: World, key: string | null) => files.get(key ?? '') ?? paper(key ?? '');
