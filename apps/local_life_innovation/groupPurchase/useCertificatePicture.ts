import type {PickedImage} from '@library/common/nativeServices';
import type {Id} from '@library/core/id';
import {useOneAtATime} from '@library/shared/data';
import {call, tellFailure} from '@library/shared/http';
import {chooseSource, type ImageSource, pickImages} from '@library/shared/upload';
import {bdApi, type OcrUploadResult, OCRType} from '../api/bd';

const picker = {
  includeBase64: false,
  compressImageQuality: 0.6,
  compressImageMaxWidth: 1024,
  compressImageMaxHeight: 1024,
};

type Certificate = {
  localCustomerId: Id;
  type: keyof typeof OCRType;
  /** Stored, and read as far as it can be read. */
  onRead: (result: OcrUploadResult) => void;
};

/** Lets the user take or choose the picture of a certificate, which is stored and read at once. */
export function useCertificatePicture({localCustomerId, type, onRead}: Certificate) {
  const [upload, isUploading] = useOneAtATime(async (image: PickedImage) => {
    const name = image.filename || 'image.jpg';
    try {
      const result = await call(bdApi.UpLoadAndOCR, {
        local_customer_id: localCustomerId,
        file: {uri: image.path, type: image.mime, name},
        image_name: name,
        type: OCRType[type],
      });
      onRead(result ?? {});
    } catch (error) {
      tellFailure(error, '上传失败');
    }
  });
  async function pick(source: ImageSource) {
    const [image] = await pickImages(source, 1, picker);
    if (image) await upload(image);
  }
  return {isUploading, choose: () => chooseSource(['camera', 'album'], source => void pick(source))};
}
