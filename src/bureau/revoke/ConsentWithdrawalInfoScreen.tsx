/*
 * Lays out a page of policy text with the contact ways and an escalation table, and a footer
 * button that leads on to the revoke form. The wording comes from the policy module in plain
 * English and is translated only while rendering, since the translator is a hook. The sections
 * stand in a fixed order: what a withdrawal covers, how to ask for one, what follows, and whom to
 * turn to next. Phone and email addresses come from the settings and are drawn as links.
 */
import type { ReactNode } from 'react';
import { paths } from '../../core/paths';
import { settings } from '../../core/settings';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Table } from '../../ui/kit/page/Table';
import { aboutWithdrawal, afterWithdrawal, channels, escalation } from './withdrawalPolicy';
import './revoke.css';

/**
 * Read once, when the module loads. The level table further down copies these values at the same
 * moment, so a later change of the settings would not show here.
 */
const { HELPDESK_PHONE_NUMBER: phone, SUPPORT_EMAIL, GRIEVANCE_EMAIL } = settings;

/** What a partner reads, and tells the customer, before he asks for a consent to be revoked. */
export default function ConsentWithdrawalInfoScreen() {
  return (
    <Page
      className="ground"
      header={<PageHeader name="Consent Withdrawal Process" back />}
      footer={
        <CooldownButton
          className="initiate-revoke"
          title="Initiate Revoke Request"
          routerLink={paths.bureauConsentRevokeForm}
        />
      }
    >
      <div className="withdrawal-policy stack">
        {aboutWithdrawal.map(section => (
          <Section key={section.title} {...section} />
        ))}
        <Channels />
        {afterWithdrawal.map(section => (
          <Section key={section.title} {...section} />
        ))}
        <Escalation />
      </div>
    </Page>
  );
}

/**
 * Translates the title itself, so callers pass the plain English text. The children are drawn as
 * they come and have to be translated by the caller.
 */
function Card({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="card">
      <h3>{useT()(title)}</h3>
      {children}
    </section>
  );
}

/**
 * A text becomes a paragraph and an array becomes a bullet list. The wording doubles as the React
 * key, so paragraphs within a section, and points within a list, must differ from each other; a
 * list takes its first point as its key and so needs at least one.
 */
function Section({ title, parts }: (typeof aboutWithdrawal)[number]) {
  const t = useT();
  return (
    <Card title={title}>
      {parts.map(part =>
        typeof part === 'string' ? (
          <p key={part}>{t(part)}</p>
        ) : (
          <ul key={part[0]}>
            {part.map(point => (
              <li key={point}>{t(point)}</li>
            ))}
          </ul>
        ),
      )}
    </Card>
  );
}

const Call = () => <a href={`tel:${phone}`}>{phone}</a>;
const Mail = ({ to }: { to: string }) => <a href={`mailto:${to}`}>{to}</a>;

function Channels() {
  const t = useT();
  // Markup instead of a string, because it holds live links. The mail link drops out when no
  // support address is set, while the phone link stays.
  const desk = (
    <>
      {t('Contact our support desk')}: {SUPPORT_EMAIL && <Mail to={SUPPORT_EMAIL} />} <Call />{' '}
      {t('(Monday to Saturday, 10 AM to 7 PM)')}
    </>
  );
  // The desk goes last, after the translated channels: three texts from the policy give Channel-01
  // to Channel-03, and the desk becomes Channel-04. The zero is fixed text, so the two-digit form
  // holds for up to nine entries.
  return (
    <Card title="How to Withdraw Consent">
      {[...channels.map(t), desk].map((channel, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a channel is its number
        <p key={at}>
          <b>Channel-0{at + 1}: </b>
          {channel}
        </p>
      ))}
      <p>{t('We review your request promptly.')}</p>
    </Card>
  );
}

/**
 * Plain English again, translated cell by cell, because no hook can run at module level. Hours and
 * phone exist for the first level only; the cells test for them and leave them out for the second.
 */
const levels = [
  {
    level: 1,
    response: '72 Hours',
    turnaround: '30 Days',
    designation: 'Customer Experience Executive',
    hours: '(Mon–Sat, 10:00 AM – 7:00 PM)',
    phone,
    email: SUPPORT_EMAIL,
  },
  {
    level: 2,
    response: '48 Hours',
    turnaround: '21 Days',
    designation: 'Grievance Redressal Officer',
    email: GRIEVANCE_EMAIL,
  },
];

function Escalation() {
  const t = useT();
  return (
    <Card title="Escalation Matrix">
      <p>{t(escalation.before)}</p>
      <Table
        rows={levels}
        keyOf={({ level }) => level}
        columns={[
          { title: 'SR.NO', cell: ({ level }) => level },
          { title: 'LEVEL', cell: ({ level }) => `${t('Level')}\u00a0${level}` },
          { title: 'RESPONSE TIME', cell: ({ response }) => t(response) },
          { title: 'TURNAROUND TIME', cell: ({ turnaround }) => t(turnaround) },
          {
            title: 'DESIGNATION',
            cell: ({ designation, hours }) => (
              <>
                {t(designation)}
                {hours && <small>{t(hours)}</small>}
              </>
            ),
          },
          {
            title: 'CONTACT DETAILS',
            // The number only decides whether the phone line appears. The link itself reads the
            // module's phone, so a level with a different number would need more than a new entry
            // above.
            cell: ({ phone: number, email }) => (
              <>
                {number && (
                  <div>
                    {t('Phone:')} <Call />
                  </div>
                )}
                {email && (
                  <div>
                    {t('Email:')} <Mail to={email} />
                  </div>
                )}
              </>
            ),
          },
        ]}
      />
      <p>{t(escalation.after)}</p>
    </Card>
  );
}
