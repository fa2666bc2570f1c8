import { useState } from 'react';
import { go } from '../core/address';
import { capturePhotoWithOcr } from '../core/device/textRecognition';
import { paths } from '../core/paths';
import { useT } from '../core/text/text';
import { CooldownButton } from '../ui/kit/CooldownButton';
import { Page } from '../ui/kit/Page';
import { PageHeader } from '../ui/kit/PageHeader';
import './OcrTestScreen.css';

/** For trying out a device's camera and text recognition. */
export default function OcrTestScreen() {
  const t = useT();
  return (
    <Page header={<PageHeader name="OCR" backButton needArrow needArrowOnClick={() => go(paths.home)} />}>
      <div className="stack">
        <DocumentScan kind="aadhaar" title="Scan Aadhar" label="Aadhar no." />
        <DocumentScan kind="pan" title="Scan PAN" label="PAN no." />
        <DocumentScan kind="cheque" title="Scan Cheque" label={`${t('IFSC Code')}:`} />
      </div>
    </Page>
  );
}

function DocumentScan({ kind, title, label }: { kind: string; title: string; label: string }) {
  const [scanned, setScanned] = useState<{ image: string; processedData: string }>();
  // Without a photo the last result stays.
  const scan = () => capturePhotoWithOcr(kind).then(setScanned, () => {});
  return (
    <section className="document-scan">
      {scanned && <img src={scanned.image} alt="" />}
      <CooldownButton title={title} onClick={scan} />
      {scanned && (
        <p>
          {label} <b>{scanned.processedData}</b>
        </p>
      )}
    </section>
  );
}
