import type { Values } from '../../core/base/values';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { getStageCounts } from '../../core/requests/leads';
import { getInsuranceStageCounts, getRealEstateStageCounts } from '../../core/requests/modules/stageCounts';
import { isLoans, ProductType } from '../../core/tables/products';
import type { LeadType } from '../../ui/parts/leads/LeadTypeTabs';
import { type Answer, useReply } from '../../ui/screens/useReply';

interface Counts extends Pick<Answer<unknown>, 'waiting' | 'failed'> {
  counts?: Values;
  load?: () => void;
  /** The address of a film about the Leads tab. */
  video?: string;
}

/** Products other than loans, insurance and real estate have no leads yet. */
const none: Counts = { waiting: false, failed: false };

/**
 * How many leads of a product type stand in each stage, by the type's name. Three backends count, and one whose numbers don't
 * show is asked only once.
 */
export function useStageCounts(types: readonly LeadType[], shown: string) {
  const quiet = (isShown: boolean) => ({ loader: false, once: isShown ? undefined : true }) as const;
  const loan = types.find(({ value }) => isLoans(value));
  const loans = useReply(
    getStageCounts,
    loan ? { param: url`?product_id=${loan.id}&product_name=${loan.value}`, ...quiet(isLoans(shown)) } : false,
  );
  const insurance = useReply(getInsuranceStageCounts, quiet(shown === ProductType.INSURANCE));
  const realEstate = useReply(getRealEstateStageCounts, quiet(shown === ProductType.REAL_ESTATE));

  return (type: string): Counts => {
    if (isLoans(type)) return { ...loans, counts: rowsIn(loans.reply?.leads)[0], video: loans.reply?.video_link };
    if (type === ProductType.INSURANCE) return { ...insurance, counts: rowsIn(insurance.reply?.data)[0] };
    return type === ProductType.REAL_ESTATE ? { ...realEstate, counts: rowsIn(realEstate.reply?.data)[0] } : none;
  };
}
