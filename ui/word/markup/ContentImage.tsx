/*
 * Loads a picture in the background and gives its address to the visible img only once that load
 * has succeeded. ContentImage picks the address for the screen's pixel ratio and hands it to
 * LoadedImage, whose effect runs the load and whose drawing follows from the outcome. Until there
 * is one, a 16:9 box holds the place; an error or a timeout puts a dashed box with a short message
 * there instead.
 */
import { useEffect, useState } from 'react'
import { ZoomableImage } from '@/ui/kit/blocked-states/ZoomableImage'
import { ImageIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { fullSizeContentImageUrl, rewriteContentImageUrl } from '@/ui/word/content/content-image-url'
import { type ContentImageOutcome, loadContentImage } from './content-image-load'
import { useDevicePixelRatio } from './use-device-pixel-ratio'

interface ContentImageProps {
  readonly src: string
  readonly alt: string
}

/** A picture in a text, in the size that suits the screen. */
export function ContentImage({ src, alt }: ContentImageProps) {
  const shownUrl = rewriteContentImageUrl(src, useDevicePixelRatio())
  // The address is also the key, so a new picture or pixel ratio mounts a fresh LoadedImage;
  // otherwise the old outcome would be applied to the new address.
  return <LoadedImage key={shownUrl} url={shownUrl} fullSizeUrl={fullSizeContentImageUrl(src)} alt={alt} />
}

interface LoadedImageProps {
  readonly url: string
  readonly fullSizeUrl: string
  readonly alt: string
}

function LoadedImage({ url, fullSizeUrl, alt }: LoadedImageProps) {
  const [outcome, setOutcome] = useState<ContentImageOutcome>()
  useEffect(() => {
    const loading = new AbortController()
    loadContentImage(url, loading.signal).then(
      (reached) => {
        // A promise that has already resolved still runs this callback after the cleanup has
        // aborted, so the signal is asked once more.
        if (!loading.signal.aborted) setOutcome(reached)
      },
      () => {},
    )
    return () => loading.abort()
  }, [url])

  if (outcome?.kind === 'error' || outcome?.kind === 'timeout') {
    return (
      <div className="flex aspect-video max-h-96 w-full flex-col items-center justify-center gap-2 rounded-lg border border-dashed text-caption text-muted-foreground">
        <ImageIcon className="size-6" />
        {outcome.kind === 'timeout' ? '图片加载超时' : '图片加载失败'}
      </div>
    )
  }
  const isThere = outcome !== undefined
  // Also undefined for a loaded picture without a natural size, which then keeps the 16:9 box and
  // its soft fill.
  const aspectRatio = outcome?.aspectRatio
  return (
    <ZoomableImage src={fullSizeUrl} alt={alt} enabled={isThere} className="rounded-lg">
      <div
        style={{ aspectRatio: aspectRatio ?? '16 / 9' }}
        className={mergeClassNames(
          'max-h-96 w-full overflow-hidden rounded-lg',
          !aspectRatio && 'bg-fill-soft',
        )}
      >
        <img
          src={isThere ? url : undefined}
          alt={alt}
          loading="lazy"
          aria-busy={!isThere}
          className={mergeClassNames(
            'size-full max-h-96 object-contain transition-[opacity,filter] motion-fade',
            // Without an address there is only the browser's sign for a broken picture to see.
            !isThere && 'opacity-0 blur-sm',
          )}
        />
      </div>
    </ZoomableImage>
  )
}
