/*
 * Shows the file's bytes through an object URL, in an image that can be enlarged up to six times;
 * an image that the browser can't load is reported through onFailure.
 */
import { styled } from '@mui/material/styles';
import { useEffect, useState } from 'react';
import type { DownloadedFile } from '../../../core/server/downloaded_file';
import { ZoomArea } from './zoom_area';

interface ImageViewProps {
  file: DownloadedFile;
  onFailure: () => void;
}

/** An image fitted whole inside the page, to zoom and to move. */
export function ImageView({ file, onFailure }: ImageViewProps) {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    const made = URL.createObjectURL(new Blob([file.bytes], { type: file.mimeType }));
    setAddress(made);
    // The address keeps the bytes in memory until it is revoked, on a new file or on unmounting.
    return () => URL.revokeObjectURL(made);
  }, [file]);

  return (
    <ZoomArea max={6}>
      {address && <Image src={address} alt={file.fileName} onError={onFailure} data-testid="apercu-image" />}
    </ZoomArea>
  );
}

/**
 * At a zoom of 2 the box is twice the area both ways; contain keeps the image's proportions inside
 * it.
 */
const Image = styled('img')({
  width: 'calc(100cqw * var(--zoom))',
  height: 'calc(100cqh * var(--zoom))',
  objectFit: 'contain',
});
