import {ImageGalleryViewer} from '@library/components/ImageGalleryViewer';
import {usePageInFront} from '@library/core/navigation';
import {useEffect, useState} from 'react';
import {PortalEvent} from 'vantel';

function createGallery(isPlain: boolean) {
  let opened: number | undefined;
  const close = () => {
    if (opened !== undefined) PortalEvent.instance.remove(opened);
    opened = undefined;
  };
  const open = (images: readonly string[], index: number) => {
    close();
    const viewer = <ImageGalleryViewer images={images} index={index} isPlain={isPlain} onClose={close} />;
    opened = PortalEvent.instance.add(viewer).key;
  };
  return {open, close};
}

/** Opens pictures over the whole screen, and closes them when another page comes. With `isPlain` a tap closes them. */
export function useGallery({isPlain = false} = {}) {
  const [gallery] = useState(() => createGallery(isPlain));
  const {isInFront} = usePageInFront();
  useEffect(() => {
    if (!isInFront) gallery.close();
    return gallery.close;
  }, [gallery, isInFront]);
  return gallery.open;
}
