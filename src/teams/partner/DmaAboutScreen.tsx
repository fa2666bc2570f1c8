/*
 * Loads one partner's record by the id in hand and, once it is there, spreads it over three
 * read-only cards and a section of documents. The rows come from helpers that are shared through
 * aboutRows, while the documents are turned into links here: each gives up to two, one for each
 * side that has an address. The section's heading does not depend on the role, but its download
 * buttons do.
 */
import { fetchDocument } from '../../core/device/delivery';
import { rowsIn } from '../../core/http/rowsIn';
import { paths } from '../../core/paths';
import type { DmaAbout } from '../../core/records/partner';
import { useRole } from '../../core/store/store';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { EditLink } from '../../ui/kit/page/EditLink';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { Awaited } from '../../ui/screens/Awaited';
import { aboutRows, basicRows, workRows } from './aboutRows';
import { useDmaAbout } from './usePartner';

/** All that a partner has told of himself, and for central operations his documents. */
export default function DmaAboutScreen() {
  const dmaId = useDmaId();
  // A reply whose data is undefined is read as an empty object further down, so the row helpers
  // and Documents have an object to take fields from.
  const answer = useDmaAbout(dmaId);
  return (
    <Page className="ground" header={<PageHeader name="About" back={paths.dmaDetails} />}>
      <div className="stack narrow">
        <Awaited answer={answer}>
          {({ data = {} }) => (
            <>
              <ReadCard rows={aboutRows(data)} />
              <ReadCard title="Basic Info" rows={basicRows(data)}>
                <EditLink />
              </ReadCard>
              <ReadCard title="Professional Info" rows={workRows(data)}>
                <EditLink />
              </ReadCard>
              <Documents {...data} />
            </>
          )}
        </Awaited>
      </div>
    </Page>
  );
}

/** The links of a document: one with two sides has two. */
const linksOf = ({ name, url1, url2 }: NonNullable<DmaAbout['documents']>[number]) => {
  // The name must match exactly: 'Aadhar' becomes 'Aadhar Front Document', while a name such as
  // 'Passport' becomes 'Passport Document'.
  const front = textOf(name) === 'Aadhar' ? 'Aadhar Front Document' : `${textOf(name)} Document`;
  // Both sides are written down first and those without an address dropped, so a document with
  // just url1 ends as one link and one with neither adds nothing.
  return [
    { title: front, address: textOf(url1) },
    { title: 'Aadhar Back Document', address: textOf(url2) },
  ].filter(({ address }) => address);
};

function Documents({ documents }: DmaAbout) {
  const t = useT();
  // Joining address and title in the key below keeps the front and back of an Aadhar apart even if
  // both have the same address.
  const mayDownload = useRole() === Role.CENTRALOPS;
  return (
    <section className="card stack">
      <h3>{t('KYC Documents')}</h3>
      {mayDownload &&
        rowsIn(documents)
          .flatMap(linksOf)
          .map(({ title, address }) => (
            <button
              key={address + title}
              type="button"
              className="plain link row"
              onClick={() => fetchDocument(address, 'downloaded-file')}
            >
              <Icon name="download" size={20} />
              {t(title)}
            </button>
          ))}
    </section>
  );
}
