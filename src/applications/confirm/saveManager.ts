import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { LenderSpecificDetails } from '../../core/records/application';
import type { Id, Option } from '../../core/records/common';
import { applicationRm } from '../../core/requests/applications';
import { setSelectedLender } from '../../core/store/lead';
import type { RootState } from '../../core/store/store';
import { store } from '../../core/store/store';

/** Who looks after an application at its lender: `value` is his name. */
export interface Manager extends Option {
  mobile?: Id;
  branch?: string;
  email?: string;
  /** The branch's code. */
  code?: string;
}

/** A manager to whom the lender gave no id is chosen by his name. */
export const employeeId = ({ id, value }: Manager) => (id === value ? undefined : id);

export const aboutApplication = ({ lead }: RootState) =>
  url`?leadApplicationId=${lead.selectedLender?.[0]?.id ?? lead.leadFlowData?.lead_app_id}`;

export const categoryName = ({ lead }: RootState) =>
  lead.leadFlowData?.category_name || lead.leadFlowData?.subProductName;

/** Gives what the lender's own form is to know of the manager, once he is saved. */
export async function saveManager(manager: Manager, city: string): Promise<LenderSpecificDetails | undefined> {
  const { value: name, mobile, branch, email, code } = manager;
  const id = employeeId(manager);
  const state = store.getState();
  const data = { rm_name: name, rmId: id, city, code, email, mobile, category_name: categoryName(state) };
  if (!(await ask(applicationRm, { param: aboutApplication(state), data }))) return undefined;
  const [application] = store.getState().lead.selectedLender ?? [];
  // By now another application may be in hand.
  if (application === state.lead.selectedLender?.[0])
    store.dispatch(
      setSelectedLender([{ ...application, rm_id: id, rm_name: name, ...(branch && { rm_branch: branch }) }]),
    );
  return { rmId: id, rmBranch: branch, rmBranchCode: code };
}
