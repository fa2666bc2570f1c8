/*
 * Collects the customer's consents as tick boxes and saves them with the IP address. Some texts
 * open a notice in a dialog, and accepting it there ticks the box it belongs to. Boxes and dialog
 * write to the same form values, from which each box draws its state and its error. The numbers of
 * the notices and the names of the boxes have to match, since one is built from the other.
 */
import { type ReactNode, useState } from 'react';
import type { Values } from '../../core/base/values';
import { checkboxField } from '../../core/form/blocks/choice';
import { findError } from '../../core/form/checkFields';
import type { Field } from '../../core/form/field';
import { accepted } from '../../core/form/rules';
import { settings } from '../../core/settings';
import { ProductCategory } from '../../core/tables/products';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { CheckboxField } from '../../ui/kit/fields/CheckboxField';
import { LenderPage } from '../LenderPage';
import { aboutNow } from '../lenderForm';
import { saveDetails } from './bankRecord';
import { ConsentNotice } from './ConsentNotice';
import { findIpAddress } from './ipAddress';
import type { NoticeId } from './notices';
import { PageLink } from './outsidePages';

/**
 * Given to the boxes without which the customer can't go on. A box without it may stay unticked.
 */
const needed = { rules: [accepted('You need to tick the checkbox')] };

/**
 * The order matters, because each term finds its field by its place here. The hidden field carries
 * the time of the last change to a box.
 */
const fields: Field[] = [
  checkboxField('tnc_1', '', needed),
  checkboxField('tnc_2', ''),
  checkboxField('tnc_3', '', needed),
  checkboxField('tnc_4', '', needed),
  checkboxField('tnc_5', ''),
  { name: 'kfs_c_date', kind: 'hidden', label: '' },
];

async function save(values: Values) {
  const ip_address = await findIpAddress();
  // Without an address nothing is sent, and false tells the page that the save failed. Otherwise
  // the address is stored beside the answers and the form moves on to step4.
  return ip_address ? saveDetails({ ...values, ip_address }, 'step4') : false;
}

/** The first step that the customer does himself. */
export function TermsStep() {
  const t = useT();
  const { saved } = aboutNow();
  // Keeps the record as it was when the page opened, so that later changes to the stored one don't
  // reach the form while it is being filled in.
  const [record] = useState(saved);
  return (
    <LenderPage
      name="terms"
      fields={fields}
      record={record}
      save={save}
      intro={<h2>{t('Terms & Conditions (HDFC Bank)')}</h2>}
      body={<Terms />}
    />
  );
}

function Terms() {
  const t = useT();
  const { put } = useFormPart();
  // The notice now open, or undefined for none. Setting an id shows the dialog, and clearing it
  // removes the dialog along with what it remembers, such as having been read.
  const [notice, setNotice] = useState<NoticeId>();
  const loan = aboutNow().category === ProductCategory.PERSONAL_LOAN ? 'Personal' : 'Business';

  const close = (isAccepted: boolean) => {
    // Accepting notice 5 sets tnc_5. Closing without accepting leaves the box as it was and
    // doesn't untick it.
    if (isAccepted) put({ [`tnc_${notice}`]: true });
    setNotice(undefined);
  };

  // The type keeps the link from submitting a form around it, which is what a plain button would
  // do.
  const here = (id: NoticeId) => (
    <button type="button" className="plain link" onClick={() => setNotice(id)}>
      {t('here.')}
    </button>
  );

  return (
    <div className="stack">
      <Term at={0}>
        {t(
          `I hereby consent to collection and processing of my Data for availing this ${loan} Loan in the manner described in the notice`,
        )}{' '}
        {here(1)}
      </Term>
      <Term at={1}>
        {t(
          'I hereby consent to processing of my Data for sending me personalized offers on other products and services of HDFC Bank, its affiliates and partners through Call, SMS, WhatsApp, Email or other channels in the manner described in the notice',
        )}{' '}
        {here(2)}
      </Term>
      <Term at={2}>
        I/We acknowledge and accept the <PageLink to={settings.HDFC_PERFIOS_NOTICE_URL}>Perfios Notice</PageLink>{' '}
        applicable and available on the site
      </Term>
      <Term at={3}>
        I hereby provide <PageLink to={settings.HDFC_PERFIOS_CONSENT_URL}>Consent</PageLink> to Perfios
      </Term>
      <Term at={4}>
        {t(
          'I hereby acknowledge that I have read and I consent to the accessing, sharing and processing of my Aadhaar related details and PAN as provided',
        )}{' '}
        {here(5)}
      </Term>
      {notice && <ConsentNotice id={notice} close={close} />}
    </div>
  );
}

/** A box with links in its text. The moment when it was last touched is part of the consent. */
function Term({ at, children }: { at: number; children: ReactNode }) {
  const t = useT();
  const { form, put } = useFormPart();
  // Counted from zero while the names count from one, so place 4 is tnc_5. The cast is needed
  // because the compiler may see a lookup by index as possibly undefined; a place outside the list
  // would fail on the next line.
  const field = fields[at] as Field;
  const { name } = field;
  // A box that was never touched has no value and counts as unticked.
  const isTicked = useFormValue(values => values[name] === true);
  // An error is worked out only once the form says this field may be told of it, so an untouched
  // page doesn't open full of complaints.
  const error = useFormValue(values => (form.isTold(name) ? findError(field, values)?.message : undefined));
  return (
    <div ref={row => void form.place(name, row)}>
      <CheckboxField
        band
        name={name}
        isChecked={isTicked}
        errorText={error && t(error)}
        onBlur={() => form.leave(name)}
        onChange={({ target }) =>
          put({ [name]: target.checked, kfs_c_date: formatDate(new Date(), 'dd:mm:yyyy HH:MM:ss') })
        }
      >
        {children}
      </CheckboxField>
    </div>
  );
}
