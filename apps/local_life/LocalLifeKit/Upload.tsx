import {call, failureText} from '@library/shared/http';
import {type ImageCheck, imageCheck, ImageGrid, type ImageGridProps} from '@library/shared/upload';
import {type FileType, storePicture} from '../sameCustomer/api';
import type {Picture} from '../sameCustomer/model';

export const uploadExplain = ['图片大小不超过5M', '支持JPG/PNG等格式'] as const;

const check: ImageCheck = imageCheck({
  maxSizeMB: 5,
  accept: ['jpg', 'png', 'jpeg'],
  wrongType: () => '上传图片格式错误必须为为JPG、PNG格式',
});

type Props = Pick<ImageGridProps<{brume_id: string}>, 'name' | 'max' | 'addText' | 'style' | 'onUploads'> & {
  fileType: FileType;
  value: readonly Picture[];
  onChange: (pictures: readonly Picture[]) => void;
};

/** Uploads pictures that prove something about a merchant. */
export function Upload({fileType, max = 5, ...grid}: Props) {
  return (
    <ImageGrid<{brume_id: string}>
      isQuartered
      max={max}
      check={check}
      sources={album}
      picker={size}
      upload={async file => {
        const {brume_id} = (await call(storePicture, {file, file_type: fileType})) ?? {};
        return brume_id ? {brume_id} : undefined;
      }}
      failedText={error => (error === undefined ? '图片加载失败，请重试' : failureText(error))}
      {...grid}
    />
  );
}

const album = ['album'] as const;
// Photos of newer phones have more than 5 MB. What proves something can still be read at this size.
const size = {
  cropping: false,
  width: 200,
  height: 200,
  compressImageMaxWidth: 3000,
  compressImageMaxHeight: 3000,
};
