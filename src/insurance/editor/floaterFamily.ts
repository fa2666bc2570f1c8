/*
 * Defines what is asked of each family member and keeps the list of members. Every card gets a
 * live form when it is made, and the hook passes those forms around without copying their values.
 * Each change of the list is also written to a map outside React, so a screen that is opened again
 * for the same application finds the same forms, with what was entered in them. The map lasts as
 * long as the module and is emptied once no application is in hand.
 */
import { useEffect, useState } from 'react';
import { chipsField, choices, yesOrNo } from '../../core/form/blocks/choice';
import { pastDateField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import { insuranceFields } from '../../core/form/moduleFields';
import { matches, required } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import { genderField } from '../../modules/personFields';
import { type FieldForm, fieldForm } from '../../ui/form/fieldForm';
import { applicationInHand } from '../applicationInHand';

export const relationships = choices({
  self: 'Self',
  spouse: 'Spouse',
  child: 'Child',
  parent: 'Parent',
  grandParent: 'Grand Parent',
  inLaw: 'In-Law (Father, Mother)',
});

const healthIssues = choices({
  diabetes: 'Diabetes',
  bp: 'Blood Pressure',
  surgery: 'Any Surgery',
  thyroid: 'Thyroid',
  asthma: 'Asthma',
  others: 'Others',
});

export const familyMemberFields = insuranceFields([
  chipsField('relationship', 'Relationship *', relationships, { missing: 'Please select relationship.' }),
  textField('pincode', 'Pin Code', {
    missing: 'Pin Code is Required',
    formats: [matches(Regex.PINCODE, 'Pin Code must be 6 digits')],
    emptied: 'wrong',
  }),
  genderField(),
  pastDateField('dateOfBirth', 'Date of Birth', { missing: 'DOB is Required.' }),
  chipsField('goodHealth', 'Are you of Good health?', yesOrNo, { missing: 'Please select if you are in good health.' }),
  chipsField('existingHealthIssues', 'Existing Health Issues', healthIssues, {
    many: true,
    // A member who is opened again shows what he has.
    startsEmpty: false,
    missing: 'Please select existing health issues.',
  }),
  {
    name: 'goodHealthDetails',
    kind: 'textarea',
    label: 'Existing Health Condition Details',
    maxLength: 300,
    // Worked out from the current values: answering 'no' to good health makes the details
    // required, while any other answer leaves them optional.
    rules: ({ goodHealth }) =>
      goodHealth === 'no' ? [required('Please provide details of existing health conditions.')] : [],
  },
]);

export type FamilyMember = readonly [id: string, form: FieldForm];

/** The number of the newest card: none gets that of another. */
let cards = 0;
/**
 * Counts up before use, so the first card is `cardId1`. The number is not set back when the
 * families are cleared, so an id is not given twice.
 */
const newMember = (): FamilyMember => [`cardId${++cards}`, fieldForm(familyMemberFields)];

/** The families by application. No server takes them yet. */
const families = new Map<string, readonly FamilyMember[]>();
// Only a null or undefined id clears the map; changing from one application to another keeps the
// families of both.
applicationInHand.subscribe(() => applicationInHand.id() ?? families.clear());

/** Whom a family floater insures. The list begins with one card; of an application it is there again. */
export function useFloaterFamily(application = '') {
  // Passed as a function, so it runs on the first render alone and later renders don't make and
  // number unused cards. A stored list with no members is still a list and comes back empty,
  // without a new card.
  const [members, setMembers] = useState(() => families.get(application) ?? [newMember()]);
  useEffect(() => {
    if (application) families.set(application, members);
  }, [application, members]);
  return {
    members,
    add: () => setMembers(all => [...all, newMember()]),
    // Compares the pairs by identity, so the caller has to pass one taken from `members`; a
    // rebuilt pair with the same id removes nothing.
    remove: (gone: FamilyMember) => setMembers(all => all.filter(one => one !== gone)),
  };
}
