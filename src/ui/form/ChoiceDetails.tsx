import { useMemo } from 'react';
import type { Field } from '../../core/form/field';
import { chosenOption } from '../../core/form/options';
import { isOwnPath, url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import type { LenderFormField } from '../../core/records/lenderFormField';
import { detailsAt } from '../../core/requests/lenderForms';
import { capitalizeWords, textOf } from '../../core/text/words';
import { ReadLine } from '../kit/page/ReadLine';
import { useReply } from '../screens/useReply';
import { useFormPart, useFormValue } from './useFormValue';

/** Whether the server wants to hear of each choice in a field. */
const isToldOf = ({ type, on_change, dropdown_change_api_call }: LenderFormField) =>
  type === 'dropdownSelect' && Boolean(on_change) && isOwnPath(dropdown_change_api_call);

interface ChoiceDetailsProps {
  described: LenderFormField;
  field: Field;
  leadId?: Id;
}

/** Tells the server what was chosen, and shows what it has to say of that. */
function ChoiceDetails({ described, field, leadId }: ChoiceDetailsProps) {
  const { name, dropdown_change_api_call, static_field, static_keys } = described;
  const { form } = useFormPart();
  const row = useMemo(() => detailsAt(name, textOf(dropdown_change_api_call)), [name, dropdown_change_api_call]);
  // The server knows the choice that it has given itself.
  const chosen = useFormValue(values => (form.isChanged(name) ? chosenOption(field, values)?.value : undefined));
  const { reply } = useReply(
    row,
    chosen !== undefined && { param: url`?lead_id=${leadId}&rm_name=${chosen}`, loader: false, once: true },
  );
  const known = (static_field && Array.isArray(static_keys) ? static_keys : []).filter(key =>
    textOf(reply?.data?.[key]),
  );
  return known.map(key => (
    <ReadLine key={key} label={capitalizeWords(key)}>
      {textOf(reply?.data?.[key])}
    </ReadLine>
  ));
}

/** For the `notes` of a form that a server has described: below such choices stands what it has to say of them. */
export function useChoiceDetails(fields: readonly Field[], described: readonly LenderFormField[], leadId?: Id) {
  return useMemo(() => {
    const told = fields.flatMap(field => {
      const known = [described].flat().find(one => textOf(one?.name) === field.name);
      return known && isToldOf(known) ? [[field.name, { field, described: known, leadId }] as const] : [];
    });
    return Object.fromEntries(told.map(([name, about]) => [name, <ChoiceDetails key={name} {...about} />]));
  }, [fields, described, leadId]);
}
