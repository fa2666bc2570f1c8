/*
 * Lists past bulk uploads with their row counts and lets the user download the source sheet and
 * the error sheet of each. The history is fetched once by `useReply`, put in order by `inOrder`
 * and shown through `columns`. A download asks the servers for the file by the upload's `uuid` and
 * hands the reply to `deliverFile`.
 */
import { go } from '../../core/address';
import { deliverFile } from '../../core/device/delivery';
import { inShell } from '../../core/device/shell';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { getUploadedSheet, getUploadHistory, type PastUpload } from '../../core/requests/tools';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Table } from '../../ui/kit/page/Table';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import './BulkUploadHistoryScreen.css';

/**
 * A missing or unreadable date parses to NaN and becomes 0, which keeps the sort consistent. Such
 * an upload counts as the oldest and comes first.
 */
const timeOf = ({ date }: PastUpload) => Date.parse(date ?? '') || 0;

/** The oldest upload first; the servers list the newest first, also within a day. */
const inOrder = (uploads: readonly PastUpload[]) =>
  [...uploads].sort((one, other) => timeOf(other) - timeOf(one)).reverse();

/** Phone browsers cut a long name short: there both sheets have one that can be read. */
const nameOf = (uuid: string) => (!inShell() && matchMedia('(pointer: coarse)').matches ? 'ERROR_FILE' : uuid);

/**
 * Without data in the reply nothing is delivered. An upload that has no file type sends an empty
 * one.
 */
async function download(uuid: string, fileType = '') {
  const reply = await ask(getUploadedSheet, { param: url`?uuid=${uuid}&file_type=${fileType}` });
  if (reply?.data) await deliverFile(reply.data, nameOf(uuid));
}

/**
 * `stored` and `fileType` are names of fields in an upload: the first tells whether the sheet
 * exists, the second holds the type to ask for. `as const` keeps them literal, so they can index a
 * `PastUpload`.
 */
const sheets = [
  { title: 'Download Source File', stored: 'encrypted_s3key', fileType: 'type1' },
  { title: 'Download Error File', stored: 'error_s3_key', fileType: 'type2' },
] as const;

const columns = [
  { title: 'UUID', cell: ({ uuid }: PastUpload) => <span className="uuid small">{textOf(uuid).toUpperCase()}</span> },
  { title: 'Status', cell: (upload: PastUpload) => <Counts {...upload} /> },
  {
    title: 'Download File',
    // Both buttons are drawn in every row, and one is disabled when its sheet was not stored, as
    // with an upload that has no error sheet.
    cell: (upload: PastUpload) =>
      sheets.map(({ title, stored, fileType }) => (
        <CooldownButton
          key={title}
          className="small"
          title={title}
          disabled={!upload[stored]}
          onClick={() => download(upload.uuid, upload[fileType])}
        />
      )),
  },
];

function Counts({ total_rows, total_inserted_rows, total_error_rows }: PastUpload) {
  const t = useT();
  return (
    <div className="small">
      {t('Total Rows')} : {textOf(total_rows)}
      <br />
      {t('Updated Rows')} :{textOf(total_inserted_rows)}
      <br />
      {t('Error Rows')} : {textOf(total_error_rows)}
    </div>
  );
}

export default function BulkUploadHistoryScreen() {
  const uploads = useReply(getUploadHistory);
  return (
    <Page
      className="ground upload-history"
      header={<PageHeader name="BULK UPLOAD HISTORY" back={() => go(paths.addLeads)} />}
    >
      <Awaited answer={uploads}>
        {({ data }) => <Table columns={columns} rows={inOrder(rowsIn(data))} keyOf={({ uuid }) => uuid} />}
      </Awaited>
    </Page>
  );
}
