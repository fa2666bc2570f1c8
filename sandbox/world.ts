import type { ApplicationDocument } from '../src/core/records/applicationDocument';
import { leads } from './demo/leads';
import { people } from './demo/people';
import { registrations } from './demo/registrations';
import { uploads } from './demo/uploads';

export interface Message {
  to: string;
  text: string;
  link?: string;
}

/** Everything that the three backends know; a reset makes it anew. */
export const createWorld = () => ({
  people: people(),
  /** Loan leads, newest first. */
  leads: leads(),
  registrations: registrations(),
  /** The ids of those who turned notifications off. */
  silenced: new Set<number>(),
  /** What customers and partners would get by SMS or mail, newest first. */
  messages: [] as Message[],
  /** Uploaded files by their stored key. */
  files: new Map<string, File>(),
  /** Sheets of leads and statuses, newest first. */
  uploads: uploads(),
  /** Of insurance and real-estate applications, by their id. */
  documents: {
    insurance: new Map<number, ApplicationDocument>(),
    realEstate: new Map<number, ApplicationDocument>(),
  },
});

export type World = ReturnType<typeof createWorld>;

export const personOf = ({ people }: World, id: unknown) => people.find(person => person.id === Number(id));
