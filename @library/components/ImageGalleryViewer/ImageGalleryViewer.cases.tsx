import {Button, colors, PortalEvent} from 'vantel';
import {ImageGalleryViewer} from '.';

const pictures = [colors.primary_6, colors.warning_6, colors.success_6].map(
  (color, at) =>
    `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="600" height="400"><rect width="600" height="400" fill="${color}"/><text x="280" y="220" font-size="60" fill="#fff">${at + 1}</text></svg>`)}`,
);

export function opened({log}: {log: (text: string) => void}) {
  const open = () => {
    const {key} = PortalEvent.instance.add(
      <ImageGalleryViewer
        images={pictures}
        index={1}
        onClose={() => {
          log('closed');
          PortalEvent.instance.remove(key);
        }}
      />,
    );
  };
  return <Button title="打开图片" onPress={open} />;
}
