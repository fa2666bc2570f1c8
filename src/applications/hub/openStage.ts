import { go, whileHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { isToFillIn } from '../../core/lead/currentStage';
import { loanCategory } from '../../core/lead/loanCategory';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import type { LenderSpecificDetails, LoanApplication } from '../../core/records/application';
import type { Id } from '../../core/records/common';
import { checkLenderBlacklist } from '../../core/requests/applications';
import { takeApplication } from '../../core/store/flows';
import type { AppDispatch, RootState } from '../../core/store/store';
import { commonForms } from '../../core/tables/commonForms';
import { LeadStage } from '../../core/tables/leadStages';
import { nextStage, type Stage } from '../../core/tables/lenderRoads';
import { lenderNamed } from '../../core/tables/lenders';
import { t } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { refusalByPincode } from '../refusalByPincode';
import { openLenderForm } from './openLenderForm';

const withLenders: string[] = [LeadStage.LOGIN, LeadStage.SANCTIONED, LeadStage.DISBURSED];

/**
 * Once a stage is recorded an application is with its lender, until the lender wants to know more. `leadStatus`: the list that
 * the lead was opened from. A customer comes by a link, without one: each application's own stage counts for him.
 */
export function isOpenable(application: LoanApplication, leadStatus?: string) {
  const stage = leadStatus || textOf(application.status);
  return stage === LeadStage.ACTION_PENDING || (isToFillIn(application) && !withLenders.includes(stage));
}

type Open = (dispatch: AppDispatch, getState: () => RootState) => unknown;

const screens: Partial<Record<Stage, string>> = {
  code: paths.lenderOtpVerification,
  manager: paths.rmSelection,
  serverForm: paths.bankOnlineForm,
};

/**
 * Opens what follows on a finished stage, and in its place, so that no way back leads into that again. Gives whether it could
 * be opened.
 */
export const openNext =
  (done: 'afterCode' | 'afterManager', known?: LenderSpecificDetails) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    const state = getState();
    const [application = {}] = state.lead.selectedLender ?? [];
    const stage = nextStage(lenderNamed(application.lender_name), loanCategory(state), done);
    const screen = screens[stage];
    if (!screen) return dispatch(openLenderForm(application, 'newForm', known));
    go(screen, { replace: true });
    return true;
  };

/** Only an application that is made in the app has stages here. */
const stageOf = ({ app_off_status, lender_name, lender_form_page_status_flag }: LoanApplication, category: number) =>
  app_off_status === 'online' ? nextStage(lenderNamed(lender_name), category, lender_form_page_status_flag) : 'nothing';

/** What a tap on the application opens, if anything. */
function roadOf(application: LoanApplication, category: number): Open | undefined {
  if (['offline', 'redirect'].includes(application.app_off_status ?? ''))
    return dispatch => {
      dispatch(takeApplication(application));
      go(paths.bankVisitSite);
    };
  const stage = stageOf(application, category);
  if (stage === 'newForm' || stage === 'savedForm' || stage === 'lastStep') return openLenderForm(application, stage);
  const screen = stage === 'commonForm' ? commonForms[category] : screens[stage];
  if (!screen) return undefined;
  return dispatch => {
    dispatch(takeApplication(application));
    go(screen);
  };
}

/** Why an application can't go on: an empty text where it can. A check that fails is no objection. */
async function findObjection(application: LoanApplication, mobile?: Id) {
  const { id, lead_id: leadId, lender_name: lender } = application;
  const data = { id, lender, mobile, leadId };
  const blacklist = await ask(checkLenderBlacklist, { data, refusals: true });
  if (blacklist?.data?.isBlacklisted) return 'User is Blacklisted from the lender.';
  return refusalByPincode(application);
}

/** Opens what the application waits for, and gives what stands against it. */
export const openStage =
  (application: LoanApplication) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<string | undefined> => {
    const state = getState();
    const category = loanCategory(state);
    if (stageOf(application, category) === 'done') {
      const message = t('Already you have completed process for ') + textOf(application.lender_name);
      showToast({ type: 'error', message });
    }
    const open = roadOf(application, category);
    if (!open) return undefined;
    const objection = await whileHere(findObjection(application, state.lead.leadFlowData?.leadMobile));
    if (objection === '') await dispatch(open);
    return objection;
  };
