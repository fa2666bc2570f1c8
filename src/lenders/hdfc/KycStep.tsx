/*
 * Lets the customer prove identity and income, either through checks or by uploading papers. The
 * record decides which proofs are asked for, and their fields join the checks in one form. On
 * opening, the page first deals with what the address brings back, then shows a row for each
 * check. The PAN row comes first and keeps the others locked until it is done. Rows and papers
 * read the same form values, so a finished check redraws its row by itself.
 */
import { type ReactNode, useEffect, useEffectEvent, useMemo } from 'react';
import { getAt, type Values } from '../../core/base/values';
import { isShown } from '../../core/form/field';
import { useAppSelector } from '../../core/store/store';
import { ProductCategory } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { FieldList } from '../../ui/form/FieldList';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { FieldError } from '../../ui/kit/fields/FieldError';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useHere } from '../../ui/screens/ScreenStack';
import { LenderPage } from '../LenderPage';
import { aboutNow } from '../lenderForm';
import { saveDetails } from './bankRecord';
import { arrive, verifyIdentity, verifyIncome, verifyPan } from './checks';
import { type Check, checks, isKnown, noteFor, type Proof, papersIn, partOf, proofsFor } from './proofs';
import './KycStep.css';

/**
 * One shared object, so that a missing record doesn't look like a new one on each render.
 */
const nothing: Values = {};

/**
 * The record is read at the moment of saving, so the papers are worked out against what is stored
 * by then and not against what the page opened with.
 */
const save = (values: Values) => saveDetails(papersIn(values, aboutNow().saved), 'step6');

/** The bank verifies who the customer is and what he earns, on pages of its own; papers do in the place of most checks. */
export function KycStep() {
  const t = useT();
  const record = useAppSelector(state => state.lead.lenderSpecificDetails?.lender_spf_details) ?? nothing;
  const { employment_type, education_qualification } = record;
  // Depends on two answers alone. Checks change the record too, and without the memo each such
  // change would build new proofs and new fields.
  const proofs = useMemo(
    () => proofsFor({ employment_type, education_qualification }),
    [employment_type, education_qualification],
  );
  const fields = useMemo(() => [...checks, ...proofs.flatMap(proof => proof.fields)], [proofs]);
  return (
    <LenderPage
      name="kyc"
      fields={fields}
      record={record}
      save={save}
      intro={<h2>{t('KYC & VERIFICATION')}</h2>}
      body={<Verifications proofs={proofs} isKnown={isKnown(record)} hasResult={Boolean(record.encStr)} />}
    />
  );
}

interface VerificationsProps {
  proofs: readonly Proof[];
  /**
   * When true, the e-KYC row is left out together with its papers.
   */
  isKnown: boolean;
  /** The customer has been on the bank's e-KYC page, and its result is still to be asked for. */
  hasResult: boolean;
}

function Verifications({ proofs, isKnown, hasResult }: VerificationsProps) {
  const { form } = useFormPart();
  const { search } = useHere().place;
  // An effect event sees the current address and form without being a dependency, so the effect
  // below can run on mount only and doesn't handle the same return twice on later renders.
  const start = useEffectEvent(() => void arrive(search, form.sent));
  useEffect(() => start(), []);

  const pan = aboutNow().category === ProductCategory.PERSONAL_LOAN ? 'PAN' : 'PAN or GST';
  // Called without a check, it picks the proofs whose own check is undefined: papers that replace
  // no check and are listed at the end.
  const papersFor = (check?: Check) =>
    proofs.filter(proof => proof.check === check).map(proof => <Paper key={proof.name} {...proof} />);

  return (
    <div className="kyc-checks">
      <CheckRow
        name="is_pan_gst_verified"
        title={`Verify Your ${pan}`}
        done={`Your ${pan} is Verified`}
        check={() => verifyPan(form.sent)}
      />
      <CheckRow
        name="is_income_verified"
        title="Verify Your Income"
        done="Your Income is Verified"
        check={verifyIncome}
        instead="You can continue with Uploading latest 12 months bank statement."
      >
        {papersFor('is_income_verified')}
      </CheckRow>
      {!isKnown && (
        <CheckRow
          name="is_ekyc_completed"
          title={hasResult ? 'Check E-KYC Status' : 'E-KYC'}
          done="E-KYC Completed"
          check={() => verifyIdentity(form.sent)}
          instead="You can continue with Uploading E-KYC related documents."
        >
          {papersFor('is_ekyc_completed')}
        </CheckRow>
      )}
      <section className="stack">{papersFor()}</section>
    </div>
  );
}

interface CheckRowProps {
  name: Check;
  title: string;
  done: string;
  check: () => void;
  /** What the customer may do in place of the check, with the papers for it. */
  instead?: string;
  /**
   * Papers that replace the check. They vanish with the rest of the row once the check is done.
   */
  children?: ReactNode;
}

/**
 * The check that unlocks the others. A click on a locked row makes the form show this one.
 */
const first: Check = 'is_pan_gst_verified';

function CheckRow({ name, title, done, check, instead, children }: CheckRowProps) {
  const t = useT();
  const { form } = useFormPart();
  // Just the boolean true counts as verified; a text such as 'true' leaves the row open.
  const isDone = useFormValue(values => values[name] === true);
  // The first row is open from the start. The income row, for example, opens when
  // is_pan_gst_verified turns true.
  const isOpen = useFormValue(values => name === first || values[first] === true);
  // The message belongs to the first row only, even if the refused click was on another one.
  const isMissed = useFormValue(() => name === first && form.isTold(first));

  if (isDone)
    return (
      <p className="kyc-done">
        <Icon name="verified" /> {t(done)}
      </p>
    );
  // Registers the row under the name of its check, so the form can find it on the page.
  return (
    <section className="stack" ref={row => void form.place(name, row)}>
      <div>
        <CooldownButton
          expand="block"
          fill={name === first ? 'solid' : 'outline'}
          title={title}
          disabled={!isOpen}
          onRefused={() => form.show([first])}
          onClick={check}
        />
        {isMissed && <FieldError>{t('This has to be verified first')}</FieldError>}
      </div>
      {instead && (
        <p className="center">
          <b>{t('OR')}</b>
          <br />
          {t(instead)}
        </p>
      )}
      {children}
    </section>
  );
}

function Paper({ name, fields }: Proof) {
  const t = useT();
  // One visible field is enough to keep the paper. If the present answers hide all its fields, the
  // note goes as well.
  const isAsked = useFormValue(values => fields.some(field => isShown(field, values)));
  // Follows the document type chosen for this paper, so the note changes with the choice.
  const note = useFormValue(values => noteFor(getAt(values, partOf(name, 'documentType'))));
  // Comes after the hooks, which must run on each render even while the paper is hidden.
  if (!isAsked) return null;
  return (
    <div>
      <FieldList fields={fields} />
      {note && <p className="kyc-note small">{t(note)}</p>}
    </div>
  );
}
