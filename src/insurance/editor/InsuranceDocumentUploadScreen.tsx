/*
 * Collects the documents of the proposer and, if the policy is for somebody else, of the assured,
 * then allocates the application. For two people, finishing the proposer's page opens the
 * assured's, and finishing that one calls `handOn`. As the user can switch to the assured first,
 * `handOn` checks the proposer's documents again and leads back to his page if one is lacking. The
 * form is keyed by person, so a switch starts a fresh one.
 */
import { thenHere } from '../../core/address';
import { paths } from '../../core/paths';
import type { InsuranceApplication } from '../../core/records/insurance';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { PRODUCT_FOR_SELF } from '../../core/tables/products';
import { useRecord } from '../../modules/record';
import { useHere } from '../../ui/screens/ScreenStack';
import { applicationInHand } from '../applicationInHand';
import { hasProposersDocuments } from '../fields/documents';
import { showAllocated } from '../messages/showMessage';
import { moveApplication, movePolicies, unmoved } from '../moveOn';
import { isHalfway } from '../routeByApplicationStatus';
import { useStretch } from '../useStretch';
import InsuranceDocumentDetailsForm from './InsuranceDocumentDetailsForm';
import { PersonChoice, usePerson } from './PersonChoice';
import type { Who } from './personSections';

const people: { name: Who; title: string }[] = [
  { name: 'proposer', title: 'Proposer Documents' },
  { name: 'assured', title: 'Assured Documents' },
];

/** The coordinator gets the application, and then its policies. Gives whether both have worked. */
async function allocate(known: InsuranceApplication) {
  const { ALLOCATED_TO_DMA } = InsuranceLeadStatusIds;
  // A falsy answer ends the allocation here, before anything is moved. After that the order
  // counts: the policies are moved only once the application's own move has succeeded.
  const application = await unmoved(known, ALLOCATED_TO_DMA);
  if (!application) return false;
  return Boolean(
    (await moveApplication(application, ALLOCATED_TO_DMA)) && (await movePolicies(application, ALLOCATED_TO_DMA)),
  );
}

/** The customer has consented: his documents follow, and those of another life assured. The last one hands the lead on. */
export default function InsuranceDocumentUploadScreen() {
  const application = useRecord(applicationInHand);
  const { applicationId, policyProposedFor, statusId } = application.applicationMaster;
  // Whatever differs from PRODUCT_FOR_SELF counts as two people, a missing value included.
  const isCouple = policyProposedFor !== PRODUCT_FOR_SELF;
  const [who, openPerson] = usePerson(paths.insuranceDocumentUpload, isCouple);

  // Converted first, so a status that comes as the text of the number matches too; a missing one
  // becomes NaN and matches nothing.
  const isAllocated = Number(statusId) === InsuranceLeadStatusIds.ALLOCATED_TO_DMA;
  // An application that was sent back comes here at the coordinator's status already.
  const isSentOn = useHere().place.how !== 'pop';
  useStretch('documents', isAllocated && (isHalfway(application) || isSentOn));

  // Runs at the end of the last page: the assured's for two people, otherwise the proposer's.
  const handOn = () =>
    hasProposersDocuments(application)
      ? thenHere(allocate(application), () => showAllocated(applicationId))
      : openPerson('proposer', { isMissed: true });

  return (
    <InsuranceDocumentDetailsForm
      key={who}
      who={who}
      choice={isCouple && <PersonChoice people={people} chosen={who} onChange={openPerson} />}
      done={isCouple && who === 'proposer' ? () => openPerson('assured') : handOn}
    />
  );
}
