/*
 * Turns tables of ids and their texts into lists of options, each shaped `{ id, value }`.
 */
import type { Option } from '../core/records/common';

export const choices = (texts: Record<string, string>): Option[] =>
  Object.entries(texts).map(([id, value]) => ({ id, value }));

export const genders = choices({ male: 'Male', female: 'Female', transgender: 'Transgender' });
export const yesOrNo = choices({ yes: 'Yes', no: 'No' });
