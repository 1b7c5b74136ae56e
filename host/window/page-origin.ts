/** Names the address of a development server that serves the page; a packaged build does not look at it. */
export const PAGE_ORIGIN_VARIABLE = 'QV_RENDERER_URL'

export type RendererOriginDecision =
  | { readonly kind: 'production'; readonly reason: 'packaged' | 'unset' | 'blank' | 'invalid' }
  | { readonly kind: 'configured'; readonly reason: 'env'; readonly rendererUrl: URL }

/**
 * The first rule that applies decides, and a bad address does not throw but falls back to
 * production with its own reason. The packaged test has to stay first, since such a build must
 * ignore the variable even when it holds a valid address.
 */
export function decideRendererOrigin(
  packaged: boolean,
  configured: string | undefined,
): RendererOriginDecision {
  if (packaged) return { kind: 'production', reason: 'packaged' }
  if (configured === undefined) return { kind: 'production', reason: 'unset' }
  const address = configured.trim()
  if (address === '') return { kind: 'production', reason: 'blank' }
  const rendererUrl = URL.canParse(address) ? new URL(address) : null
  // An address may parse and still be of no use: a file: URL fails here on its scheme.
  if (!rendererUrl || !/^https?:$/.test(rendererUrl.protocol) || rendererUrl.hostname === '') {
    return { kind: 'production', reason: 'invalid' }
  }
  return { kind: 'configured', reason: 'env', rendererUrl }
}

/** Where the page comes from: every address of the page begins here. */
export function rendererBaseUrl(decision: RendererOriginDecision): URL {
  return decision.kind === 'configured' ? decision.rendererUrl : new URL('app://bundle/')
}

/**
 * Keyed by the union's reasons, so a new reason without a text here does not compile.
 */
const explanations: Readonly<Record<RendererOriginDecision['reason'], string>> = {
  blank: '空串或只有空白，视同未设置',
  invalid: `${PAGE_ORIGIN_VARIABLE} 不是合法的 http(s) 开发基准，已回退生产基准`,
  unset: `${PAGE_ORIGIN_VARIABLE} 未设置`,
  packaged: `已打包，忽略 ${PAGE_ORIGIN_VARIABLE}`,
  env: '未打包且环境变量是带 host 的 http(s) URL',
}

/**
 * Takes the address from rendererBaseUrl, so the log names the same base that the page is loaded
 * from.
 */
export function rendererOriginLogLine(decision: RendererOriginDecision): string {
  const { href } = rendererBaseUrl(decision)
  return `[renderer-url] 渲染地址基准=${href} 来源=${decision.kind} 原因=${decision.reason}（${explanations[decision.reason]}）`
}
