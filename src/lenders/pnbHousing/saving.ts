import { getAt, type Values } from '../../core/base/values';
import { lenderFile } from '../../core/form/blocks/document';
import { checkFields } from '../../core/form/checkFields';
import type { Field } from '../../core/form/field';
import { chosenOption } from '../../core/form/options';
import { textOf } from '../../core/text/words';
import { aboutNow, applicationId } from '../lenderForm';
import { saveLenderForm } from '../saveLenderForm';

export const code = 'pnb_hl_lap';

/** Which application a request is about. */
export function applicationInHand() {
  const about = aboutNow();
  return { lender_name: code, lead_id: about.lead.leadId, lead_application_id: applicationId(about) };
}

/** The lender keeps the photo apart from the answers, and never gives it back. */
export const photoField = lenderFile(code, 'passportSizePhoto.Url', 'Passport Size Photo', {
  accept: 'image/png,image/jpeg',
  maxSize: undefined,
  note: undefined,
  underHeading: true,
  missing: 'Passport Size Photo Required.',
});

/** Without a photo nothing is sent: an empty text would take the place of the one that the lender has. */
export function photoIn(values: Values) {
  const passport_photo = textOf(getAt(values, photoField.name)) || undefined;
  return { passport_photo_file_name: passport_photo?.split('/')[2], passport_photo };
}

/** The names of the fields whose values may be saved. Of the others the lender keeps what it has. */
export function rightNames(fields: readonly Field[], values: Values) {
  const errors = checkFields(fields, values);
  return fields.flatMap(({ name }) => (getAt(errors, name) ? [] : name));
}

/** What the user has read for a choice: the lender wants some of these beside their ids. */
export const textsOf = (fields: readonly Field[], values: Values, names: Record<string, string>): Values =>
  Object.fromEntries(
    Object.entries(names).map(([key, name]) => {
      const field = fields.find(one => one.name === name);
      return [key, field && chosenOption(field, values)?.value];
    }),
  );

/** This lender takes the answers as they are, without a record around them. */
export const saveAnswers = (answers: Values, next: `step${number}`, isDraft: boolean) =>
  saveLenderForm({
    code,
    next,
    isDraft,
    values: {},
    more: { ...answers, isNewLead: true, lender_spf_details: undefined, lead_spf_detail_id: undefined },
  });
