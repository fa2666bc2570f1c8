/*
 * Turns one contact into the props of a `RecordCard`, for lists of leads and of partners alike.
 * `from` decides between the two kinds first, and for leads `stage` then decides what is said of
 * an application. Small helpers build the facts and the foot; they give undefined or false for
 * what is missing, and the card filters such facts out before it passes them on.
 */
import type { ReactNode } from 'react';
import type { Id } from '../../core/records/common';
import type { Contact } from '../../core/records/contact';
import { useRole } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { dmaStatusInfo } from '../../core/tables/dmaStatusInfo';
import { LeadStage, normalizeLeadStage } from '../../core/tables/leadStages';
import { lenderLogoPath } from '../../core/tables/lenderLogos';
import { Role } from '../../core/tables/roles';
import { LeadSource, sourceOrStatusLabel } from '../../core/tables/sourceOrStatusLabel';
import { formatDate } from '../../core/text/dates';
import { formatNumber } from '../../core/text/numbers';
import { t, useT } from '../../core/text/text';
import { capitalizeFirst, textOf } from '../../core/text/words';
import { type Fact, RecordCard } from '../lists/RecordCard';

const { ALL, LOGIN, SANCTIONED, DISBURSED, FULFILLMENT, ACTION_PENDING, CLOSED, CREDIT_BUREAU } = LeadStage;

interface ContactCardProps {
  contact: Contact;
  /** The list is of leads, or of partners as business or central operations see them. */
  from?: 'lead' | 'BOPS' | 'COPS';
  /** The `LeadStage` of a list of leads. It decides what is said of their applications. */
  stage?: string;
  showStage?: boolean;
  showStatus?: boolean;
  showTag?: boolean;
  /** Whether the card ends with a sum and the ways to call. */
  foot?: boolean;
  children?: ReactNode;
  onClick: () => void;
  chosen?: boolean;
  onChoose?: () => void;
}

/** A lead or a partner in a list. */
export function ContactCard(props: ContactCardProps) {
  // `card` keeps what needs no work here, such as the children and the click and choice handlers,
  // and goes to `RecordCard` as it is.
  const { contact, from = 'COPS', stage = '', showStage, showStatus, showTag = true, foot = true, ...card } = props;
  const { id, lead_app_id, first_name, middle_name, last_name, lead_status, status, tag } = contact;
  const countsPartners = useRole() === Role.BUH;
  const isLead = from === 'lead';
  const application = hasApplication.includes(stage) && lead_app_id;
  // Lead 12 with application 34 in the LOGIN stage reads "# L12  # A34". In a stage outside
  // `hasApplication` the second part is false and is filtered out before the join.
  const numbers = [`# ${isLead ? 'L' : 'D'}${textOf(id)}`, application && `# A${application}`];
  // `showStage` counts only for leads and `showStatus` only for partners, whose `lead_status` is
  // passed on in either case.
  const pills = isLead
    ? [showStage ? normalizeLeadStage(textOf(lead_status)).label : '']
    : [lead_status, showStatus ? standing(textOf(status)) : ''];
  const facts = [
    ...commonFacts(contact),
    ...(isLead ? leadFacts(contact, stage) : partnerFacts(contact, from)),
    countsPartners && numbered('teams', 'DMA Count -', contact.dma_count),
  ];
  // A lead is dated by its last update and a partner by its creation. The number to call also
  // comes from different fields: `mobile_no` for a lead, `mobile` for a partner.
  return (
    <RecordCard
      {...card}
      number={numbers.filter(Boolean).join('  ')}
      date={formatDate(isLead ? contact.updatedAt : contact.createdAt, 'dd mmmm yyyy')}
      name={[textOf(first_name) || t('Unknown'), middle_name, last_name].map(textOf).filter(Boolean).join(' ')}
      pills={[...pills, showTag ? tag : '']}
      facts={facts.filter(fact => !!fact)}
      foot={foot ? footOf(contact, from, stage) : undefined}
      mobile={foot ? textOf(isLead ? contact.mobile_no : contact.mobile) : undefined}
    />
  );
}

/** Whom a partner waits for. A code says that to nobody. */
function standing(status: string) {
  // When the first lookup hands the code itself back, it had no words for it, and the table of
  // partner statuses is asked instead.
  const label = textOf(sourceOrStatusLabel(status));
  return label === status ? dmaStatusInfo(status).label : label;
}

type Facts = (Fact | false | undefined)[];

/** A fact without a text is none. */
const say = (icon: Fact['icon'], text: unknown, more?: Partial<Fact>) =>
  textOf(text) ? { icon, text: textOf(text), ...more } : undefined;

/**
 * Only undefined leaves the fact out: a count of 0 is still shown, and so is the label beside an
 * empty text.
 */
const numbered = (icon: Fact['icon'], label: string, number?: Id): Fact | undefined =>
  number === undefined ? undefined : { icon, wide: true, text: <Numbered label={label} number={number} /> };

/**
 * A component of its own because it calls a hook, while `numbered` is a plain function that runs
 * only under some conditions.
 */
function Numbered({ label, number }: { label: string; number: Id }) {
  const t = useT();
  return (
    <>
      {t(label)} <b>{textOf(number)}</b>
    </>
  );
}

const commonFacts = ({ entityType, category_name, product_icon, city }: Contact): Facts => [
  say('person', entityType === 'BTM' ? 'Employee' : capitalizeFirst(entityType)),
  say('products', category_name, textOf(product_icon) ? { icon: undefined, image: textOf(product_icon) } : {}),
  say('direction', city),
];

/** Not everybody who sees a partner's number on a card may have it. */
function hidden(mobile: unknown) {
  // A value of any other type, text included, gives undefined, and `say` then drops the fact.
  if (typeof mobile !== 'number') return undefined;
  const digits = String(mobile);
  // 9876543210 becomes "*****3210". The stars are five whatever the length.
  return digits.length < 4 ? digits : `*****${digits.slice(-4)}`;
}

function partnerFacts(partner: Contact, from: 'BOPS' | 'COPS'): Facts {
  const source = say('share', capitalizeFirst(partner.lead_source));
  return from === 'BOPS'
    ? [source, say('assign', partner.lead_current_assignee_name)]
    : [source, say('leads', partner.reporting_manager_name), say('phone', hidden(partner.mobile))];
}

function leadFacts(lead: Contact, stage: string): Facts {
  const { lead_made_by, lead_current_assignee_name: assignee, agent_id, lead_owner_name: owner } = lead;
  // No agent may come as an empty value, as 0 or as the text "0"; the last is truthy and needs the
  // comparison. Without an agent the fact names the lead's owner alone.
  const agent = agent_id && String(agent_id) !== '0';
  return [
    say('plus', sourceOrStatusLabel(textOf(lead_made_by))),
    say('assign', assignee || (stage === CREDIT_BUREAU && `${t('Created By')}:`)),
    textOf(lead_made_by) === LeadSource.CAMPAIGN &&
      say(
        'share',
        agent ? `${t('Agent ID')} : ${textOf(agent_id)} (${textOf(owner)})` : `${t('Lead Owner')} : ${textOf(owner)}`,
        {
          wide: true,
        },
      ),
    say('leads', lead.reporting_manager_name),
    say('phone', hidden(lead.mobile)),
    ...applicationFacts(lead, stage),
  ];
}

/** In these lists a row is an application, or the one that the lead ended with. */
const hasApplication: string[] = [LOGIN, SANCTIONED, DISBURSED, ACTION_PENDING, FULFILLMENT, CLOSED];

/**
 * The default for `bank_app_no` is an empty text and not undefined, so `numbered` keeps its label
 * in the LOGIN and SANCTIONED stages even before there is a number.
 */
function applicationFacts({ lender_name, bank_app_no = '', lan }: Contact, stage: string): Facts {
  const lender = say(undefined, lender_name, { wide: true, image: lenderLogoPath(textOf(lender_name)) });
  if (stage === DISBURSED) return [lender, numbered('document', 'LAN', lan)];
  // An ACTION_PENDING lead without a bank number falls through to the last line and gets no facts
  // here, not even the lender.
  if (stage === LOGIN || stage === SANCTIONED || (stage === ACTION_PENDING && bank_app_no))
    return [lender, numbered('document', 'Bank App. No.', bank_app_no)];
  return stage === FULFILLMENT || stage === CLOSED || stage === ALL ? [lender] : [];
}

function footOf({ loan_amount, status, rejected_on }: Contact, from: string, stage: string) {
  // Number() gives NaN for a missing amount; like 0 it is falsy, so no sum is shown. Partners seen
  // by central operations take this branch too, and only BOPS gets the day of rejection.
  if (from !== 'BOPS')
    return stage !== CREDIT_BUREAU && Number(loan_amount)
      ? (['Loan Amount', `₹\u00a0${formatNumber(loan_amount)}`] as const)
      : undefined;
  const day = formatDate(rejected_on, 'dd mmmm yyyy');
  return textOf(status) === DmaStatus.REJECTED && day ? (['Rejected on', day] as const) : undefined;
}
