/*
 * Lists the people with the status `INVITED` and lets certain roles send an invitation again.
 * `MemberList` does the search and the paging and hands each row its `load`, which `inviteAgain`
 * may call after sending.
 */
import { ask } from '../../core/http/ask';
import type { Contact } from '../../core/records/contact';
import { inviteTeamMember, reinviteEmployee } from '../../core/requests/invitations';
import { useRole } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Role } from '../../core/tables/roles';
import { fullName } from '../../core/text/words';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { MemberList } from './MemberList';
import './adding.css';

const { BM, BUSINESSOPS, BUHOD, BUH, TC, DMA } = Role;
/**
 * Typed as plain strings so that `includes` accepts whatever role the user has. A role missing
 * here still sees the list, but no resend button; neither does a disabled invitee have one.
 */
const inviters: string[] = [BM, BUSINESSOPS, BUHOD, BUH, TC, DMA];

/** The people whom the user has invited and who have not come yet. */
export default function InviteeListScreen() {
  const role = useRole();

  const inviteAgain = async ({ mobile }: Contact, load: () => void) => {
    // The role picks the request: a partner repeats the team member invitation with only the
    // number, everybody else uses `reinviteEmployee`.
    const isPartner = role === DMA;
    const sent = await ask(isPartner ? inviteTeamMember : reinviteEmployee, { data: { mobile: Number(mobile) } });
    // The list is loaded again only for a partner, and only if the request gave an answer; for
    // other roles the rows stay as they are.
    if (sent && isPartner) load();
  };

  return (
    <MemberList name="Invitees" status={DmaStatus.INVITED} searchHint="Search Invitee by “Name”">
      {(invitee, { load }) => (
        <article className="card person-row">
          <h3 className="grow">{fullName(invitee)}</h3>
          {!invitee.isDisabled && inviters.includes(role) && (
            <IconButton title="Resend Invite" icon="mail" onClick={() => inviteAgain(invitee, load)} />
          )}
        </article>
      )}
    </MemberList>
  );
}
