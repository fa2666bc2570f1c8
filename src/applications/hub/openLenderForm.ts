import { go, place } from '../../core/address';
import type { Values } from '../../core/base/values';
import { askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { resumeLenderForm } from '../../core/lead/resumeLenderForm';
import { paths } from '../../core/paths';
import type { LenderSpecificDetails, LoanApplication } from '../../core/records/application';
import type { Id } from '../../core/records/common';
import { fetchPnbApplicationDetails } from '../../core/requests/lenders/pnbHousing';
import { takeApplication } from '../../core/store/flows';
import { setLenderFormData, setLenderSpecificDetails } from '../../core/store/lead';
import type { AppDispatch, RootState } from '../../core/store/store';
import { lenderNamed, lenderWith } from '../../core/tables/lenders';

interface Opened {
  /** What the form goes on with. */
  form: LenderSpecificDetails;
  /** What one lender keeps beside the form. */
  beside?: Values;
}

const anew: Opened = { form: { step: 'step1' } };

/** Nothing without a reply: a form that opened then would be saved over what it has not read. */
async function findForm(application: LoanApplication, lead_id?: Id): Promise<Opened | undefined> {
  const { id: lead_application_id, lender_id, lender_name, bank_app_no, product_category_id } = application;
  const ids = { lead_id, lead_application_id, lender_id };
  if (lenderWith(lender_id)?.keepsForm) return findKeptForm(ids);
  if (!bank_app_no && lenderNamed(lender_name).unsavedFor === Number(product_category_id)) return anew;
  const form = await resumeLenderForm(ids);
  return form && { form };
}

/** The form of a lender that keeps the record itself. */
async function findKeptForm(ids: LenderSpecificDetails): Promise<Opened | undefined> {
  const reply = await askHere(fetchPnbApplicationDetails, { param: url`${ids.lead_application_id}`, refusals: true });
  if (!reply) return undefined;
  if (!reply.status) {
    // A form that was saved before must not begin anew: its fee may be paid.
    const saved = await resumeLenderForm(ids);
    return saved && !saved.lead_spf_detail_id ? anew : undefined;
  }
  const { step, typeOfEmp, pnb_esign_invitation_link1, pnb_esign_invitation_link2 } = reply.data ?? {};
  return {
    form: {
      step: step || 'step1',
      applicantEsignLink: pnb_esign_invitation_link1,
      coApplicantEsignLink: pnb_esign_invitation_link2,
    },
    beside: { occupation: typeOfEmp },
  };
}

/**
 * Opens the lender's own form: from its beginning, from where it was left, or at what the lender says in the end. `known`: what
 * a stage before the form has brought. Gives whether it opened.
 */
export const openLenderForm =
  (application: LoanApplication, at: 'newForm' | 'savedForm' | 'lastStep', known: LenderSpecificDetails = {}) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    // A form that was left in its first step stands at the stage before it, too.
    const found = await findForm(application, getState().lead.leadFlowData?.leadId);
    if (!found) return false;
    const { form, beside } = found;
    dispatch(takeApplication(application));
    dispatch(setLenderFormData(beside ?? {}));
    const step = at === 'lastStep' ? { step: lenderNamed(application.lender_name).lastStep } : {};
    dispatch(setLenderSpecificDetails({ lead_application_id: application.id, ...known, ...form, ...step }));
    // The first page of a customer's visit stays behind: a step back would end it.
    go(paths.lenderSpecificFormRouter, { replace: at !== 'savedForm' && place.get().position > 0 });
    return true;
  };
