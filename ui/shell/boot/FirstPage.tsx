/*
 * Draws a start page that tells whether the server can be reached. One check runs on mount and
 * further ones by the retry button; the result picks the title, the hint and the colour of the dot
 * from two tables. The app version is fetched on its own and appears at the bottom once it is
 * known.
 */
import { useEffect, useState } from 'react'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'
import { checkServer, type ServerCheck } from './server-check'

/**
 * Both tables are records over ServerCheck, so a new result does not compile until it has an entry
 * in each. An entry without `next` leaves out the second line.
 */
const messages: Readonly<Record<ServerCheck, { title: string; next?: string }>> = {
  waiting: { title: '正在连接服务器…' },
  reached: { title: '已连接服务器' },
  unreachable: { title: '连不上服务器', next: '请检查网络，然后点「重试」。' },
  'outside-desktop': { title: '这里只有网页', next: '请打开岚帆桌面应用。' },
}

const dotColors: Readonly<Record<ServerCheck, string>> = {
  waiting: 'animate-pulse bg-faint-foreground',
  reached: 'bg-success',
  unreachable: 'bg-destructive',
  'outside-desktop': 'bg-warning',
}

export function FirstPage() {
  const version = useAppVersion()
  const { check, offersRetry, retry } = useServerCheck()
  const { title, next } = messages[check]

  return (
    <main className="flex min-h-dvh flex-col items-center px-inset-page pt-[24vh] pb-8 text-center">
      <div
        className="fixed inset-x-0 top-0 h-(--window-chrome-height) [app-region:drag]"
        aria-hidden="true"
      />
      <img src="/favicon.svg" alt="" className="size-16" />
      <h1 className="mt-5 text-l0">岚帆</h1>
      <p className="mt-2 text-lead text-muted-foreground">每天学一点英语单词</p>

      <div className="mt-12 flex flex-col items-center" aria-live="polite">
        <p className="flex items-center gap-2.5 text-l2">
          <span className={`size-2 rounded-full ${dotColors[check]}`} aria-hidden="true" />
          {title}
        </p>
        {next && <p className="mt-2 text-body text-muted-foreground">{next}</p>}
      </div>
      {offersRetry && (
        <button
          type="button"
          onClick={retry}
          aria-disabled={check === 'waiting'}
          className="mt-6 h-control-lg rounded-md bg-primary px-control-inset-xl text-control text-primary-foreground transition-colors hover:bg-primary-hover aria-disabled:opacity-60 focus-visible:outline-2 focus-visible:outline-offset-2 focus-visible:outline-ring"
        >
          重试
        </button>
      )}
      {version && <p className="mt-auto text-caption text-faint-foreground">版本 {version}</p>}
    </main>
  )
}

function useServerCheck() {
  const [check, setCheck] = useState<ServerCheck>('waiting')
  // Tells a wait after a click from the very first one: both have the check at 'waiting', but only
  // the later one keeps the button on screen.
  const [isRetry, setIsRetry] = useState(false)
  useEffect(() => {
    // No catch is needed for a failed request, as checkServer answers 'unreachable' instead of
    // rejecting.
    void checkServer(getDesktopBridge()).then(setCheck)
  }, [])

  async function retry(): Promise<void> {
    // The button is merely aria-disabled during a check, so clicks still arrive here and have to
    // be dropped, or two checks would run at once.
    if (check === 'waiting') return
    setIsRetry(true)
    // Set before the request goes out, so that the message changes at once. From 'unreachable' the
    // page goes to 'waiting' and then to whatever the new check finds.
    setCheck('waiting')
    setCheck(await checkServer(getDesktopBridge()))
  }

  /** The button stays while it works, so that the focus does. */
  const offersRetry = check === 'unreachable' || (check === 'waiting' && isRetry)
  return { check, offersRetry, retry }
}

function useAppVersion(): string | null {
  const [version, setVersion] = useState<string | null>(null)
  useEffect(() => {
    // Outside the desktop app the optional chain skips the `then` as well, and the version stays
    // null. A failed call also ends in null, and the page then draws no version line.
    getDesktopBridge()
      ?.getAppVersion()
      .then(setVersion, () => setVersion(null))
  }, [])
  return version
}
