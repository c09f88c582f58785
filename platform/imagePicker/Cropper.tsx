import {useState} from 'react';
import {createRoot} from 'react-dom/client';
import CropField from 'react-easy-crop';
import {openSystemDialog, USER_LEFT} from '../dialogs/systemDialog';
import type {CropRect, PickerOptions} from './types';

type CropperProps = {
  picture: string;
  options: PickerOptions;
  onCancelled: () => void;
  onChosen: (part: CropRect) => void;
};

function Cropper({picture, options, onCancelled, onChosen}: CropperProps) {
  const {width, height, cropperCancelText = '取消', cropperChooseText = '选择'} = options;
  const [place, setPlace] = useState({x: 0, y: 0});
  const [zoom, setZoom] = useState(1);
  const [part, setPart] = useState<CropRect>();
  return (
    <>
      <div className="system-cropper-field">
        <CropField
          image={picture}
          crop={place}
          zoom={zoom}
          aspect={width && height ? width / height : 1}
          onCropChange={setPlace}
          onZoomChange={setZoom}
          onCropComplete={(_, pixels) => setPart(pixels)}
        />
      </div>
      <footer>
        <button onClick={onCancelled}>{cropperCancelText}</button>
        <button disabled={!part} onClick={() => part && onChosen(part)}>
          {cropperChooseText}
        </button>
      </footer>
    </>
  );
}

/** Lets the user choose a part of the picture. The result is `undefined` if he cancels. */
export function choosePart(file: Blob, options: PickerOptions): Promise<CropRect | undefined> {
  const picture = URL.createObjectURL(file);
  return new Promise(resolve => {
    const end = (part?: CropRect) => {
      if (!close()) return;
      root.unmount();
      URL.revokeObjectURL(picture);
      resolve(part);
    };
    const {dialog, close} = openSystemDialog('system-cropper', () => end());
    dialog.addEventListener(USER_LEFT, () => end());
    const root = createRoot(dialog);
    root.render(<Cropper picture={picture} options={options} onCancelled={() => end()} onChosen={end} />);
  });
}
