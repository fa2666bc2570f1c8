/*
 * Takes the kind of partner, the PAN and, for invited users, a referral manager, which together
 * open a registration. RegistrationPage decides first whether the page may be shown. PanStep then
 * builds one form from kept input and the registration in the store, and TypeAndPan draws it
 * inside StepFrame. The chips write their choice into that same form through useChoice, so the
 * rules of the hidden fields see it, and checkPan runs when the user continues.
 */
import { go } from '../../core/address';
import { panField } from '../../core/form/blocks/person';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { isFirm } from '../../core/partner/isFirm';
import { paths } from '../../core/paths';
import { getConstitutions, getReferrers } from '../../core/requests/registration';
import { registrationInHand } from '../../core/store/flows';
import { store, useAppSelector } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { maskMobile } from '../../core/text/mobile';
import { useT } from '../../core/text/text';
import { FieldRow } from '../../ui/form/FieldRow';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { Chip } from '../../ui/kit/buttons/Chip';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { Icon } from '../../ui/kit/pictures/Icon';
import { Awaited } from '../../ui/screens/Awaited';
import { usePageReport } from '../../ui/screens/usePageReport';
import { useReply } from '../../ui/screens/useReply';
import { checkPan } from './checkPan';
import { RegistrationPage } from './RegistrationPage';

const dmaTypes = [
  { id: 'individual', name: 'Individual', icon: 'person' },
  { id: 'firm', name: 'Firm', icon: 'firm' },
] as const;

/**
 * The picker calls this outside of rendering, so the signed-in user's number is read from the
 * store directly rather than through a hook. Without a reply the result is undefined.
 */
async function findReferrers() {
  const { mobile } = store.getState().users.user_details ?? {};
  return (await ask(getReferrers, { param: url`?mobile=${mobile}` }))?.data;
}

/**
 * One object serves the list of fields, the row on the page and useChoice, which clears the value
 * under its name.
 */
const pan = panField('pan', 'Enter PAN *', { scan: 'pan' });

const manager: Field = {
  name: 'mangerId',
  kind: 'picker',
  label: 'Select Referral Manager',
  people: true,
  options: findReferrers,
  rules: [required('Manager is Required.')],
};

/**
 * The two hidden fields have no row of their own: chips set their values, and the rules here make
 * the choice compulsory. The firm type is asked for only when isFirm holds, so an individual isn't
 * held up by it.
 */
const ownFields: Field[] = [
  { name: 'entityType', kind: 'hidden', label: 'DMA Type', rules: [required('')] },
  { name: 'constitution_id', kind: 'hidden', label: 'Firm Type', when: isFirm, rules: [required('')] },
  pan,
];
/**
 * Built once, because PanStep recognises this list by identity to decide whether the manager's row
 * is drawn. A list made anew at each render would break that comparison or change the fields every
 * time.
 */
const invitedFields = [...ownFields, manager];

/** What kind of partner registers, and by which PAN. */
export default function RegisterYourselfScreen() {
  usePageReport('add_DMA_pan_page');
  return (
    <RegistrationPage>
      <PanStep />
    </RegistrationPage>
  );
}

function PanStep() {
  const t = useT();
  const adding = useAppSelector(state => Boolean(state.users.dmaFlow?.dmaId));
  const invited = useAppSelector(state => Boolean(state.users.user_details?.isInvited));
  // A manager who adds a partner isn't asked for a referral manager, even if he was invited
  // himself: invited and adding together give ownFields.
  const fields = invited && !adding ? invitedFields : ownFields;
  const form = useKeptForm(
    ofPartner('pan'),
    fields,
    useAppSelector(state => registrationInHand(state.users)),
  );
  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="Add DMA" back={adding && (() => go(paths.teams))} />}
      intro={<p>{t('Seems like You’re Using It for First Time')}</p>}
      body={<TypeAndPan adding={adding} asksManager={fields === invitedFields} />}
      proceed={checkPan}
      proceedTitle="Continue"
    />
  );
}

function TypeAndPan({ adding, asksManager }: { adding: boolean; asksManager: boolean }) {
  const t = useT();
  // The number of the partner being added goes before the user's own, so the hint under the
  // heading names the phone to which the PAN must belong.
  const mobile = useAppSelector(({ users }) => users.dmaFlow?.dmaMobile ?? users.user_details?.mobile);
  const [type, chooseType] = useChoice('entityType');
  const [constitutionId, chooseConstitution] = useChoice('constitution_id');
  const firm = isFirm({ entityType: type });
  const constitutions = useReply(getConstitutions, firm && { once: true });
  // The chosen id is looked up in the loaded list. A firm type kept from before therefore counts
  // only once the list has arrived, and until then the PAN stays hidden.
  const constitution = firm ? rowsIn(constitutions.reply?.data).find(({ id }) => id === constitutionId) : undefined;
  const ownTitle = adding ? 'Enter DMA PAN Number' : 'Add Your PAN';

  // Without a type the hint and the PAN row both show; an individual gets the PAN row alone. A
  // firm sees only its types until one is found, then the PAN row under that type's description,
  // or under ownTitle if the description is blank.
  return (
    <>
      <div className="chips">
        {dmaTypes.map(({ id, name, icon }) => (
          <Chip key={id} chosen={type === id} onClick={() => chooseType(id)}>
            <Icon name={icon} size={20} />
            {t(name)}
          </Chip>
        ))}
      </div>
      {!type && <p className="muted">{t('Please Select DMA Type Above')}</p>}
      {firm && (
        <section>
          <h3>{t('Select your Firm Type')}</h3>
          <Awaited answer={constitutions} waiting={<Skeleton height={44} />}>
            {({ data }) => (
              <div className="chips">
                {rowsIn(data).map(({ id, name }) => (
                  <Chip key={id} chosen={id === constitutionId} onClick={() => chooseConstitution(id)}>
                    {t(name)}
                  </Chip>
                ))}
              </div>
            )}
          </Awaited>
        </section>
      )}
      {(constitution || !firm) && (
        <>
          <div>
            <h2>{t(constitution?.description?.trim() || ownTitle)}</h2>
            <p className="muted">
              {t(firm ? 'Enter Firm PAN linked with Mobile' : 'Enter PAN linked with Mobile')} {maskMobile(mobile)}
            </p>
          </div>
          <FieldRow field={pan} />
          {asksManager && <FieldRow field={manager} />}
        </>
      )}
    </>
  );
}

/** A PAN belongs to the type that it was typed for: with another choice it begins anew. */
function useChoice(name: string) {
  const { put } = useFormPart();
  const chosen = useFormValue(values => values[name] as string | number | undefined);
  const choose = (value: string | number) => {
    // Pressing the chip that is chosen already must not wipe the PAN.
    if (value === chosen) return;
    // Both values change in one step, so the form never holds the new type with the old PAN: going
    // from individual to firm, or from one firm type to another, empties the field.
    put({ [name]: value, [pan.name]: undefined });
  };
  // The assertion makes this a pair with fixed positions; as a plain array, each element would
  // have the type of either the value or the function.
  return [chosen, choose] as const;
}
