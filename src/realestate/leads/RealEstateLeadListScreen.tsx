/*
 * Shows the real estate leads page by page, each row drawn as a card by cardOf. The filters come
 * from realEstateFilters and go into the request only while they are applied. Opening a card hands
 * both ids over under 'LeadDetailsRealEstate', where the pages of the opened lead look for them.
 */
import { go } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import { paths } from '../../core/paths';
import { getRealEstateLeads, type RealEstateLeadRow } from '../../core/requests/modules/realEstate';
import { ProductType, ProductTypeIds } from '../../core/tables/products';
import { formatDate } from '../../core/text/dates';
import { maskAllButLast4 } from '../../core/text/mobile';
import { t } from '../../core/text/text';
import { fullName, textOf } from '../../core/text/words';
import { LeadList } from '../../modules/LeadList';
import type { Fact } from '../../ui/lists/RecordCard';
import type { Selection } from '../../ui/lists/Selection';
import { handOver } from '../handOver';
import { personIn } from '../lead';
import { BulkActions } from './BulkActions';
import { narrowedBy, realEstateFilters } from './filters';

/** A customer may look for several properties. */
const keyOf = ({ leadId, applicationId }: RealEstateLeadRow) => `${leadId} ${applicationId}`;

/**
 * A selection goes by applicationId alone, while the list's key takes in the leadId as well.
 */
const bulk = {
  idOf: ({ applicationId }: RealEstateLeadRow) => applicationId,
  actions: (selection: Selection) => <BulkActions selection={selection} />,
};

/**
 * The ids must be handed over before the address changes, as the details page reads them to know
 * its lead.
 */
function open({ leadId, applicationId }: RealEstateLeadRow) {
  handOver('LeadDetailsRealEstate', { leadDetailsProps: { inpApplicationId: applicationId, inpLeadId: leadId } });
  go(paths.realEstateLeadDetails);
}

function cardOf(lead: RealEstateLeadRow) {
  const { leadId, applicationId, leadCreationDate, leadStatus, product, projectName, leadOwner, mobileNumber } = lead;
  // A lead without a status shows no city, and without a city the owner's fact below stays empty
  // too; empty facts are filtered out of the card.
  const city = leadStatus && textOf(lead.city);
  const person = personIn({ ...lead });
  const facts: Fact[] = [
    { icon: 'home', text: product && t(ProductType.REAL_ESTATE) },
    { icon: 'direction', text: city },
    { icon: 'firm', text: textOf(projectName) || '-' },
    { icon: 'assign', text: city && textOf(leadOwner) },
  ];
  // Lead 12 with application 7 reads '# L12  # A7'; without an application it is just '# L12'.
  return {
    number: `# L${leadId}${applicationId ? `  # A${applicationId}` : ''}`,
    date: formatDate(leadCreationDate, 'dd mmmm yyyy') ?? '-',
    name: fullName({ ...person, first_name: textOf(person.first_name) || t('Unknown') }),
    pills: [leadStatus],
    facts: facts.filter(({ text }) => text),
    foot: ['Contact No:', maskAllButLast4(mobileNumber)] as const,
    mobile: textOf(mobileNumber),
  };
}

/**
 * While no filters are applied, false is spread into the request, which adds nothing.
 */
export default function RealEstateLeadListScreen() {
  const { values, areApplied } = useSignal(realEstateFilters);
  return (
    <LeadList
      productId={ProductTypeIds.REAL_ESTATE}
      row={getRealEstateLeads}
      ask={(wanted, pageId) => ({ data: { ...wanted, pageId, pageSize: 10, ...(areApplied && narrowedBy(values)) } })}
      keyOf={keyOf}
      cardOf={cardOf}
      open={open}
      filterPath={paths.realEstateLeadFilters}
      bulk={bulk}
    />
  );
}
