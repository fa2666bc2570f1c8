/*
 * Offers a card for each of three documents, which takes a photo and shows it with the text read
 * from it. The cards share nothing, so scanning one leaves the results of the others in place.
 */
import { useState } from 'react';
import { capturePhotoWithOcr } from '../core/device/textRecognition';
import { useT } from '../core/text/text';
import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { MenuPage } from './MenuPage';
import './OcrTestScreen.css';

/** For trying out a device's camera and text recognition. */
export default function OcrTestScreen() {
  const t = useT();
  return (
    <MenuPage name="OCR">
      <div className="stack narrow">
        <DocumentScan kind="aadhaar" title="Scan Aadhar" label="Aadhar no." />
        <DocumentScan kind="pan" title="Scan PAN" label="PAN no." />
        <DocumentScan kind="cheque" title="Scan Cheque" label={`${t('IFSC Code')}:`} />
      </div>
    </MenuPage>
  );
}

/**
 * `kind` is handed to the recognition; `title` and `label` are only for display.
 */
function DocumentScan({ kind, title, label }: { kind: string; title: string; label: string }) {
  // Image and text are kept as one value, so a new scan replaces both together and neither shows
  // beside an older one.
  const [scanned, setScanned] = useState<{ image: string; processedData: string }>();
  // Without a photo the last result stays.
  const scan = () => capturePhotoWithOcr(kind).then(setScanned, () => {});
  return (
    <section className="document-scan card">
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
