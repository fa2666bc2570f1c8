import { useEffect, useEffectEvent, useId, useState } from 'react';
import { useT } from '../../../core/text/text';
import { Icon } from '../pictures/Icon';
import { SheetModal } from '../sheets/SheetModal';
import { CustomDropdownList, type CustomDropdownListProps } from './CustomDropdownList';
import { FieldError } from './FieldError';
import './CustomDropdown.css';
import './TextField.css';

interface CustomDropdownProps extends CustomDropdownListProps {
  /** Stands in the field while nothing is chosen, and above the choice afterwards. */
  title: string;
  /** Stands in the field always. */
  title2?: string;
  modalTitle?: string;
  disable?: boolean;
  /** Hears each tap on the field, before its list opens. */
  onClick?: () => void;
  /** Hears that the list has closed: for validation. */
  trigger?: () => void;
  /** Shown below the field as given: the caller translates. */
  errors?: string;
}

/** A field that opens a sheet with a list to choose from. */
export function CustomDropdown(props: CustomDropdownProps) {
  const { title, title2, modalTitle, disable, onClick, trigger, errors, ...list } = props;
  const t = useT();
  const errorId = useId();
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);

  const closed = useEffectEvent(() => trigger?.());
  useEffect(() => (open ? () => closed() : undefined), [open]);

  const chosen = list.data.filter(item => item.checked).map(item => t.answer(item.value));
  const text = title2 ?? (chosen.join(',') || title);

  return (
    <div className="text-field">
      <div className={errors ? 'text-field-box invalid' : 'text-field-box'}>
        <button
          type="button"
          className="plain picker-field"
          disabled={disable}
          aria-haspopup="dialog"
          aria-expanded={open}
          aria-describedby={errors ? errorId : undefined}
          onClick={() => {
            onClick?.();
            setOpen(!open);
          }}
        >
          <span className="grow">
            {text !== title && <small>{t(title)}</small>}
            <span className={text === title ? 'muted' : ''}>{text === title ? t(title) : t.answer(text)}</span>
          </span>
          <Icon name="down" size={20} />
        </button>
      </div>
      <FieldError id={errorId}>{errors}</FieldError>
      <SheetModal isOpen={open} close={close} title={modalTitle} cross isList>
        <CustomDropdownList {...list} close={close} />
      </SheetModal>
    </div>
  );
}
