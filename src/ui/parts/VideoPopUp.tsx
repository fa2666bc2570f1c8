/*
 * Shows a video's page in a frame inside an overlay that the caller opens and closes.
 */
import { useT } from '../../core/text/text';
import { Frame } from '../kit/page/Frame';
import { Overlay } from '../kit/sheets/Overlay';
import './VideoPopUp.css';

interface VideoPopUpProps {
  isOpen: boolean;
  close: () => void;
  title: string;
  frameTitle?: string;
  /** The video's page. */
  src?: string;
}

/**
 * The overlay's label is translated here, while `frameTitle` is passed on as given and falls back
 * to the untranslated `title`.
 */
export const VideoPopUp = ({ isOpen, close, title, frameTitle = title, src }: VideoPopUpProps) => (
  <Overlay isOpen={isOpen} close={close} label={useT()(title)} className="video-pop-up">
    <Frame
      className="video-frame"
      title={frameTitle}
      src={src}
      allow="autoplay; fullscreen; picture-in-picture"
      allowFullScreen
    />
  </Overlay>
);
