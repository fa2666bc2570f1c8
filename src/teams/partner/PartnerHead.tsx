/*
 * Draws the top of a partner's page: his number, name and status pill, then a line of facts and
 * the contact buttons. The partner's data comes in as `about` and `info`, while the store's
 * `dmaFlow` decides what is left out and whether the More button appears. Facts are gathered as
 * icon and text pairs, filtered, given a fallback text and passed on to PartnerFacts. Pressing the
 * pill goes to the stage update page, and More only calls `openMenu`, so the caller owns the menu.
 */
import { go } from '../../core/address';
import { isFirm } from '../../core/partner/isFirm';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { DmaAbout, DmaInfo } from '../../core/records/partner';
import { useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { dmaStatusLabel } from '../../core/tables/dmaStatusInfo';
import { useT } from '../../core/text/text';
import { capitalizeFirst, textOf, toLower } from '../../core/text/words';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import type { IconName } from '../../ui/kit/pictures/Icon';
import { useWide } from '../../ui/kit/useWide';
import { ContactButtons } from '../../ui/parts/ContactButtons';
import { LeadHead } from '../../ui/parts/leads/LeadHead';
import { PartnerFacts } from './PartnerFacts';

/**
 * Compared with the text of `about.status`, so a number and a string of the same status match
 * alike.
 */
const { ACTIVE, DEACTIVATE, REJECTED, BLACKLISTEDFIRM } = DmaStatus;

/** The statuses of partners for whom nothing changes any more. */
const ended: string[] = [DEACTIVATE, REJECTED, BLACKLISTEDFIRM];

/**
 * Empty texts are dropped before joining, so an empty city with the state "Goa" gives "Goa" and
 * not ", Goa".
 */
const joined = (...texts: unknown[]) => texts.map(textOf).filter(Boolean).join(', ');

/** A firm's own name is nobody's to translate. */
function kindOf(about: DmaAbout, t: ReturnType<typeof useT>) {
  // The comparison ignores case, so "BTM" and "btm" both end here as 'Employee'. Otherwise the
  // translated kind comes first and a firm's name is added after translation; for anyone else
  // `isFirm` leaves a false value that the filter drops, so no " - " trails behind.
  const { RegisteredAs, firm_name } = about;
  if (toLower(RegisteredAs) === 'btm') return 'Employee';
  const kind = t(capitalizeFirst(textOf(RegisteredAs)));
  return [kind, isFirm(about) && textOf(firm_name)].filter(Boolean).join(' - ');
}

interface PartnerHeadProps {
  about: DmaAbout;
  info: DmaInfo;
  mobile?: Id;
  openMenu: () => void;
}

/** Who a partner is, and how to reach him. */
export function PartnerHead({ about, info, mobile = about.mobile, openMenu }: PartnerHeadProps) {
  const t = useT();
  const wide = useWide();
  // Without a flow in the store both values are undefined: all facts stay, but More is hidden
  // because `dmaCode` is not ACTIVE.
  const { dmaCode, isPelto } = useAppSelector(state => state.users.dmaFlow) ?? {};
  // A third element of true marks a fact that is dropped when `isPelto` is set. The icons must
  // differ from each other, because PartnerFacts uses them as keys. A product name may be one
  // value or a list, as `flat` makes both a list.
  const facts: [icon: IconName, text: string, ofPartners?: true][] = [
    ['firm', kindOf(about, t)],
    ['products', joined(...[about.ProductName].flat()), true],
    ['person', textOf(info.manager_name)],
    ['direction', joined(about.city, about.state), true],
  ];

  return (
    <LeadHead
      number={`#D${textOf(info.username_id)}`}
      customer={{ first_name: textOf(info.user_name).trim() }}
      stage={
        <StatusPill closed={ended.includes(textOf(about.status))} onChange={() => go(paths.dmaUpdateStage)}>
          {dmaStatusLabel(about.status)}
        </StatusPill>
      }
    >
      <PartnerFacts
        facts={facts.filter(([, , ofPartners]) => !(ofPartners && isPelto)).map(([icon, text]) => [icon, text || 'NA'])}
      />
      <ContactButtons mobile={mobile} label={wide ? `+91 ${textOf(about.mobile ?? mobile)}` : 'Call'}>
        {dmaCode === ACTIVE && !isPelto && <IconButton title="More" icon="more" onClick={openMenu} />}
      </ContactButtons>
    </LeadHead>
  );
}
