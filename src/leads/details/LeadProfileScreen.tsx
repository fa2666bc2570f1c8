/*
 * Lays out the customer's data as read-only cards, straight from the store and without a request
 * of its own. The row builders choose and format the values; the screen then translates them and
 * hands the rows to the cards.
 */
import { leadDetailsPath } from '../../core/lead/leadDetailsPath';
import type { LeadFlowData } from '../../core/records/lead';
import { useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard, type ReadRow } from '../../ui/kit/page/ReadCard';
import { basicRows, contactRows, professionalRows } from './leadProfile';

const none = {};

/** The customer of the lead in hand, as the lead's page has loaded them. */
export default function LeadProfileScreen() {
  const t = useT();
  const lead: LeadFlowData = useAppSelector(state => state.lead.leadFlowData) ?? none;
  const details = useAppSelector(leadDetailsPath);
  // Worked out ahead of the markup because its card is left out when there are no rows; the other
  // two builders give a fixed set.
  const work = professionalRows(lead);
  // Values are translated because a builder may have put the words "Not available" in one.
  const translated = (rows: ReadRow[]) => rows.map(row => ({ ...row, value: t(textOf(row.value)) }));
  return (
    <Page
      className="ground"
      header={
        <PageHeader
          name={t("{name}'s Profile").replace('{name}', textOf(lead.first_name) || t('Unknown'))}
          back={details}
        />
      }
    >
      <div className="stack narrow">
        <ReadCard rows={translated(contactRows(lead))} />
        <ReadCard title="Basic Info" rows={translated(basicRows(lead))} />
        {work.length > 0 && <ReadCard title="Professional Info" rows={translated(work)} />}
      </div>
    </Page>
  );
}
