/*
 * Draws an icon before the title; it handles no taps of its own.
 */
import { useT } from '../../../core/text/text';
import { Icon } from '../pictures/Icon';
import './UploadLabel.css';

export const UploadLabel = ({ title }: { title: string }) => (
  <span className="upload-label">
    <Icon name="upload" size={16} />
    {useT()(title)}
  </span>
);
