/*
 * Shows a partner's basic and professional values from his record, each card with an edit link
 * into one step of the KYC wizard. The link hands over the step, a title and the name of this
 * screen in the navigation state. Chips, note, payout table and checkbox stand outside Awaited and
 * take nothing from the record, so they are on the page while it is still loading.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { DmaAbout } from '../../core/records/partner';
import { useT } from '../../core/text/text';
import { Chip } from '../../ui/kit/buttons/Chip';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { CheckboxField } from '../../ui/kit/fields/CheckboxField';
import { EditLink } from '../../ui/kit/page/EditLink';
import { Fold } from '../../ui/kit/page/Fold';
import { NoteCard } from '../../ui/kit/page/NoteCard';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { Table } from '../../ui/kit/page/Table';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { Awaited } from '../../ui/screens/Awaited';
import { row } from './aboutRows';
import { useDmaAbout } from './usePartner';

/**
 * Each title is both the key of its chip and, through t, its label, so a title must not occur
 * twice. Position 0 is drawn as chosen and positions 1 to 6 are disabled.
 */
const sections = [
  'User Details',
  'PAN Card',
  'Aadhaar Card',
  'Passport Size Photo',
  'GST Certificate',
  'Address Proof',
  'Bank Details',
];

/**
 * The product name is the row key of the table as well as its text, so it has to be unique here.
 * The share is shown as written, without any calculation.
 */
const payouts = [
  { product: 'Home Loan', share: '0.01%' },
  { product: 'Loan Against property', share: '0.02%' },
];

/**
 * Shares its name with a function in aboutRows but is a separate list: just row is imported from
 * there, so a change to the other one does not reach this screen.
 */
const basicRows = ({ mobile, email }: DmaAbout) => [
  row('First Name'),
  row('Middle Name'),
  row('Last Name'),
  row('Mobile', mobile),
  row('Alternate Mobile No.'),
  row('Email', email, 25),
];

/**
 * The spelling of the fields follows the record, with capitals in some and not in others. On an
 * empty record each value is undefined, which row receives just as it does when the argument is
 * left out.
 */
const workRows = (about: DmaAbout) => [
  row('Pincode', about.pincode),
  row('City', about.city),
  row('State', about.state),
  row('Current Business', about.CurrentBusiness),
  row('Associated with DSA', about.DSAAssociation),
  row('Product', about.ProductName),
  row('Monthly Business Volume', about.MonthlyBusinessVolumeInLakhs),
];

/** The KYC wizard shows this step alone, and comes back here. */
const edit = (nextScreen: string, title: string) => () =>
  go(paths.kycWizard, { state: { nextScreen, from: 'update-details', title } });

/** What a partner has told of himself, to be corrected step by step. */
export default function DmaUpdateDetailsScreen() {
  const dmaId = useDmaId();
  const t = useT();
  // The edit links below get functions, not navigations: edit('KYC1', 'Basic Info') returns a
  // handler, and go runs when that is called. The professional card uses KYC3 in the same way.
  const answer = useDmaAbout(dmaId);
  const [completed, complete] = useState(false);
  return (
    <Page
      className="ground"
      header={<PageHeader name="Update Details" back />}
      footer={<CooldownButton title="Proceed" disabled />}
    >
      <div className="stack narrow">
        <div className="chips">
          {sections.map((title, at) => (
            <Chip key={title} chosen={!at} disabled={at > 0}>
              {t(title)}
            </Chip>
          ))}
        </div>
        <NoteCard icon="alert">Need Professional Email ID.</NoteCard>
        <Awaited answer={answer}>
          {({ data = {} }) => (
            <>
              <ReadCard title="Basic Info" rows={basicRows(data)}>
                <EditLink onClick={edit('KYC1', 'Basic Info')} />
              </ReadCard>
              <ReadCard title="Professional Info" rows={workRows(data)}>
                <EditLink onClick={edit('KYC3', 'Professional Info')} />
              </ReadCard>
            </>
          )}
        </Awaited>
        <Fold title={t('Loan')}>
          <Table
            columns={[
              { title: 'Subproduct', cell: ({ product }) => t(product) },
              { title: 'Proposed Payout', cell: ({ share }) => share, isNumber: true },
            ]}
            rows={payouts}
            keyOf={({ product }) => product}
          />
        </Fold>
        <CheckboxField isChecked={completed} onChange={event => complete(event.target.checked)}>
          {t('Mark this rework as completed')}
        </CheckboxField>
      </div>
    </Page>
  );
}
