interface ContentImageProps {
  readonly src: string
  readonly alt: string
}

export function ContentImage({ src, alt }: ContentImageProps) {
  return <img src={src} alt={alt} />
}
