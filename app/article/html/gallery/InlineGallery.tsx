import { useState } from 'react';
import { useDispatch } from '../../../core';
import { PinchZoomActions } from '../../../ui';
import { GalleryContainer } from './GalleryContainer';
import { GalleryModal } from './GalleryModal';
import type { GalleryEntry } from './SingleGalleryItem';

/** The pictures as they stand in the text, and on request on the whole screen, from the one that is shown. */
export const InlineGallery = ({ entries }: { entries: GalleryEntry[] }) => {
  const dispatch = useDispatch();
  const [opened, setOpened] = useState<number>();
  const close = () => {
    dispatch(PinchZoomActions.setImageScale(1));
    setOpened(undefined);
  };
  return (
    <>
      <GalleryContainer entries={entries} onExpand={setOpened} />
      {opened !== undefined && <GalleryModal activeSlide={opened} entries={entries} hideModal={close} />}
    </>
  );
};
