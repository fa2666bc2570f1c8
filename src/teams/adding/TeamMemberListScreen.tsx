/*
 * Lists the active members of the user's team with the date they were created and links to reach
 * them. `MemberList` does the loading, searching and paging; `Member` draws one row from the
 * contact's fields.
 */
import type { Contact } from '../../core/records/contact';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { fullName, textOf } from '../../core/text/words';
import { Icon } from '../../ui/kit/pictures/Icon';
import { ContactLinks } from '../../ui/parts/ContactLinks';
import { MemberList } from './MemberList';
import './adding.css';

/** The people who work for the user. */
export default function TeamMemberListScreen() {
  // The contact is spread into props, so `Member` names just the five fields it shows. The pages
  // that `MemberList` also passes are left out, as no row changes the list.
  return (
    <MemberList name="My Team" status={DmaStatus.DMAULACTIVE} searchHint="Search Team Member by “Name”">
      {member => <Member {...member} />}
    </MemberList>
  );
}

/**
 * Mobile and email go through `textOf` before they are tested and shown. An empty text leaves out
 * its link, so a member without an email still gets the links for his number, and one with neither
 * shows only name and date.
 */
function Member({ first_name, last_name, createdAt, mobile, email }: Contact) {
  const t = useT();
  return (
    <article className="card person-row">
      <div className="grow">
        <h3>{fullName({ first_name, last_name })}</h3>
        <p className="muted small">{formatDate(createdAt, 'mmmm dd, yyyy')}</p>
      </div>
      {textOf(mobile) && <ContactLinks mobile={textOf(mobile)} />}
      {textOf(email) && (
        <a className="icon-button" href={`mailto:${textOf(email)}`} aria-label={t('Email')}>
          <Icon name="mail" />
        </a>
      )}
    </article>
  );
}
