/*
 * Lays out a proposal for reading: a card with a line for each known value, then a card for each
 * attachment. Nothing is fetched here; the caller hands in the server's reply, and lists that are
 * missing from it are drawn as empty.
 */
import { useState } from 'react';
import { downloadDocument } from '../../core/device/delivery';
import { rowsIn } from '../../core/http/rowsIn';
import type { Proposal } from '../../core/requests/modules/insurers';
import { textOf } from '../../core/text/words';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { ReadLine } from '../../ui/kit/page/ReadLine';
import { Icon } from '../../ui/kit/pictures/Icon';
import './ProposalDetails.css';

/** A proposal as the server lays it out: what is known, then the documents. */
export function ProposalDetails({ fields, attachments }: Proposal) {
  // Each entry is an object whose keys are the labels, and one entry may hold several. Pairs
  // without a text are left out: [{ Name: 'Asha' }, { City: '' }] gives the single line Name. An
  // entry that is null counts as an empty object.
  const rows = rowsIn(fields)
    .flatMap(field => Object.entries(field ?? {}))
    .map(([label, value]) => ({ label, value: textOf(value) }))
    .filter(({ value }) => value);
  return (
    <div className="stack">
      <section className="card stack proposal-fields">
        {rows.map(({ label, value }, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two people may have the same
          <ReadLine key={at} label={label}>
            {value}
          </ReadLine>
        ))}
      </section>
      <div className="proposal-documents">
        {rowsIn(attachments).map((attachment, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two may be alike
          <Attachment key={at} {...attachment} />
        ))}
      </div>
    </div>
  );
}

/**
 * Shows the content as a picture first, and falls back to the file's name once the browser fails
 * to load it. Without content there is no picture and no download button.
 */
function Attachment({ header, content, file_name, name }: NonNullable<Proposal['attachments']>[number]) {
  /** A PDF is no picture: it can be downloaded. */
  const [isPicture, setPicture] = useState(Boolean(content));
  const source = textOf(content);
  // The first name that isn't empty wins; it labels the fallback and names the downloaded file.
  const fileName = textOf(file_name) || textOf(name) || textOf(header);
  return (
    <section className="card stack">
      <div className="row">
        <h3 className="grow">{textOf(header)}</h3>
        {source && <IconButton title="Download" icon="download" onClick={() => downloadDocument(source, fileName)} />}
      </div>
      {isPicture ? (
        <img src={source} alt={textOf(header)} onError={() => setPicture(false)} />
      ) : (
        <p className="row muted">
          <Icon name="document" /> <span>{fileName}</span>
        </p>
      )}
    </section>
  );
}
