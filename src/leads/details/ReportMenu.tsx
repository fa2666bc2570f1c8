/*
 * Offers a lead's bureau report for download from a small sheet, which an icon button opens and
 * local state keeps open.
 */
import { useState } from 'react';
import { downloadReport } from '../../core/lead/downloadReport';
import type { Id } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { Icon } from '../../ui/kit/pictures/Icon';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';

/** The customer's credit report, as a file. */
export function ReportMenu({ leadId }: { leadId: Id }) {
  const t = useT();
  const [open, setOpen] = useState(false);

  const download = () => {
    // The sheet closes before the download starts and does not wait for it, so nothing that
    // follows the tap depends on the sheet still being there.
    setOpen(false);
    downloadReport(leadId, 'bureau_report');
  };

  return (
    <>
      <IconButton title="More" icon="more" onClick={() => setOpen(true)} />
      <SheetModal isOpen={open} close={() => setOpen(false)} label="Bureau Report" size={0.3}>
        <button type="button" className="plain row" onClick={download}>
          <Icon name="download" />
          {t('Download Bureau Report')}
        </button>
      </SheetModal>
    </>
  );
}
