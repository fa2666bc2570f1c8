/*
 * Edits an insurance application, with tabs of sections for the proposer and, where needed, for
 * the life assured or the family. The forms live in `applicationInHand` and the person in view
 * follows the address, while the open tab of each person is local state. Finishing gathers the
 * pending sections, takes the user to the first that still needs attention, and calls `submit`
 * once the saves have gone through.
 */
import { useMemo, useState } from 'react';
import { flushSync } from 'react-dom';
import { whileHere } from '../../core/address';
import { showToast } from '../../core/page/toast';
import type { InsuranceApplication } from '../../core/records/insurance';
import { insurancePurpose } from '../../core/tables/insurance';
import { PRODUCT_FOR_SELF } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { useRecord } from '../../modules/record';
import { isComplete, isPending, type OpenSection, saveSection, useAcross, useSections } from '../../modules/sections';
import { namesIn } from '../../ui/form/fieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { applicationInHand } from '../applicationInHand';
import { hasProposersDocuments } from '../fields/documents';
import { FloaterFamily } from './FloaterFamilyList';
import { PersonChoice, usePerson } from './PersonChoice';
import { PersonDetailsTabs } from './PersonDetailsTabs';
import { personSections, type Who } from './personSections';

const people: { name: Who; title: string }[] = [
  { name: 'proposer', title: 'Proposer Details' },
  { name: 'assured', title: 'Assured Details' },
];

interface ApplicationEditorProps {
  /** The screen's own address; each person has one below it. */
  path: string;
  /** The form ends with the documents, which people hand in here; else with the policies that they have. */
  hasDocuments?: boolean;
  readOnly?: boolean;
  /** Hands the application on. By then all that was typed is saved. */
  submit: () => void;
}

/** Saves the sections one after the other, up to the first that is refused. */
async function saveAll(sections: readonly OpenSection[]): Promise<{ refused?: OpenSection }> {
  // Each save is awaited before the next begins. On a refusal the earlier sections stay saved and
  // the later ones are not tried.
  for (const section of sections) if (!(await saveSection(section))) return { refused: section };
  return {};
}

/**
 * Called for both persons on each render, as hooks must be; a person who is not needed is dropped
 * afterwards. The key, such as `proposer basic`, keeps the two persons' forms apart.
 */
const usePersonSections = (who: Who, application: InsuranceApplication) =>
  useSections(
    useMemo(() => personSections(who, application), [who, application]),
    section => applicationInHand.formOf(`${who} ${section}`),
  );

/** The application in hand: the proposer and, where the policy is for somebody else, the life assured. */
export function ApplicationEditor({ path, hasDocuments, readOnly, submit }: ApplicationEditorProps) {
  const t = useT();
  const application = useRecord(applicationInHand);
  const { insuranceTypeId, policyProposedFor } = application.applicationMaster;
  const isFamily = Boolean(insurancePurpose(insuranceTypeId)?.family);
  const isForOther = policyProposedFor !== PRODUCT_FOR_SELF;
  // For oneself without a family there is one person, who is also asked for his policies. For a
  // spouse there are two, and the policies move to the life assured. A family type has a second
  // page whoever the policy is for, but that page is not made of these sections.
  const isCouple = isForOther || isFamily;

  const [who, openPerson] = usePerson(path, isCouple);
  // Kept here because the tabs are remounted on a change of person: coming back finds the same tab
  // open.
  const [open, setOpen] = useState<Record<Who, string>>({ proposer: 'basic', assured: 'basic' });
  const proposer = usePersonSections('proposer', application);
  const assured = usePersonSections('assured', application);

  /** The policy that somebody has already is asked of the life assured alone. */
  const sections = useMemo(
    () => ({
      proposer: proposer.filter(({ name }) => !isCouple || name !== 'policy'),
      assured: isForOther && !isFamily ? assured : [],
    }),
    [proposer, assured, isCouple, isForOther, isFamily],
  );
  // The proposer's sections come first, and `finish` relies on that order to show the earliest one
  // that is pending.
  const all = useMemo(() => Object.values(sections).flat(), [sections]);
  // The policy section does not hold back the button, as it may be left incomplete until `finish`
  // saves it.
  const isReady = useAcross(all, () => all.every(section => section.name === 'policy' || isComplete(section)));

  const show = (section: OpenSection) => {
    // The right person and tab must be on the page before the form is told to show its errors.
    // Without the flush React would batch these updates and the fields might not be there yet.
    flushSync(() => {
      const owner = sections.proposer.includes(section) ? 'proposer' : 'assured';
      setOpen({ ...open, [owner]: section.name });
      openPerson(owner);
    });
    section.form.show(namesIn(section.form.errors()));
  };

  // Pending sections other than the policies stop here with a message and are not saved for the
  // user. What gets past this point is at most a pending policy section, which `saveAll` then
  // sends.
  const finish = async () => {
    const unsaved = all.filter(isPending);
    const first = unsaved.find(({ name }) => name !== 'policy');
    if (first) {
      show(first);
      return showToast({ type: 'error', message: t('Please update these details first'), isDismiss: true });
    }
    const saved = await whileHere(saveAll(unsaved));
    // Three outcomes: a refusal opens its section, a full save submits, and no result at all, as
    // when the user has left the page, does neither.
    if (saved?.refused) show(saved.refused);
    else if (saved) submit();
  };

  // Without the proposer's documents nothing is saved or submitted: his document tab opens
  // instead, marked as missed.
  const finishDocuments = () => {
    if (hasProposersDocuments(application)) return finish();
    setOpen({ ...open, proposer: 'document' });
    openPerson('proposer', { isMissed: true });
  };

  const choice = isCouple && <PersonChoice people={people} chosen={who} onChange={openPerson} />;

  if (who === 'assured' && isFamily)
    return (
      <FloaterFamily application={applicationInHand.id()} choice={choice} readOnly={readOnly} finalSubmit={finish} />
    );

  // The end of the proposer's tabs finishes the form just where he is alone; otherwise it leads on
  // to the assured.
  const isLast = who === 'assured' || !isCouple;
  const end = hasDocuments ? finishDocuments : finish;
  // The key gives each person a fresh set of tabs. With documents there is no Proceed button, and
  // the form is finished from the end of the last person's tabs.
  return (
    <PersonDetailsTabs
      key={who}
      who={who}
      application={application}
      sections={sections[who]}
      chosen={open[who]}
      onChange={section => setOpen({ ...open, [who]: section })}
      showDocuments={hasDocuments}
      readOnly={readOnly}
      choice={choice}
      next={!hasDocuments && isReady && <CooldownButton title="Proceed" onClick={finish} />}
      onEnd={isLast ? end : () => openPerson('assured')}
    />
  );
}
