/*
 * Shows one policy: a head from the row that the list handed over, and below it a table of all the
 * fields in the server's reply. The table has no list of fields of its own, so a new field shows
 * up by itself, its value turned into text by said.
 */
import { goBack } from '../../core/address';
import type { Id } from '../../core/records/common';
import { getPolicy, type InsurerApplication } from '../../core/requests/modules/insuranceLeads';
import { applicationMode } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { LenderChannel, LenderLogo } from '../../ui/parts/LenderLogo';
import { Awaited } from '../../ui/screens/Awaited';
import { useGiven } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';

interface Opened {
  policyDetailsProps?: { inpItem?: InsurerApplication; inpPolicyId?: Id };
}

/** Everything that the insurance backend has of one policy, under its own names. */
export default function PolicyDetailsScreen() {
  const t = useT();
  const { inpItem: policy, inpPolicyId: policyId } = useGiven<Opened>().policyDetailsProps ?? {};
  // Without an id there is nothing to ask, and false is passed instead of a request.
  const answer = useReply(getPolicy, policyId !== undefined && { data: { policyId }, loader: false });
  // The card and the table both hang on the row handed over; without it the page has just its
  // header.
  return (
    <Page className="ground" header={<PageHeader name="Policy Details" back />}>
      {policy && (
        <div className="stack narrow">
          <section className="card row">
            <LenderLogo name={textOf(policy.icon) || textOf(policy.lender_name)} />
            <div className="grow">
              <h3>{textOf(policy.lender_name)}</h3>
              <span className="muted small">
                {t('Policy ID No.')}#A{textOf(policy.id)}
              </span>
              {policy.insurer_app_no && (
                <p className="muted small">
                  {t('Insurer App. No.')} : {textOf(policy.insurer_app_no)}
                </p>
              )}
            </div>
            <LenderChannel status={applicationMode(policy.app_off_status)} />
          </section>
          <Awaited answer={answer}>
            {({ data }) => (
              <ReadCard rows={Object.entries(data ?? {}).map(([label, value]) => ({ label, value: said(value) }))} />
            )}
          </Awaited>
          <CooldownButton fill="outline" expand="block" title="Go to Details" onClick={goBack} />
        </div>
      )}
    </Page>
  );
}

/** What a field holds, also where that is a record or a list. A file is named, not written out: a video has millions of letters. */
function said(value: unknown): string {
  // Has to come before the checks below: null counts as an object, and 'in' would throw on it.
  if (value === undefined || value === null || value === '') return 'N/A';
  // What is still falsy here, such as false or the number 0, reads '-'. The text '0' is truthy and
  // is written as it is.
  if (!value) return '-';
  // Lists go before records, as an array is an object too. [1, null] reads '1, N/A', and an empty
  // list 'N/A'.
  if (Array.isArray(value)) return value.map(said).join(', ') || 'N/A';
  // Of a data URL the media type is left: 'data:video/mp4;base64,AAAA' becomes 'video/mp4'. Other
  // text stays as it is. The s flag lets the dot match line breaks, so that content with breaks in
  // it goes whole.
  if (typeof value !== 'object') return String(value).replace(/^data:([^;,]*).*/s, '$1');
  // Comes before the general case, which would write out the content as well.
  if ('content' in value && 'name' in value) return said(value.name);
  // Calls itself for what is nested: { city: 'Pune', pin: null } reads 'city: Pune, pin: N/A'.
  return Object.entries(value)
    .map(([name, held]) => `${name}: ${said(held)}`)
    .join(', ');
}
