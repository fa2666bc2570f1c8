/*
 * Lays out a partner's cards and decides from his statuses, his bucket, the user's role and the
 * address which of them appear. The next action is worked out at each render and feeds both the
 * card that offers it and the handler behind its button. Menu and action share one sheet state, so
 * opening one sheet takes the place of another.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { DmaAbout, DmaInfo } from '../../core/records/partner';
import { useAppDispatch, useAppSelector, useRole } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { textOf } from '../../core/text/words';
import { Details } from '../../ui/kit/page/Details';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { ActivityPreview } from '../../ui/parts/leads/ActivityPreview';
import { NextCard } from '../../ui/parts/leads/NextCard';
import { useHere } from '../../ui/screens/ScreenStack';
import { TryAgain } from '../../ui/screens/TryAgain';
import { BlacklistCard } from './BlacklistCard';
import { DisbursalCard } from './DisbursalCard';
import { goOn, nextActionOf, signOn } from './nextAction';
import { PartnerHead } from './PartnerHead';
import { PartnerInfo } from './PartnerInfo';
import { PartnerSheets, type SheetName } from './PartnerSheets';
import { PayoutCard } from './PayoutCard';
import type { PartnerActivity } from './usePartner';
import './partner.css';

const { INIT, KYC, KYC1, KYC2, KYC3, KYC4, PAYOUT, BLACKLISTED, REJECTED } = DmaStatus;

/** The statuses of partners who have no payout to be seen yet. */
const beforePayout: string[] = [INIT, KYC, KYC1, KYC2, KYC3, KYC4, PAYOUT];

interface PartnerCardsProps {
  dmaId: Id;
  about: DmaAbout;
  info: DmaInfo;
  activity: PartnerActivity;
}

export function PartnerCards({ dmaId, about, info, activity }: PartnerCardsProps) {
  const dispatch = useAppDispatch();
  const { dmaCode: bucket, isPelto } = useAppSelector(state => state.users.dmaFlow) ?? {};
  const role = useRole();
  // Undefined stands for no open sheet, and closing puts it back to that.
  const [sheet, open] = useState<SheetName>();
  // In an outside system's frame the partner is only looked at.
  const isLink = useHere().place.path !== paths.dmaDetails;
  const action = isLink ? undefined : nextActionOf(about, info, bucket, role);
  // The rejected and blacklisted checks read info.status, whereas the payout check reads
  // about.status. They come from two records, so one can't simply be swapped for the other.
  const isRejected = textOf(info.status) === REJECTED;

  // The order matters: an action with both a sheet and a path opens the sheet and does not
  // navigate. One with neither is taken to be a signing.
  const proceed = () => {
    if (action?.sheet) open(action.sheet);
    else if (action?.path) dispatch(goOn(action, about));
    else if (action) signOn(dmaId, action, bucket, role);
  };

  const or = (value: unknown) => textOf(value) || 'NA';

  // In the aside, isPelto takes away the info, payout and activity cards, and a rejected status
  // the payout and team cards. A partner with about.status KYC2 who is neither still gets info,
  // team and activity, but no payout card. Before the activity reply is there, the preview
  // receives undefined instead of a list, which sets waiting apart from having no activities.
  return (
    <Details>
      <PartnerHead about={about} info={info} mobile={activity.reply?.user?.mobile} openMenu={() => open('menu')} />
      {action && <NextCard marked title={action.text} button="Proceed" onClick={proceed} />}
      {textOf(info.status) === BLACKLISTED && <BlacklistCard dmaId={dmaId} about={about} />}
      <DisbursalCard dmaId={dmaId} />
      <aside>
        {!isPelto && <PartnerInfo dmaId={dmaId} about={about} info={info} />}
        {!isPelto && !isRejected && !beforePayout.includes(textOf(about.status)) && (
          <PayoutCard title="Products & Payout Info" onClick={() => go(paths.proposedPayoutInfo)} />
        )}
        {!isRejected && (
          <ReadCard
            title="Team Info"
            rows={[
              { label: 'BUH', value: or(info.buh_name) },
              { label: 'Senior Manager', value: or(info.senior_manager_name) },
              { label: 'Manager', value: or(info.manager_name) },
            ]}
          />
        )}
        {!isPelto && (
          <div className="card">
            <ActivityPreview activityList={activity.reply && rowsIn(activity.reply.user?.activities)} />
            {activity.failed && <TryAgain load={activity.load} />}
          </div>
        )}
      </aside>
      <PartnerSheets open={sheet} close={() => open(undefined)} dmaId={dmaId} activity={activity} />
    </Details>
  );
}
