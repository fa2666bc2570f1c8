/*
 * Shows the two steps of a verification and opens only the one whose turn it is. `verified`,
 * worked out from the store, switches them: before it holds, the document check is open;
 * afterwards that step is marked completed and closed, and e-franking opens.
 */
import { go, returnTo } from '../../core/address';
import { paths } from '../../core/paths';
import { getCentralManagers } from '../../core/requests/verification';
import { moveDma } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { useT } from '../../core/text/text';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { Icon, type IconName } from '../../ui/kit/pictures/Icon';
import { HandOnPartner } from '../../ui/parts/partners/HandOnPartner';
import { isVerified } from './modes';
import './verification.css';

/** The two halves of a partner's verification: his documents are checked, then his agreement is stamped. */
export default function DmaVerifyStepsScreen() {
  const dispatch = useAppDispatch();
  // The flow may be missing, hence the empty object. `dmaResult` is read beside the status because
  // the e-franking screen stores it after a stamp, which the status from the time of opening
  // wouldn't tell.
  const { dmaStatus, dmaResult } = useAppSelector(state => state.users.dmaFlow) ?? {};
  const verified = useAppSelector(state => isVerified(state.users));
  // The partner's status is the one that he was opened with.
  const isStamped = String(dmaStatus) === DmaStatus.VERIFICATION2 || Boolean(dmaResult);

  // Leads to the team list whatever page came before, after the store has been told.
  const leave = () => {
    dispatch(moveDma());
    returnTo(paths.teamList);
  };

  // For a verified partner at `VERIFICATION2`, or with a stored result, the second step goes
  // straight to sending; at another status without a result it starts at initiating the stamp.
  return (
    <Page
      className="ground"
      header={<PageHeader back={leave} endItem={<HandOnPartner title="Select Assignee" list={getCentralManagers} />} />}
    >
      <ol className="verify-steps narrow">
        <Step
          title="User Verification"
          icon="shield"
          done={verified}
          open={verified ? undefined : () => go(paths.dmaVerificationStatus)}
        />
        <Step
          title="E-franking"
          icon="verified"
          open={verified ? () => go(isStamped ? paths.eFrankingSend : paths.eFrankingInitiate) : undefined}
        />
      </ol>
    </Page>
  );
}

interface StepProps {
  title: string;
  icon: IconName;
  /**
   * Changes only the look: a finished step could still be pressed if it were given `open`.
   */
  done?: boolean;
  /** Missing as long as it is not the step's turn. */
  open?: () => void;
}

/**
 * A step with neither `done` nor `open` keeps its own icon and is disabled, as e-franking is
 * before the documents are verified.
 */
function Step({ title, icon, done = false, open }: StepProps) {
  const t = useT();
  return (
    <li>
      <button type="button" className={`plain card verify-step ${done ? 'done' : ''}`} disabled={!open} onClick={open}>
        <Icon name={done ? 'check' : icon} />
        <b className="grow">{t(title)}</b>
        {done && <StatusPill tone="success">Completed</StatusPill>}
        {open && <Icon name="next" size={20} />}
      </button>
    </li>
  );
}
