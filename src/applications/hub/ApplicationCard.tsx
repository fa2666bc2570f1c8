/*
 * Shows one loan application as a list item, with its lender, its stage and, when looked up, its
 * bank number and sanctioned sum. The card has two modes: with a `selection` it is a label around
 * a tick box, otherwise a block that opens the application if `open` is given. What counts as
 * finished is decided by `isFinal`, which also mutes the stage and locks the tick.
 */
import type { LoanApplication } from '../../core/records/application';
import { LeadStage, normalizeLeadStage } from '../../core/tables/leadStages';
import { lenderNamed } from '../../core/tables/lenders';
import { rupees } from '../../core/text/numbers';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Tick } from '../../ui/kit/fields/Tick';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { Icon } from '../../ui/kit/pictures/Icon';
import type { Selection } from '../../ui/lists/Selection';
import { LenderChannel, LenderLogo } from '../../ui/parts/LenderLogo';
import './ApplicationCard.css';

/**
 * Typed as plain strings so that `includes` accepts whatever status text an application carries.
 */
const ends: string[] = [
  LeadStage.APPLICATION_CLOSED,
  LeadStage.CLOSED,
  LeadStage.DISBURSED,
  LeadStage.PARTIALDISBURSED,
];

/** Whether an application is closed or paid out: nothing is left to be done with it here. */
export const isFinal = ({ status }: LoanApplication) => ends.includes(textOf(status));

interface ApplicationCardProps {
  application: LoanApplication;
  /** The card shows the lender's number and sum, too. */
  isLookedUp: boolean;
  /** Given while several applications are chosen: the card is a tick box then. */
  selection?: Selection;
  /** Opens what the application waits for. */
  open?: () => void;
  /**
   * Called by the button that shows only for an application at its lender, and not while
   * applications are being chosen.
   */
  goOnAtLender: () => void;
}

export function ApplicationCard({ application, isLookedUp, selection, open, goOnAtLender }: ApplicationCardProps) {
  const t = useT();
  // The id falls back to '' because `selection` is asked by it below.
  const { id = '', lender_name, app_off_status, status, lender_form_page_status_flag } = application;
  const isOver = isFinal(application);
  // `Number` lets the flag come as 6 or "6"; a missing one becomes NaN and never matches. The
  // lender must be one that hands over, too.
  const isAtLender = lenderNamed(lender_name).handsOver && Number(lender_form_page_status_flag) === 6;
  const name = textOf(lender_name);
  // False when the card isn't looked up, which keeps the number out of the row below; the same
  // goes for the amount.
  const number = isLookedUp && textOf(application.bank_app_no);
  const amount = isLookedUp && rupees(application.sanction_amount);
  // The pill shows the label of the normalized stage, while `isFinal` goes by the raw status.
  const stage = normalizeLeadStage(textOf(status)).label;
  // Keys press the card's tick box, or else its name.
  const Card = selection ? 'label' : 'div';

  // While choosing, the card has no click handler of its own: a click on the label reaches the
  // tick box, which does the toggling. Otherwise the name is a button without a handler, whose
  // click rises to the card and calls `open` once; a second handler on it would open twice. A
  // finished application shows no tick, even if the selection holds its id.
  return (
    <li>
      <Card
        className={`application-card ${selection ? 'pickable' : open && 'openable'} ${isOver ? 'final' : ''}`}
        onClick={selection ? undefined : open}
      >
        {selection && (
          <Tick checked={!isOver && selection.has(id)} disabled={isOver} onChange={() => selection.toggle(id)} />
        )}
        <LenderLogo name={name} />
        <h3>
          {isLookedUp && <small>{textOf(application.code)}</small>}
          {open && !selection ? (
            <button type="button" className="plain">
              {name}
            </button>
          ) : (
            name
          )}
        </h3>
        <LenderChannel status={app_off_status} />
        {open && !selection && !isAtLender && <Icon name="next" />}
        {(number || amount || stage || isAtLender) && (
          <div className="below">
            {number && (
              <span>
                {t('Bank App. No.')}: {number}
              </span>
            )}
            {amount && (
              <span>
                {t('Sanctioned Amount')}: {amount}
              </span>
            )}
            <StatusPill tone={isOver ? 'muted' : undefined}>{stage}</StatusPill>
            {isAtLender && !selection && (
              <CooldownButton fill="outline" title="Continue Piramal Journey" onClick={goOnAtLender} />
            )}
          </div>
        )}
      </Card>
    </li>
  );
}
