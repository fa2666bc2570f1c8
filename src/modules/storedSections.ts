import { getAt, setAt, type Values } from '../core/base/values';
import type { Field } from '../core/form/field';
import { ask } from '../core/http/ask';
import type { RequestRow } from '../core/http/createApiThunk';
import { capitalizeFirst } from '../core/text/words';
import type { RecordInHand } from './record';
import type { Section } from './sections';

export interface SectionPlan extends Omit<Section, 'stored' | 'save'> {
  /** Where the section stands in the record. */
  place: string;
  row: RequestRow<unknown>;
  /** What tells the section from others of its kind, and whose it is. */
  marks?: Values;
}

/** Both of a person's addresses, on one tab; `names` are those of their sections. */
export const addressPlans = (
  names: Record<'permanent' | 'current', string>,
  plan: Pick<SectionPlan, 'fields' | 'row'>,
): SectionPlan[] =>
  Object.entries(names).map(([addressType, name]) => {
    const part = `${capitalizeFirst(addressType)} Address`;
    const place = `addressMaster.${addressType}`;
    return { ...plan, name, tab: 'Address Details', part, title: `${part} Details`, place, marks: { addressType } };
  });

/** The sections of the record in hand, with what is stored of each. `kept` are the fields that no form shows and each save sends. */
export const storedSections = <Content extends object>(
  record: RecordInHand<Content>,
  content: Content | undefined,
  plans: readonly SectionPlan[],
  kept: readonly string[],
): Section[] =>
  plans.map(({ place, row, marks, ...section }) => {
    // No form of these has all that the servers know: a widow need not say that she is single.
    const fields = section.fields.map((field): Field => ({ ...field, keepsUnlisted: true }));
    const stored = getAt({ ...content }, place) as Values | undefined;

    const save = async (values: Values) => {
      const known = Object.entries({ ...marks, ...stored }).filter(([name]) => kept.includes(name));
      const data = { ...Object.fromEntries(known), ...values };
      const reply = await ask(row, { data });
      // What the servers have saved is in hand from then on.
      if (reply)
        record.patch(record.idOf(content), held => {
          const changed: Values = { ...(held as Values) };
          setAt(changed, place, { ...stored, ...data });
          return changed as Content;
        });
      return Boolean(reply);
    };

    return { ...section, fields, stored, save };
  });
