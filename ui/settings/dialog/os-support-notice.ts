/*
 * Asks the desktop bridge whether this computer's system stays supported, and words the notice for
 * when it doesn't. Having no answer counts as 'unaffected', whether the bridge or its call is
 * missing, the call rejects or the answer is still to come. Callers must narrow the status to
 * 'ending' before asking for the text.
 */
import { useQuery } from '@tanstack/react-query'
import type { OsSupportStatus } from '@/shared/contracts/bridge/os-support'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'

const unaffected: OsSupportStatus = { kind: 'unaffected' }

async function readOsSupport(): Promise<OsSupportStatus> {
  const bridge = getDesktopBridge()
  if (typeof bridge?.getOsSupport !== 'function') return unaffected
  // A rejection becomes a value, so the query succeeds and keeps it like any other answer.
  return bridge.getOsSupport().catch(() => unaffected)
}

/** Whether coming versions will still run on this computer; asked once in a run. */
export function useOsSupportNotice(): OsSupportStatus {
  const { data = unaffected } = useQuery({
    queryKey: ['desktop', 'os-support'],
    queryFn: readOsSupport,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
  })
  return data
}

/** A name and its number stay on one line. */
const releaseText = (name: string, version = '') => `${name}\u00A0${version}`

export function osSupportNoticeText({
  current,
  required,
  updatePath,
}: Extract<OsSupportStatus, { kind: 'ending' }>) {
  // Cut at the first dot: 12.7.6 gives 12 for the body, while aboutValue keeps 12.7.6.
  const majorRelease = releaseText(current.name, current.version.split('.')[0])
  const requiredRelease = releaseText(required.name, required.version)
  return {
    title: '建议升级电脑系统',
    body: `你的电脑系统是 ${majorRelease}。岚帆接下来的新版本需要 ${requiredRelease} 或更高才能安装，你现在装的这一版照常可用。请找时间在「${updatePath}」里升级系统。这台电脑如果升不上去，以后将无法使用新版本。`,
    aboutLabel: '电脑系统',
    aboutValue: releaseText(current.name, current.version),
    aboutDescription: `接下来的新版本需要 ${requiredRelease} 或更高`,
  }
}
