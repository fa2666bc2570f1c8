/*
 * Shows the insurance leads as cards, with the request and the paging that suit the user's role.
 * The stage and page come from LeadList, the filters from insuranceFilters.
 */
import { go } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import { useInsuranceAuth } from '../../core/http/moduleAuth';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import {
  getAllInsuranceLeads,
  getInsuranceLeads,
  type InsuranceLeadRow,
} from '../../core/requests/modules/insuranceLeads';
import { ProductTypeIds } from '../../core/tables/products';
import { LeadList } from '../../modules/LeadList';
import { insuranceFilters } from './insuranceLeads';
import { cardOf, narrowedBy } from './listing';

const keyOf = ({ id }: InsuranceLeadRow) => id;

const open = ({ id }: InsuranceLeadRow, labelName: string) =>
  go(paths.insuranceLeadDetails, { state: { id, labelName } });

export default function InsuranceLeadListScreen() {
  const { isCOPS } = useInsuranceAuth();
  const { values, areApplied } = useSignal(insuranceFilters);
  // For isCOPS the list comes whole and without a query; for others page 2 asks
  // '?pageId=2&pageSize=10'. Filters that are not applied add nothing, and applied ones are spread
  // last, so they win over a key of the same name.
  return (
    <LeadList
      productId={ProductTypeIds.INSURANCE}
      row={isCOPS ? getAllInsuranceLeads : getInsuranceLeads}
      unpaged={isCOPS}
      ask={(wanted, page) => ({
        param: isCOPS ? '' : url`?pageId=${page}&pageSize=10`,
        data: { ...wanted, product_id: ProductTypeIds.INSURANCE, ...(areApplied && narrowedBy(values)) },
      })}
      keyOf={keyOf}
      cardOf={cardOf}
      open={open}
      filterPath={paths.insuranceLeadFilters}
    />
  );
}
