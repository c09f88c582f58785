import {useEffect, useRef, useState} from 'react';
import {createRoot} from 'react-dom/client';
import {FlashMode, Type} from '../camera/constants';
import {PhoneCamera, type PhoneCameraHandle} from '../camera/PhoneCamera';
import {openSystemDialog, USER_LEFT} from '../dialogs/systemDialog';

/** What the user has taken. He may prefer the phone's own camera, or have to. */
export type Taken = File | 'elsewhere' | undefined;

const area = {left: 0, top: 0, width: 1, height: 1};
const FAILED = '无法拍照，请使用系统相机';

function PhotoTaker({onEnded}: {onEnded: (taken: Taken) => void}) {
  const camera = useRef<PhoneCameraHandle>(null);
  const [state, setState] = useState<'opening' | 'ready' | 'taking' | 'failed'>('opening');
  const [photo, setPhoto] = useState<{file: Blob; address: string}>();

  const take = async () => {
    setState('taking');
    try {
      const file = await camera.current?.takePhoto();
      if (file) setPhoto({file, address: URL.createObjectURL(file)});
      setState('ready');
    } catch {
      setState('failed');
    }
  };
  useEffect(() => () => URL.revokeObjectURL(photo?.address ?? ''), [photo]);
  return (
    <>
      <div className="system-cropper-field">
        <PhoneCamera
          isWhole
          ref={camera}
          type={Type.back}
          flashMode={FlashMode.off}
          scanArea={area}
          onCameraReady={() => setState('ready')}
          onMountError={() => setState('failed')}
        />
        {photo && <img src={photo.address} alt="照片" />}
        {state === 'failed' && <p>{FAILED}</p>}
      </div>
      {photo ? (
        <footer>
          <button onClick={() => setPhoto(undefined)}>重拍</button>
          <button
            onClick={() => onEnded(new File([photo.file], `${Date.now()}.jpg`, {type: photo.file.type}))}
          >
            使用照片
          </button>
        </footer>
      ) : (
        <footer>
          <button onClick={() => onEnded(undefined)}>取消</button>
          <button
            className="system-shutter"
            aria-label="拍摄"
            disabled={state !== 'ready'}
            onClick={() => void take()}
          />
          <button onClick={() => onEnded('elsewhere')}>系统相机</button>
        </footer>
      )}
    </>
  );
}

/** Lets the user take a photo without leaving the app, which the phone may end behind its own camera. */
export function takePhoto(): Promise<Taken> {
  return new Promise(resolve => {
    const end = (taken?: Taken) => {
      if (!close()) return;
      root.unmount();
      resolve(taken);
    };
    const {dialog, close} = openSystemDialog('system-cropper system-camera', () => end());
    dialog.addEventListener(USER_LEFT, () => end());
    const root = createRoot(dialog);
    root.render(<PhotoTaker onEnded={end} />);
  });
}
