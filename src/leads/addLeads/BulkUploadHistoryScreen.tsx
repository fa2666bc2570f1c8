import { go } from '../../core/address';
import { deliverFile } from '../../core/device/delivery';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { getUploadedSheet, getUploadHistory, type PastUpload } from '../../core/requests/tools';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import './BulkUploadHistoryScreen.css';

const timeOf = ({ date }: PastUpload) => Date.parse(date ?? '') || 0;

/** The oldest first; the servers list the newest first, also among those of one day. */
const inOrder = (uploads: PastUpload[]) => [...uploads].sort((one, other) => timeOf(other) - timeOf(one)).reverse();

async function download(uuid: string, fileType = '') {
  const reply = await ask(getUploadedSheet, { param: url`?uuid=${uuid}&file_type=${fileType}`, anywhere: true });
  if (reply?.data) await deliverFile(reply.data, uuid);
}

export default function BulkUploadHistoryScreen() {
  const t = useT();
  const uploads = useReply(getUploadHistory);
  return (
    <Page
      className="ground"
      header={
        <PageHeader name="BULK UPLOAD HISTORY" backButton needArrow needArrowOnClick={() => go(paths.addLeads)} />
      }
    >
      <Awaited answer={uploads}>
        {({ data }) => (
          <table className="table card upload-history">
            <thead>
              <tr>
                <th>UUID</th>
                <th>{t('Status')}</th>
                <th>{t('Download File')}</th>
              </tr>
            </thead>
            <tbody>
              {inOrder(data ?? []).map(upload => (
                <PastUploadRow key={upload.uuid} upload={upload} />
              ))}
            </tbody>
          </table>
        )}
      </Awaited>
    </Page>
  );
}

function PastUploadRow({ upload }: { upload: PastUpload }) {
  const t = useT();
  const { uuid, total_rows, total_inserted_rows, total_error_rows } = upload;
  const sheets = [
    { title: 'Download Source File', stored: upload.encrypted_s3key, fileType: upload.type1 },
    { title: 'Download Error File', stored: upload.error_s3_key, fileType: upload.type2 },
  ];
  return (
    <tr>
      <td className="uuid small">{String(uuid).toUpperCase()}</td>
      <td className="small">
        {t('Total Rows')} : {total_rows}
        <br />
        {t('Updated Rows')} : {total_inserted_rows}
        <br />
        {t('Error Rows')} : {total_error_rows}
      </td>
      <td>
        {sheets.map(({ title, stored, fileType }) => (
          <CooldownButton
            key={title}
            className="small"
            title={title}
            disabled={!stored}
            onClick={() => download(uuid, fileType)}
          />
        ))}
      </td>
    </tr>
  );
}
