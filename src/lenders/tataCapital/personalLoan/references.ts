/*
 * Asks for two people who know the customer, on two pages with the same fields. The first page
 * only saves its answers in the form. The second joins them with its own, updates the opportunity
 * and then submits the application, so it depends on what the first has saved.
 */
import { isEmpty, type Values } from '../../../core/base/values';
import { pincodeFields } from '../../../core/form/blocks/address';
import { choiceField, texts } from '../../../core/form/blocks/choice';
import { type More, textField } from '../../../core/form/blocks/text';
import { type Field, startValues } from '../../../core/form/field';
import { submitTataPlApplication } from '../../../core/requests/lenders/tataCapital';
import { fieldStep, numbersIn } from '../../lenderForm';
import { otherMobileField } from '../../lenderLists';
import { patchLenderForm } from '../../saveLenderForm';
import { webAddress } from '../../visit/webAddress';
import { askAloud, code, numbersOf, updateOpportunity } from './opportunity';

const TataPlRelationOptions = texts('Relative', 'Friend');

/** Somebody who knows the customer. */
function referenceFields(which: 1 | 2): Field[] {
  // For the first person, 'First Name' gives the field ReferenceFirstName1, labelled 'Reference 1
  // First Name (as per Aadhaar) *', while its message stays 'Reference First Name is required'.
  const label = (what: string) => `Reference ${which} ${what} *`;
  const asked = (name: string, what: string, more?: More) =>
    textField(`Reference${name}${which}`, label(what), { missing: `Reference ${what} is required`, ...more });
  const named = (name: string, what: string) =>
    asked(name, what, { label: label(`${what} (as per Aadhaar)`), look: 'capitalize' });
  return [
    named('FirstName', 'First Name'),
    named('LastName', 'Last Name'),
    otherMobileField(`ReferenceMobileNumber${which}`, label('Mobile Number'), 'Mobile'),
    asked('Address', 'Address'),
    asked('Landmark', 'Landmark'),
    choiceField(`ApplicantRelationship${which}`, label('Applicant Relationship'), TataPlRelationOptions, {
      missing: 'Applicant Relationship is required',
    }),
    ...pincodeFields(`ReferencePincode${which}`, label('Pincode'), {
      wrong: 'Pincode should be 6 Digits',
      cityName: `ReferenceCity${which}`,
      stateName: `ReferenceState${which}`,
    }),
    {
      name: `AddressType${which}`,
      kind: 'hidden',
      label: '',
      // A saved type is kept; a missing or empty one becomes 'OfficeAddress'.
      start: record => record[`AddressType${which}`] || 'OfficeAddress',
    },
  ];
}

/**
 * Shared by both steps: the second uses these fields to pick the first person's answers out of the
 * saved record.
 */
const first = referenceFields(1);

/**
 * What is found here reaches the drafts as about.found.
 */
const findAddress = async () => ({ sourceSystemURL: await webAddress() });

export const referenceOne = fieldStep({
  code,
  load: findAddress,
  fields: first,
  next: 'step5',
  sends: (about, values) => ({ ...numbersOf(about), ...about.found, ...values, isNewLead: undefined }),
  // The lender gets the first reference together with the second.
  isHeldBack: true,
  handsOver: async ({ application, saved }, values) => {
    // Merged over what was saved before, so earlier answers outside this page survive.
    patchLenderForm(application, { lender_spf_details: { ...saved, ...values } });
    return { status: true };
  },
});

export const referenceTwo = fieldStep({
  code,
  load: findAddress,
  fields: referenceFields(2),
  // The first person's answers come from the record, as this page doesn't hold them. isNewLead is
  // true only when none of this page's values is empty.
  sends: (about, values) => ({
    ...numbersOf(about),
    ...about.found,
    ...startValues(first, about.saved),
    isNewLead: !Object.values(values).some(isEmpty),
  }),
  handsOver: async (about, values) => {
    const told = await updateOpportunity(about, 'v2', { ...startValues(first, about.saved), ...values });
    // The application is submitted only after a good update; a refusal goes back with its words
    // for the page to show.
    if (!told?.status) return told;
    const { lead_spf_detail_id } = about.form;
    return askAloud(submitTataPlApplication, { lead_spf_detail_id });
  },
  refusal: ({ message }) => message,
  ends: ({ data }) => {
    // A reply without a response falls back to an empty object, so reading the two numbers can't
    // throw.
    const { WEBTOP_ID, OpportunityId } = (data?.response ?? {}) as Values;
    return {
      number: numbersIn(
        ['Application No', data?.application_id, '\n'],
        ['Webtop No', WEBTOP_ID, '\n'],
        ['Opportunity ID', OpportunityId],
      ),
    };
  },
});
