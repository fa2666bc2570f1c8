import { ask } from '../http/ask';
import { type ApplicationDocument, applicationDocument } from '../records/applicationDocument';
import { addInsuranceDocument, addRealEstateDocument } from '../requests/modules/documents';
import { emptyAsNull, type Field } from './field';

const storeBy = (row: typeof addInsuranceDocument) => async (document: ApplicationDocument) => {
  const reply = await ask(row, { data: document });
  // The content is what was sent: a reply may leave it out, or still have that of a deleted document.
  return reply && applicationDocument({ ...document, ...reply.data, content: document.content });
};

const storeInsuranceDocument = storeBy(addInsuranceDocument);
const storeRealEstateDocument = storeBy(addRealEstateDocument);

/** What a field's name tells of it, in every insurance and real-estate form. */
const typedFields: [name: RegExp, says: Partial<Field>][] = [
  [/mobile/i, { habits: ['mobile'] }],
  [/^pan/i, { look: 'uppercase' }],
  [/name/i, { look: 'capitalize' }],
];

/** The backends of insurance and real estate store whole records: a field that is hidden keeps its value. */
const common = ({ name }: Field): Partial<Field> => ({
  sentHidden: true,
  ...typedFields.find(([pattern]) => pattern.test(name))?.[1],
});

/** The fields of an insurance form: a list says only what is its own. */
export const insuranceFields = (fields: readonly Field[]): Field[] =>
  fields.map(field => ({
    ...common(field),
    startsEmpty: field.many,
    upload: storeInsuranceDocument,
    ...field,
  }));

/** The fields of a real-estate form: empty ones are sent as null. */
export const realEstateFields = (fields: readonly Field[]): Field[] =>
  fields.map(field => ({ ...common(field), send: emptyAsNull, upload: storeRealEstateDocument, ...field }));
