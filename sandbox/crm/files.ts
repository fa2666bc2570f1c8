import { signFileUrl, uploadFile } from '../../src/core/requests/files';
import { ok, on, refuse } from '../backend';

export const answers = [
  on(uploadFile, ({ world, body }) => {
    const file = body.profile;
    if (!(file instanceof File)) return refuse('Please choose a file');
    const url = `Document/${Date.now()}-${file.name}`;
    world.files.set(url, file);
    return ok({ url, file: { originalname: file.name } });
  }),
  on(signFileUrl, ({ body }) => ok({ url: body.url })),
];
