const DEFAULT_HOST = 'img.lanfan.cn'

/** Texts written long ago still name these; their pictures have moved to the host of today. */
const FORMER_HOSTS: readonly string[] = ['static.lanfan.cn', 'pic.lanfan.cn']

/** Where the image host cuts pictures to size on request. */
const RESIZED_PATHS = ['/word-images/', '/prefix-images/']
const RESIZE = 'x-oss-process'

function isResizable({ host, pathname }: URL): boolean {
  return host === resolveContentImageHost() && RESIZED_PATHS.some((path) => pathname.startsWith(path))
}

/** The host of content images: the one that the build names, if it can be used. */
export function resolveContentImageHost(): string {
  const setting = String(import.meta.env.VITE_CONTENT_IMAGE_HOST ?? '').trim()
  const url = URL.parse(`https://${setting.replace(/^https?:\/\//i, '')}`)
  return url?.host && !FORMER_HOSTS.includes(url.hostname) ? url.host : DEFAULT_HOST
}

/** Leads an address on a former host to the host of today. An address of the page itself stays as it is. */
export function normalizeContentImageHost(address: string): string {
  const trimmed = address.trim()
  const url = URL.parse(trimmed)
  if (!url || !FORMER_HOSTS.includes(url.hostname)) return trimmed
  return `https://${resolveContentImageHost()}${url.pathname}${url.search}${url.hash}`
}

/** The address with another size, or none. Its other parameters stay letter for letter: it may be signed. */
function resized(address: string, size?: string): string {
  const normalized = normalizeContentImageHost(address)
  const url = URL.parse(normalized)
  if (!url || !isResizable(url)) return normalized
  const others = url.search
    .slice(1)
    .split('&')
    .filter((parameter) => parameter !== '' && !new URLSearchParams(parameter).has(RESIZE))
  const query = [...others, ...(size ? [`${RESIZE}=${size}`] : [])].join('&')
  return `${url.origin}${url.pathname}${query && `?${query}`}${url.hash}`
}

/** The address under which a text shows a picture, in the size that suits the screen. */
export function rewriteContentImageUrl(address: string, devicePixelRatio = 1): string {
  const width = devicePixelRatio > 1 ? 1024 : 640
  return resized(address, `image/resize,w_${width}/format,webp/quality,q_80`)
}

/** The same picture as large as it is. */
export const fullSizeContentImageUrl = (address: string): string => resized(address)

/** How many pixels of the screen make one of the page; 1 where that can't be known. */
export function currentPixelRatio(): number {
  const ratio = globalThis.devicePixelRatio
  return Number.isFinite(ratio) && ratio > 0 ? ratio : 1
}
