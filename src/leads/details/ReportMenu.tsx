import { useState } from 'react';
import { downloadReport } from '../../core/lead/downloadReport';
import type { Id } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { Icon } from '../../ui/kit/pictures/Icon';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { useWide } from '../../ui/kit/useWide';

/** The customer's credit report, as a file. */
export function ReportMenu({ leadId }: { leadId: Id }) {
  const t = useT();
  const wide = useWide();
  const [open, setOpen] = useState(false);

  const download = () => {
    setOpen(false);
    downloadReport(leadId, 'bureau_report');
  };

  return (
    <>
      <IconButton title="More" icon="more" onClick={() => setOpen(true)} />
      <SheetModal
        isOpen={open}
        handleClose={() => setOpen(false)}
        modalTitle="Bureau Report"
        breakpoints={wide ? [0, 1] : [0, 0.3, 0.5, 0.75]}
        initialBreakpoint={wide ? 1 : 0.3}
        modalContent={
          <button type="button" className="plain row" onClick={download}>
            <Icon name="download" />
            {t('Download Bureau Report')}
          </button>
        }
      />
    </>
  );
}
