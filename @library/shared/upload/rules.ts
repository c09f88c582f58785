import type {PickedImage} from '@library/common/nativeServices';
import type {Uploads} from './useUploads';

const MEGABYTE = 1_048_576;

/** Why a picture can't be added; `undefined` if it can. */
export type ImageCheck = (image: PickedImage) => string | undefined;

/** Why a form can't be sent yet: a picture would be missing. */
export function uploadFault({running, failed}: Uploads): string | undefined {
  if (running > 0) return '图片上传中，请稍后';
  return failed > 0 ? '有图片上传失败，请点击重试或删除' : undefined;
}

type Limits = {
  maxSizeMB?: number;
  /** Parts of MIME types, such as "png". A picture without a type is accepted. */
  accept?: readonly string[];
  tooLarge?: (maxSizeMB: number) => string;
  wrongType?: (accept: readonly string[]) => string;
};

export const imageCheck =
  ({
    maxSizeMB = 10,
    accept,
    tooLarge = size => `上传图片大于${size}MB`,
    wrongType = types => `上传图片格式错误必须为 ${types.join('、')} 格式`,
  }: Limits = {}): ImageCheck =>
  ({size, mime}) => {
    if (size > maxSizeMB * MEGABYTE) return tooLarge(maxSizeMB);
    const isAccepted = !accept || !mime || accept.some(type => mime.toLowerCase().includes(type));
    return isAccepted ? undefined : wrongType(accept);
  };

type Room = {picked: number; held: number; max: number; perPick: number};

/** How many of the picked pictures can be added, and a notice if not all can. */
export function roomFor({picked, held, max, perPick}: Room): {count: number; notice?: string} {
  const free = Math.max(0, max - held);
  if (picked > free) return {count: free, notice: `图片总数不得超过${max}张`};
  if (picked > perPick) return {count: perPick, notice: `一次最多只能选择${perPick}张图片`};
  return {count: picked};
}
