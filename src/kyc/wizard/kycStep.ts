import type { ComponentType } from 'react';
import type { Values } from '../../core/base/values';
import { documentField } from '../../core/form/blocks/document';
import type { More } from '../../core/form/blocks/text';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { getKycStep } from '../../core/requests/kyc';
import type { Section } from '../../ui/form/FieldSections';

export interface Saving {
  /** The partner's id. */
  id: Id;
  record: Values;
  values: Values;
  continueLater: boolean;
}

/** A step of the wizard, as data. */
export interface KycStep {
  /** What the servers call the step: "step1". */
  name: string;
  title: string;
  /** What else the form needs beside the stored record; nothing when that can't be had. */
  complete?: (record: Values, id: Id) => Promise<Values | undefined> | Values | undefined;
  sections: (record: Values) => readonly Section[];
  /** The address of the stored file: it is shown signed, and goes back to the servers as `Url`. */
  file?: (record: Values) => unknown;
  /** Draws nothing: stands inside the form, and sets what follows from its values. */
  companion?: ComponentType;
  checksOnProceed?: (record: Values) => boolean;
  /** Gives whether the servers took the step. */
  save: (saving: Saving) => Promise<boolean>;
}

const pictures = 'image/jpeg,image/jpg,image/png';

/** A file of the partner's own. */
export const fileField = (name: string, label: string, more?: More) =>
  documentField(name, label, { accept: `${pictures},application/pdf`, photo: { quality: 50 }, ...more });

export const portraitField = (name: string, label: string, more?: More) =>
  documentField(name, label, { accept: pictures, photo: { quality: 50, front: true }, ...more });

/** What is stored of a step; nothing when that can't be had. */
export async function findRecord(
  { name, complete }: Pick<KycStep, 'name' | 'complete'>,
  id: Id,
): Promise<Values | undefined> {
  const reply = await ask(getKycStep, { param: url`${id}/${name}`, loader: false });
  if (!reply) return undefined;
  const [record = {}] = [reply.data ?? []].flat();
  return complete ? complete(record, id) : record;
}
