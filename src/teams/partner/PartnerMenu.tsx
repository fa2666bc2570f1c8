/*
 * Lists the actions behind the More button of a partner's page. The role from the store decides
 * whether the payout entry is shown, and choosing it closes the sheet before the address changes.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { useRole } from '../../core/store/store';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';

/**
 * Narrower than the list in PartnerInfo: Role.TC can reach the agreement there, but gets no payout
 * entry here.
 */
const mayManage: string[] = [Role.BM, Role.BUHOD, Role.BUH];

/** What else can be done with an active partner. */
export function PartnerMenu({ close }: { close: () => void }) {
  const t = useT();
  const role = useRole();

  const manage = () => {
    close();
    go(paths.manageManagerPayout);
  };

  return (
    <div className="rows partner-menu">
      {mayManage.includes(role) && (
        <button type="button" className="plain" onClick={manage}>
          {t('Manage Manager & Payout')}
        </button>
      )}
      {['Send Email', 'Reject DMA'].map(title => (
        <button key={title} type="button" className="plain" disabled>
          {t(title)}
        </button>
      ))}
    </div>
  );
}
