import {colors} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {ImageGrid} from './ImageGrid';

const picture = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="79" height="79"><rect width="79" height="79" fill="${color}"/></svg>`)}`;

const stored = [colors.primary_6, colors.success_6].map((color, at) => ({
  brume_id: `b${at}`,
  uri: picture(color),
}));

const later = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

let count = 0;

/** Every second upload fails. */
export const attachments = ({log}: CaseProps) => (
  <ImageGrid<{brume_id: string}>
    value={stored}
    max={5}
    canEnlarge
    upload={async () => {
      await later(2000);
      count += 1;
      return count % 2 ? {brume_id: `new${count}`} : undefined;
    }}
    onChange={images => log('onChange', ...images.map(({brume_id}) => brume_id))}
    onUploads={uploads => log('onUploads', uploads)}
  />
);

export const quartered = () => (
  <ImageGrid<{brume_id: string}>
    value={[...stored, ...stored, ...stored]}
    isQuartered
    upload={async () => null}
  />
);
