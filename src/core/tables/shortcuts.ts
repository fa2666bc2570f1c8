import { paths } from '../paths';

/** What a tapped app shortcut opens for a signed-in user; any other one leads to the Home tab. */
export const shortcutPaths: Record<string, string | undefined> = {
  helpdesk: paths.contactUs,
  credit_score: paths.checkCreditScore,
  add_lead: paths.addLeads,
};
