import { encryptText } from '../base/cipher';
import { storage } from '../base/storage';
import { whenIdle } from '../base/whenIdle';
import type { Typing } from '../form/retype';
import type { Id } from '../records/common';
import { decode } from './snapshot';
import { snapshot, store } from './store';
import { dmaInHand } from './users';

/*
 * What users typed into forms and did not save. A form is known by whom it is about and by its own name: two customers, and
 * two users, never share one. Stored on phones: one encrypted entry for all, the newest form last.
 */
const entry = 'typed.v1';

type Forms = Record<string, Typing | undefined>;

/** The most forms that are kept: nobody comes back to more. */
const most = 40;

/** Customers have no id: their link tells them apart, or the lead that it opened. */
function user() {
  const { users, lead } = store.getState();
  const { id, byLink } = users.user_details ?? {};
  return id ?? byLink ?? `lead ${lead.leadFlowData?.leadId}`;
}

/** What a form's typing is kept by. `ofLead` and its neighbours make it: a mere text would be every customer's. */
export type FormName = string & { readonly madeBy: 'ofLead, ofPartner or formOf' };

/** The name of a form about this record. */
export const formOf = (record: string, form: string) => `${user()} ${record} ${form}` as FormName;

/** The name of a form about the lead in hand. A lead that no server knows yet goes by its turn. */
export function ofLead(form: string) {
  const { leadFlowData, turn } = store.getState().lead;
  return formOf(`lead ${leadFlowData?.leadId ?? `new ${turn}`}`, form);
}

export const ofPartner = (form: string, id: Id | undefined = dmaInHand(store.getState().users)) =>
  formOf(`partner ${id}`, form);

let known: Forms | undefined;

const all = () => (known ??= decode<Forms>(storage.get(entry)) ?? {});

addEventListener('storage', ({ key }) => {
  // Another tab has written.
  if (key === entry) known = undefined;
});

function write(forms: [string, Typing | undefined][]) {
  const next = Object.fromEntries(forms.filter(([, typing]) => typing && Object.keys(typing).length).slice(-most));
  const text = JSON.stringify(next);
  // Where the session has ended in another tab, nothing is left here.
  if (text === JSON.stringify(all()) || !snapshot.isOpen()) return;
  known = next;
  storage.set(entry, encryptText(text));
}

/** Forms that were typed into since the last write. */
const news = new Map<string, () => Typing>();
let pause: ReturnType<typeof setTimeout> | undefined;

export const typedInto = (form: string) => news.get(form)?.() ?? all()[form];

/** Writes what a form holds in the next pause: no key waits for the cipher. */
export function keepTyped(form: string, read: () => Typing) {
  // What its screen does when the session ends is nobody's typing.
  if (!form.startsWith(`${user()} `)) return;
  news.set(form, read);
  clearTimeout(pause);
  pause = setTimeout(whenIdle, 400, writeTyped);
}

export function writeTyped() {
  const changed = [...news].map(([form, read]): [string, Typing] => [form, read()]);
  if (news.size) write([...Object.entries(all()).filter(([form]) => !news.has(form)), ...changed]);
  news.clear();
}

/** Forgets what was typed into the forms whose names begin so: all of it, or these fields. */
export function forgetTyped(names = '', fields?: readonly string[]) {
  writeTyped();
  const left = (typing: Typing = {}) =>
    fields && Object.fromEntries(Object.entries(typing).filter(([field]) => !fields.includes(field)));
  write(Object.entries(all()).map(([form, typing]) => [form, form.startsWith(names) ? left(typing) : typing]));
}

/** Forgets what anybody but this user has typed. */
export const leaveTypedTo = (user?: number) =>
  write(Object.entries(all()).filter(([form]) => form.startsWith(`${user} `)));

// A phone may end a hidden page without another word.
addEventListener('pagehide', writeTyped);
document.addEventListener('visibilitychange', () => document.visibilityState === 'hidden' && writeTyped());
