import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { FramePage } from '../ui/parts/FramePage';

interface PolicyPageProps {
  headerTitle: string;
  frameTitle: string;
  address?: string;
  back: () => void;
  /** Whoever registers has to agree; from the menu the user only reads. */
  agree?: () => void;
}

/** One of the firm's own web pages, which scrolls inside the screen. */
export function PolicyPage({ headerTitle, frameTitle, address, back, agree }: PolicyPageProps) {
  return (
    <FramePage
      name={headerTitle}
      title={frameTitle}
      src={address}
      back={back}
      footer={agree && <CooldownButton expand="block" title="Agree & Continue" onClick={agree} />}
    />
  );
}
