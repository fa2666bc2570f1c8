/*
 * Turns data of the lead list from one form into another: the chosen filters into what the server
 * is asked, and a lead's row into what its card shows.
 */
import type { Values } from '../../core/base/values';
import type { InsuranceLeadRow } from '../../core/requests/modules/insuranceLeads';
import { formatDate } from '../../core/text/dates';
import { t } from '../../core/text/text';
import { fullName, textOf } from '../../core/text/words';
import type { Fact } from '../../ui/lists/RecordCard';

/** What a listing is asked for beside its stage: the server takes several choices as one text. */
export function narrowedBy(filters: Values): Values {
  // Wrapping and flattening lets a single value, such as a date, pass the same way as a list of
  // cities.
  const said = Object.entries(filters)
    .map(([name, chosen]) => [name, [chosen].flat().map(textOf).filter(Boolean).join(', ')])
    .filter(([, text]) => text);
  // The flag goes with at least one filter; with none the request stays as it was without filters.
  return said.length ? { ...Object.fromEntries(said), filterFlag: true } : {};
}

/** A campaign has no owner of its own, but the agent who brought the lead. */
function ownerOf({ lead_status, agent_id, leadOwner }: InsuranceLeadRow) {
  if (textOf(lead_status) !== 'Campaign') return `${t('Lead Owner')}: ${textOf(leadOwner)}`;
  const agent = textOf(agent_id);
  return agent && agent !== '0' ? `${t('Agent ID')}: ${agent} (${textOf(leadOwner)})` : '';
}

export function cardOf(lead: InsuranceLeadRow) {
  const { id, lead_app_id, createdAt, first_name, category_name, lead_status, city, mobile_no } = lead;
  const facts: Fact[] = [
    { icon: 'shield', text: textOf(category_name) },
    { icon: 'direction', text: textOf(city) },
    { icon: 'assign', text: ownerOf(lead), wide: true },
  ];
  // Lead 7 with application 12 is numbered '# L7  # A12', and without one '# L7'. 'Unknown'
  // replaces an empty first name, and facts without text are left out.
  return {
    number: `# L${id}${lead_app_id ? `  # A${lead_app_id}` : ''}`,
    date: formatDate(createdAt, 'dd mmmm yyyy'),
    name: fullName({ ...lead, first_name: textOf(first_name) || t('Unknown') }),
    pills: [lead_status],
    facts: facts.filter(({ text }) => text),
    mobile: textOf(mobile_no),
  };
}
