import { useT } from '../../../core/text/text';
import { Icon, type IconName } from '../../kit/pictures/Icon';
import { SheetModal } from '../../kit/sheets/SheetModal';
import './SourceSheet.css';

interface SourceSheetProps<Found> {
  isOpen: boolean;
  close: () => void;
  title?: string;
  /** Each source gives what the user took there, or nothing when he thought better of it. */
  sources: readonly [icon: IconName, title: string, get: () => Promise<Found | undefined>][];
  onFound: (found: Found) => void;
}

/** Where a picture or a file comes from. */
export function SourceSheet<Found>({ isOpen, close, title, sources, onFound }: SourceSheetProps<Found>) {
  const t = useT();
  const take = async (get: () => Promise<Found | undefined>) => {
    const found = await get();
    close();
    if (found) onFound(found);
  };
  return (
    <SheetModal isOpen={isOpen} close={close} size={0.35} title={title && t(title)} label="Upload a file">
      {sources.map(([icon, name, get]) => (
        <button key={name} type="button" className="plain source" onClick={() => take(get)}>
          <Icon name={icon} />
          {t(name)}
        </button>
      ))}
    </SheetModal>
  );
}
