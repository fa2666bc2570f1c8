import { useT } from '../../../core/text/text';
import { Icon, type IconName } from '../../kit/pictures/Icon';
import { SheetModal } from '../../kit/sheets/SheetModal';
import './SourceSheet.css';

interface SourceSheetProps<Found> {
  isOpen: boolean;
  handleClose: () => void;
  title?: string;
  /** Each source gives what the user took there, or nothing when he thought better of it. */
  sources: readonly [icon: IconName, title: string, get: () => Promise<Found | undefined>][];
  onFound: (found: Found) => void;
}

/** Where a picture or a file comes from. */
export function SourceSheet<Found>({ isOpen, handleClose, title, sources, onFound }: SourceSheetProps<Found>) {
  const t = useT();
  const take = async (get: () => Promise<Found | undefined>) => {
    const found = await get();
    handleClose();
    if (found) onFound(found);
  };
  return (
    <SheetModal
      isOpen={isOpen}
      handleClose={handleClose}
      id="sharemodal"
      breakpoints={[0, 0.35, 0.5]}
      initialBreakpoint={0.35}
      modalTitle={title && t(title)}
      needCross={Boolean(title)}
      label="Upload a file"
      modalContent={sources.map(([icon, name, get]) => (
        <button key={name} type="button" className="plain source" onClick={() => take(get)}>
          <Icon name={icon} />
          {t(name)}
        </button>
      ))}
    />
  );
}
