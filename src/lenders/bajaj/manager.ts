/*
 * Lets the user pick one of the lender's sales people and opens the loan application with that
 * person. `load` sends the token, prospect and offer saved by the prospect step and gets the
 * people to choose from. `handsOver` sends the chosen one together with the offer found, and saves
 * the resulting `loanApplicationID`, which the documents step needs.
 */
import { choiceField } from '../../core/form/blocks/choice';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { createBajajLoanApplication, fetchBajajSalesUsers } from '../../core/requests/lenders/bajaj';
import { textOf } from '../../core/text/words';
import { applicationId, fieldStep, refused } from '../lenderForm';
import { patchLenderForm } from '../saveLenderForm';

interface SalesUser {
  Id: string;
  OwnerId?: string;
  Name?: string;
}

interface Found {
  people?: readonly SalesUser[];
  OfferId?: string;
  productName?: string;
}

/** The people come as a text within the reply. */
function peopleIn(text: unknown): readonly SalesUser[] {
  try {
    // The picker takes the Id as the choice and the Name as its text, so an entry that lacks
    // either is dropped: of one with both and one with only an Id, the first remains.
    return rowsIn<SalesUser>(JSON.parse(textOf(text))).filter(one => one?.Id && one.Name);
  } catch {
    // A text that can't be parsed counts as a list of nobody, and `load` then finds nothing.
    return [];
  }
}

/** The lender's manager takes the applicant on: with him the application begins there. */
export const manager = fieldStep<Found>({
  needs: ({ prospectId }) => Boolean(prospectId),
  load: async ({ form: { token, prospectId, offerId, product, lead_spf_detail_id } }) => {
    const data = { token, prospectId, offerId, product, lead_spf_detail_id };
    const offer = (await ask(fetchBajajSalesUsers, { data }))?.data;
    const people = peopleIn(offer?.SalesUser);
    // With nobody to choose, the required picker could never be answered, so nothing is given back
    // instead of an empty list.
    return people.length ? { people, OfferId: offer?.OfferId, productName: offer?.productName } : undefined;
  },
  fields: ({ found: { people = [] } }) => [
    choiceField(
      'RMManager',
      'RM Manager *',
      people.map(({ Id, Name }) => ({ id: Id, value: textOf(Name) })),
      {
        kind: 'picker',
        people: true,
        searchHint: 'Search',
        listTitle: 'Select RM Manager',
        missing: 'RM Manager is Required',
      },
    ),
  ],
  next: 'step3',
  handsOver: async (about, { RMManager }) => {
    const { application, form, found } = about;
    // The form holds just the Id, so the owner and the name are looked up again among the loaded
    // people.
    const chosen = found.people?.find(({ Id }) => Id === RMManager);
    const data = {
      token: form.token,
      lead_spf_detail_id: form.lead_spf_detail_id,
      leadApplicationId: applicationId(about),
      OfferId: found.OfferId,
      product: found.productName,
      userId: chosen?.Id,
      OwnerId: chosen?.OwnerId,
      rmName: chosen?.Name,
    };
    const reply = await ask(createBajajLoanApplication, { data, refusals: true });
    const made = reply?.data;
    if (!made?.Success) return refused(reply);
    patchLenderForm(application, { loanApplicationID: made.loanApplicationID });
    return { status: true };
  },
  isHeldBack: true,
  draft: false,
});
