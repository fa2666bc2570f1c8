/*
 * Draws the closing dialog of an application from its result: number, decisions, markup, text and
 * links, each where the result has it. The backdrop doesn't dismiss the dialog and its close does
 * nothing; the note at the bottom, shown once useWayOut no longer reports waiting, is handed the
 * function that clears the details and leaves. What can be copied goes through Copied, which
 * shortens the lines on show but copies the value whole.
 */
import { useState } from 'react';
import { openInAppBrowser } from '../core/device/browser';
import { copyText } from '../core/device/clipboard';
import type { ApplicationResult } from '../core/records/application';
import { setLenderSpecificDetails } from '../core/store/lead';
import { useAppDispatch } from '../core/store/store';
import { useT } from '../core/text/text';
import { IconButton } from '../ui/kit/buttons/IconButton';
import { Markup } from '../ui/kit/page/Markup';
import { DialogPopUp } from '../ui/kit/sheets/DialogPopUp';
import { RedirectNote } from '../ui/parts/RedirectNote';
import { useAfter } from '../ui/screens/useAfter';
import { useWayOut } from './useWayOut';
import './SubmittedDialog.css';

/** The application is with its lender. What the user may want to keep of it stands here for a while. */
export function SubmittedDialog(result: ApplicationResult) {
  // A number of 0 still counts as one, here and below, because it is compared with the empty text
  // and not tested for truth.
  const { number = '', decision = [], markup, text = '', link, copyLink, image, seconds } = result;
  // Some replies say no more than that all went well.
  const isMute = number === '' && !decision.length && !markup && !text;
  // A heading in the result wins over the general one. A result with a text but no heading isn't
  // mute, so it gets no heading at all.
  const heading = result.heading ?? (isMute ? 'Application submitted successfully' : undefined);
  const t = useT();
  const dispatch = useAppDispatch();
  const { waiting, leave } = useWayOut();

  // The details are emptied before leaving, since the step in them is what keeps the lender form
  // open.
  const end = () => {
    dispatch(setLenderSpecificDetails({}));
    leave();
  };

  return (
    <DialogPopUp isOpen close={() => {}} backdropDismiss={false}>
      <div className="dialog submitted-dialog">
        {image && <img src={image} alt="" />}
        {heading && <h2>{t(heading)}</h2>}
        {number !== '' && (
          <>
            <h2>{t('Your application number is')}</h2>
            <Copied value={String(number)} more={text} />
          </>
        )}
        {decision.map(([label, value]) => (
          <p key={label}>
            {t(label)} <b>{value}</b>
          </p>
        ))}
        {markup && (
          <div>
            <Markup text={markup} />
          </div>
        )}
        {text && <p>{t(text)}</p>}
        {link && (
          <button type="button" className="plain link" onClick={() => openInAppBrowser(link)}>
            {link}
          </button>
        )}
        {copyLink && <Copied value={copyLink} more={text} />}
        {!waiting && <RedirectNote seconds={seconds} leave={end} />}
      </div>
    </DialogPopUp>
  );
}

/**
 * The limit holds for each line and the dots come on top: a line of 130 characters shows 120 and
 * the dots, one of 120 stays as it is.
 */
const longest = 120;

const cut = (line: string) => (line.length > longest ? `${line.slice(0, longest)}...` : line);

/** A text of one or more lines that can be copied, whole. */
function Copied({ value, more }: { value: string; more: string }) {
  const t = useT();
  const [copied, setCopied] = useState(false);
  useAfter(3000, () => setCopied(false), copied);
  return (
    <div className="submitted-value">
      <p>{value.split('\n').map(cut).join('\n')}</p>
      <IconButton title="Copy" icon="copy" onClick={async () => setCopied(await copyText(`${value}\n${more}`))} />
      <span role="status">{copied && t('Copied')}</span>
    </div>
  );
}
