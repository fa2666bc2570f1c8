import { lenderLogoPath } from '../../core/tables/lenderLogos';
import { useT } from '../../core/text/text';
import { capitalizeWord, toLower } from '../../core/text/words';
import './LenderLogo.css';

interface LenderLogoProps {
  name?: string;
  /** The address of a picture that the server has for the lender. */
  src?: string;
  online?: boolean;
}

/** Stands beside the lender's name, so screen readers pass it over. */
export const LenderLogo = ({ name, src, online }: LenderLogoProps) => (
  <img className={online ? 'lender-logo online' : 'lender-logo'} src={src || lenderLogoPath(name)} alt="" />
);

const tones: Record<string, string | undefined> = { online: 'online', redirect: 'average' };

/** How a lender takes applications: "online", "redirect", or else by hand. */
export function LenderChannel({ status }: { status?: string }) {
  const t = useT();
  const kind = toLower(status) ?? '';
  return <span className={`badge lender-channel ${tones[kind] ?? ''}`}>{t(capitalizeWord(status))}</span>;
}
