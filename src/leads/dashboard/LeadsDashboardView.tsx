import { go } from '../../core/address';
import { storage } from '../../core/base/storage';
import type { Values } from '../../core/base/values';
import { useInsuranceAuth } from '../../core/http/moduleAuth';
import { paths } from '../../core/paths';
import { useAppDispatch } from '../../core/store/store';
import { LeadStage } from '../../core/tables/leadStages';
import { ProductType } from '../../core/tables/products';
import { CountCard } from '../../ui/kit/page/Counts';
import { Divider } from '../../ui/kit/page/Divider';
import type { LeadType } from '../../ui/parts/leads/LeadTypeTabs';
import { openLeadList } from '../list/leadLists';
import { type StageCard, stageCards } from './stageCards';

interface LeadsDashboardViewProps {
  type: LeadType;
  /** Numbers of leads, by the `count` of their cards. */
  counts?: Values;
  waiting: boolean;
  failed: boolean;
}

/** Lists that find their stage on the device. */
const moduleLists: Record<string, string | undefined> = {
  [ProductType.INSURANCE]: paths.insuranceLeadList,
  [ProductType.REAL_ESTATE]: paths.realEstateLeadList,
};

/** How many leads of a product type wait in each stage, and the way to them. */
export function LeadsDashboardView({ type, counts, waiting, failed }: LeadsDashboardViewProps) {
  const dispatch = useAppDispatch();
  const cards = stageCards(type.value, useInsuranceAuth());

  const open = (stage: string) => {
    const list = moduleLists[type.value];
    if (list) {
      storage.set('labelName', stage);
      return go(list);
    }
    // Customers whose credit is checked have no product yet.
    const product = stage === LeadStage.CREDIT_BUREAU ? {} : { productId: type.id, productName: type.value };
    dispatch(openLeadList({ stage, ...product }));
  };

  const draw = ({ label, count, stage, onlyFilled }: StageCard) =>
    (!onlyFilled || Number(counts?.[count]) > 0) && (
      <CountCard
        key={label}
        label={label}
        count={counts?.[count]}
        waiting={waiting && !counts}
        failed={failed}
        onClick={() => open(stage)}
      />
    );

  return (
    <div className="count-cards">
      {cards.filter(({ aside }) => !aside).map(draw)}
      <Divider />
      {cards.filter(({ aside }) => aside).map(draw)}
    </div>
  );
}
