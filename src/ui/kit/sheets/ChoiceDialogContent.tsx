/*
 * Shows options as checkboxes of which one at most is ticked, above a button to cancel and one to
 * submit. A tap goes out through setChosen, and the tick moves only when the caller passes the new
 * choice back in. Tapping the ticked option clears the choice, and without a choice the submit
 * button is disabled.
 */
import { useT } from '../../../core/text/text';
import { CooldownButton } from '../buttons/CooldownButton';
import { CheckboxField } from '../fields/CheckboxField';
import { Divider } from '../page/Divider';
import './ConfirmDialogContent.css';

interface ChoiceDialogContentProps {
  title?: string;
  /**
   * The text is the key of an option and is what chosen is compared with, so no two may be alike.
   */
  options: { text: string; note?: string }[];
  /** Kept by the screen: the choice outlives the pop-up. */
  chosen: string;
  setChosen: (option: string) => void;
  cancelLabel: string;
  onCancel: () => void;
  submitLabel: string;
  onSubmit: (chosen: string) => void;
}

/** At most one of a few options, each with a note. Texts are shown as given. */
export function ChoiceDialogContent({ options, chosen, setChosen, ...props }: ChoiceDialogContentProps) {
  const t = useT();
  return (
    <div className="dialog">
      <h2>{props.title}</h2>
      {options.map(({ text, note }) => (
        <div key={text} className="dialog-option">
          <CheckboxField isChecked={text === chosen} onChange={() => setChosen(text === chosen ? '' : text)}>
            {text}
          </CheckboxField>
          {note && (
            <p className="muted small">
              {t('Note')}: {note}
            </p>
          )}
          <Divider />
        </div>
      ))}
      <div className="button-row">
        <CooldownButton fill="outline" title={props.cancelLabel} noTimer onClick={props.onCancel} />
        <CooldownButton title={props.submitLabel} noTimer disabled={!chosen} onClick={() => props.onSubmit(chosen)} />
      </div>
    </div>
  );
}
