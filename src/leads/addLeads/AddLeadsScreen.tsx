/*
 * Offers the ways to bring in leads: adding one by hand, uploading a sheet, or sharing an
 * invitation, with a link to past uploads. The user's permissions decide which buttons appear.
 * Both kinds of bulk upload go through one `BulkUploadSheet`; the screen holds which upload is
 * open and the row counts that come back from it.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { randomId } from '../../core/device/random';
import { url } from '../../core/http/url';
import { shareLeadLink } from '../../core/lead/shareLeadLink';
import { paths } from '../../core/paths';
import { isLeadKnown, setLeadCreationType, startLead } from '../../core/store/lead';
import { store, useAppDispatch, useAppSelector } from '../../core/store/store';
import { isInactiveDma } from '../../core/tables/dmaStatus';
import { FeatureId, hasFeature } from '../../core/tables/features';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Animation } from '../../ui/kit/pictures/Animation';
import { DashboardPage } from '../../ui/parts/dashboard/DashboardPage';
import { useEnter } from '../../ui/screens/ScreenStack';
import { usePageReport } from '../../ui/screens/usePageReport';
import { BulkUploadSheet } from './BulkUploadSheet';
import { type BulkUpload, leadUpload, type RowCounts, statusUpload } from './bulkUploads';
import './AddLeadsScreen.css';

export default function AddLeadsScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const user = useAppSelector(state => state.users.user_details);
  // Disables adding and uploading leads only. The status upload, the invitation and the history
  // stay open to an inactive user.
  const inactive = useAppSelector(state => isInactiveDma(state.users));
  // Undefined means that the sheet is closed; choosing an upload opens it.
  const [upload, setUpload] = useState<BulkUpload>();
  // Kept here rather than in the sheet, which closes before the upload has finished.
  const [rows, setRows] = useState<RowCounts>({ total: 0, errors: 0 });
  const may = (feature: number) => hasFeature(user?.permissions, feature);

  usePageReport('bulk_upload_lead_page');
  // Whoever comes here is done with the last lead. A lead that he has only begun is still there when he steps forward.
  useEnter(() => {
    // Reads the store at the moment of entering instead of subscribing, so a change of the lead
    // while the screen is open resets nothing.
    if (isLeadKnown(store.getState().lead)) dispatch(startLead());
  });

  // Unlike entering the screen, this starts afresh in any case, even when a lead has been begun.
  // The lead must be reset before the product screen opens, or that screen would meet the old one.
  const addLead = () => {
    dispatch(setLeadCreationType({ leadCreationtype: FeatureId.ADD_LEAD }));
    dispatch(startLead());
    go(paths.selectLeadProduct);
  };

  // The link to share is built inside the click handler, so each tap carries a new random key.
  return (
    <DashboardPage title="Add Leads" phoneHeader={false}>
      <section className="add-leads">
        <Animation name="newLead" size={102} loop />
        <h2>{t('Add / Bulk Upload Leads')}</h2>
        {may(FeatureId.ADD_LEAD) && (
          <CooldownButton noTimer expand="block" disabled={inactive} title="Add Leads" onClick={addLead} />
        )}
        {may(FeatureId.BULK_UPLOAD) && (
          <CooldownButton
            noTimer
            expand="block"
            fill="outline"
            disabled={inactive}
            title={leadUpload.title}
            onClick={() => setUpload(leadUpload)}
          />
        )}
        <div className="row">
          <CooldownButton
            noTimer
            fill="outline"
            className="grow"
            title={statusUpload.title}
            onClick={() => setUpload(statusUpload)}
          />
          {may(FeatureId.SHARE_INVITE) && (
            <CooldownButton
              fill="outline"
              className="grow"
              title="Share Invite"
              onClick={() => shareLeadLink(url`&token_key=${randomId(8)}&login_id=${user?.id}`)}
            />
          )}
        </div>
        <div className="row muted small">
          <span className="grow">Total Rows Count : {rows.total}</span>
          <span className="grow">Total Error Rows Count : {rows.errors}</span>
        </div>
        <CooldownButton
          noTimer
          expand="block"
          fill="clear"
          title="History"
          onClick={() => go(paths.bulkUploadHistory)}
        />
      </section>
      <BulkUploadSheet upload={upload} close={() => setUpload(undefined)} setRows={setRows} />
    </DashboardPage>
  );
}
