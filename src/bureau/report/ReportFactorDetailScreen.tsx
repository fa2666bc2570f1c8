/*
 * Shows one factor of a bureau's report: its texts, its impact, a few figures and the accounts
 * behind it. The factor's name, given by the screen before, does double duty: it is part of the
 * request's path and picks the icon and captions from a table. The reply's first row fills both
 * the summary and the list of accounts.
 */
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { BureauAccount, FactorDetail } from '../../core/records/bureau';
import type { Id } from '../../core/records/common';
import { getCibilFactor, getEquifaxFactor } from '../../core/requests/bureau';
import type { BureauName } from '../../core/tables/bureau';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { Icon, type IconName } from '../../ui/kit/pictures/Icon';
import { Awaited } from '../../ui/screens/Awaited';
import { InHand } from '../../ui/screens/InHand';
import { useGiven } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';
import { Impact } from './Impact';
import './ReportFactorDetailScreen.css';

/** The state of the screen's address: which factor of whose report. */
export interface OpenedFactor {
  bureau: BureauName;
  leadId?: Id;
  /**
   * Has to be spelled like a key of `factors`, and goes into the request's path as it is.
   */
  name?: string;
  header?: string;
}

/**
 * What the app itself adds to a factor; texts, colours and values come with the reply.
 */
interface Factor {
  icon: IconName;
  /** Captions by the names that the servers have for the figures. */
  figures: Record<string, string>;
}

/**
 * A name that isn't listed gives undefined. The summary is then left out, while the accounts are
 * still shown. Figures appear in the order in which they are written here.
 */
const factors: Record<string, Factor | undefined> = {
  Payments: {
    icon: 'verified',
    figures: { total_payment: 'Total Payments', payment_on_time: 'Payment On Time' },
  },
  Limits: {
    icon: 'report',
    figures: { total_credit_limit: 'Total Credit Limit', limit_utilized: 'Limit Utilisation' },
  },
  Age: {
    icon: 'activity',
    figures: { total_active_account: 'Total Active Account', age_of_account: 'Age Of Accounts' },
  },
  Accounts: { icon: 'folder', figures: { total_active_account: 'Total Active Account' } },
  Enquiries: { icon: 'search', figures: { total_account_enquiry: 'Total Account Enquiries' } },
  Profile: {
    icon: 'person',
    figures: { total_account: 'Total Account', total_active_account: 'Total Active Account' },
  },
};

/** What makes one factor of a credit report, and the accounts behind it. */
export default function ReportFactorDetailScreen() {
  // Partial, because the screen may be opened without any state.
  const opened = useGiven<Partial<OpenedFactor>>();
  const { bureau, leadId, name, header } = opened;
  // The id joins bureau, lead and factor, so a change in one of them makes another id. Without a
  // name there is no id at all, whatever the rest says.
  return (
    <InHand id={name && `${bureau} ${leadId} ${name}`} exit={paths.home}>
      <Page className="ground" header={<PageHeader name={header} back />}>
        <Detail {...opened} />
      </Page>
    </InHand>
  );
}

function Detail({ bureau, leadId, name = '' }: Partial<OpenedFactor>) {
  // Everything but 'CIBIL' goes to Equifax, a missing bureau included.
  const row = bureau === 'CIBIL' ? getCibilFactor : getEquifaxFactor;
  // Only an undefined lead id holds the request back; `name` falls back to an empty string just to
  // keep its type plain.
  const answer = useReply(row, leadId !== undefined && { param: url`${name}/${leadId}`, loader: false });
  const factor = factors[name];
  return (
    <Awaited answer={answer}>
      {({ data }) => {
        // Only the first row counts. An empty reply gives an empty detail, so a known factor still
        // shows its captions, each with 0.
        const [detail = {}] = rowsIn(data);
        const accounts = rowsIn(detail.accounts);
        return (
          <div className="stack">
            {factor && <About factor={factor} detail={detail} />}
            {accounts.length > 0 && <Accounts accounts={accounts} />}
          </div>
        );
      }}
    </Awaited>
  );
}

/**
 * The picture's name in the reply only decides whether there is a picture; which one comes from
 * the table. A figure without text shows 0: with a total_payment of 36 and no payment_on_time, the
 * card reads 36 and 0.
 */
function About({ factor, detail }: { factor: Factor; detail: FactorDetail }) {
  const t = useT();
  return (
    <>
      <div className="row">
        {detail.image_name && (
          <span className="factor-picture">
            <Icon name={factor.icon} />
          </span>
        )}
        <div className="grow">
          <h2>{t(detail.text1)}</h2>
          <p className="muted">{t(detail.text2)}</p>
        </div>
      </div>
      <section className="card stack">
        <div className="row">
          <div className="grow">
            <b>{t(detail.score_perks_text)}</b>
            <p className="muted">{t(textOf(detail.score_perks_value))}</p>
          </div>
          <Impact {...detail} />
        </div>
        <dl className="factor-figures">
          {Object.entries(factor.figures).map(([figure, caption]) => (
            <div key={figure}>
              <dt>{t(caption)}</dt>
              <dd>{textOf(detail[figure]) || 0}</dd>
            </div>
          ))}
        </dl>
      </section>
    </>
  );
}

/**
 * Only the exact status 'Yes' counts as active. Another spelling, or none, shows the account as
 * inactive.
 */
function Accounts({ accounts }: { accounts: readonly BureauAccount[] }) {
  const t = useT();
  return (
    <section>
      <h3>{t('Your Accounts')}</h3>
      <ul className="card rows factor-accounts">
        {accounts.map(({ bank_name, accType, card_no, timely_payment, status }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: banks may repeat, and so may what they show of a number
          <li key={at} className="row">
            <Icon name="firm" />
            <div className="grow">
              <b>{textOf(bank_name)}</b>
              <p className="muted small">
                {textOf(accType)}: {textOf(card_no)}
              </p>
              <p className="timely small">
                {t('Timely Payments')}: {textOf(timely_payment)}
              </p>
            </div>
            {status === 'Yes' ? (
              <StatusPill tone="success">Active</StatusPill>
            ) : (
              <StatusPill tone="muted">InActive</StatusPill>
            )}
          </li>
        ))}
      </ul>
    </section>
  );
}
