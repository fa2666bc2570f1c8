import { ask } from '../../http/ask';
import { isOwnPath, url } from '../../http/url';
import type { Id } from '../../records/common';
import type { LenderFormField } from '../../records/lenderFormField';
import { optionsAt } from '../../requests/lenderForms';
import { getMasterList } from '../../requests/masters';
import { textOf } from '../../text/words';
import { optionsOf } from '../blocks/choice';
import type { Field } from '../field';

/** Whose form it is: the servers' own lists depend on it. */
export interface Asker {
  leadId?: Id;
  lenderName?: string;
}

/** Each list is fetched once, whichever field and form it is for. */
const masterOptions = optionsOf(
  getMasterList,
  ({ list }) => ({ param: url`${textOf(list)}`, loader: false }),
  'id',
  'value',
);

const isServers = ({ other_api, url: path }: LenderFormField) => Boolean(other_api) && isOwnPath(path);

const hasOwnList = (field: LenderFormField) => Boolean(textOf([field.key].flat()[0])) || isServers(field);

type Choice = Pick<Field, 'options' | 'list'>;

function choiceOf(field: LenderFormField, { leadId, lenderName }: Asker): Choice {
  const { name, key, url: path } = field;
  if (!isServers(field)) return { options: masterOptions, list: () => [key].flat().map(textOf).join() };
  const row = optionsAt(name, textOf(path));
  const asked = { param: url`${leadId}`, data: { lendername: lenderName }, loader: false } as const;
  return { options: async () => (await ask(row, asked))?.data };
}

/**
 * Gives what each field offers. A field of a co-applicant offers what the applicant's own field of that name does; some are
 * named after it with more behind an underscore.
 */
export function describedChoices(described: readonly LenderFormField[], asker: Asker) {
  const known = new Map<string, Choice>();
  for (const field of described) if (field.type === 'dropdownSelect') known.set(field.name, choiceOf(field, asker));
  return (field: LenderFormField): Choice => {
    const { name } = field;
    const ofApplicant = hasOwnList(field) ? undefined : known.get(name.split('_')[0] ?? '');
    const choice = known.get(name) ?? ofApplicant ?? choiceOf(field, asker);
    known.set(name, choice);
    return choice;
  };
}
