import { isEmpty, type Values } from '../base/values';
import type { ApplicationDocument } from '../records/applicationDocument';

/** What went wrong, beside the words for it: a draft may miss values, and hold what a server refused. A hint holds nothing back. */
type ErrorKind = 'required' | 'refused' | 'hint' | 'matches' | 'length' | 'range' | 'custom';

export interface Rule {
  kind: ErrorKind;
  message: string;
  /** Gets the whole form as well, for rules across fields. */
  ok: (value: unknown, values: Values) => boolean;
}

/** For a field's `send`: what nobody has filled in is left out. */
export const ifAny = (value: unknown) => (isEmpty(value) ? undefined : value);

const text = (value: unknown) => String(value ?? '');

export const required = (message: string): Rule => ({ kind: 'required', message, ok: value => !isEmpty(value) });

/** For consents: the box must be ticked. */
export const accepted = (message: string): Rule => ({ kind: 'required', message, ok: value => value === true });

/** The record of a deleted file stays, without its content. */
export const uploaded = (message: string): Rule => ({
  kind: 'required',
  message,
  ok: value => Boolean((value as ApplicationDocument | undefined)?.content),
});

/** An empty text must match as well: optional fields wrap their rules in `ifFilled`. */
export const matches = (pattern: RegExp, message: string): Rule => ({
  kind: 'matches',
  message,
  ok: value => pattern.test(text(value)),
});

/** Like `matches`, by a pattern that a server sends. One that is no pattern asks for nothing. */
export function matchesSource(source: string, message: string): Rule[] {
  try {
    return [matches(new RegExp(source), message)];
  } catch {
    return [];
  }
}

export const maxLength = (most: number, message: string): Rule => ({
  kind: 'length',
  message,
  ok: value => text(value).length <= most,
});

export const exactLength = (length: number, message: string): Rule => ({
  kind: 'length',
  message,
  ok: value => text(value).length === length,
});

const inRange = (holds: (value: number) => boolean, message: string): Rule => ({
  kind: 'range',
  message,
  ok: value => isEmpty(value) || holds(Number(value)),
});

export const atLeast = (least: number, message: string) => inRange(value => value >= least, message);
export const atMost = (most: number, message: string) => inRange(value => value <= most, message);

export const check = (ok: Rule['ok'], message: string): Rule => ({ kind: 'custom', message, ok });

export const ifFilled = (rule: Rule): Rule => ({
  ...rule,
  ok: (value, values) => isEmpty(value) || rule.ok(value, values),
});
