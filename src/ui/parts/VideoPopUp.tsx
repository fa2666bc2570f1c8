import { Frame } from '../kit/page/Frame';
import { SheetModal } from '../kit/sheets/SheetModal';
import './VideoPopUp.css';

interface VideoPopUpProps {
  isOpen: boolean;
  handleClose: () => void;
  title: string;
  frameTitle?: string;
  /** The video's page. */
  src?: string;
}

export const VideoPopUp = ({ isOpen, handleClose, title, frameTitle = title, src }: VideoPopUpProps) => (
  <SheetModal
    isOpen={isOpen}
    handleClose={handleClose}
    id="custommodal"
    className="videoplayerpopup vertical-player"
    needContentWrapper={false}
    modalTitle={title}
    modalContent={
      <Frame
        className="video-frame"
        title={frameTitle}
        src={src}
        allow="autoplay; fullscreen; picture-in-picture"
        allowFullScreen
      />
    }
  />
);
