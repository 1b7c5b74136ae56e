/*
 * Starts the application as soon as the module loads. The set-up calls run first, one after the
 * other; then the router is created, the code of the first screen is fetched, and the React tree
 * is drawn into #root. The query provider stands around the router because the routed pages take
 * their client from it.
 */
import '@/ui/kit/theme/theme.css'
import { RouterProvider } from '@tanstack/react-router'
import { MotionConfig } from 'motion/react'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { getDesktopPlatform } from '@/ui/core/desktop/desktop-runtime'
import { startErrorReporting } from '@/ui/core/failures/error-reporter'
import { lookForEarlierInstall } from '@/ui/settings/update-card/earlier-install'
import { closeFormerPages } from '@/ui/shell/route-frame/former-pages'
import { passSamePages } from '@/ui/shell/route-frame/same-page-steps'
import { WindowChrome } from '@/ui/shell/window/WindowChrome'
import { AppQueryProvider } from './AppQueryProvider'
import { loadFirstScreen } from './first-screen'
import { createAppRouter } from './router'
import { followSignedInAccount, installSessionAdapter } from './session-start'

// The order counts: nothing is stored before earlier traces are looked for, no call goes out before the session can be
// renewed, and no screen reads before the account is known.
lookForEarlierInstall()
// Not awaited, so a slow start of the reporting doesn't hold up the calls below.
void startErrorReporting()
installSessionAdapter()
followSignedInAccount()
closeFormerPages()
passSamePages()

const platform = getDesktopPlatform()
// Becomes `data-platform` on the html element, where style rules can select by it. Without a
// platform the attribute is not set.
if (platform) document.documentElement.dataset.platform = platform

const router = createAppRouter()
const root = document.getElementById('root')
if (!root) throw new Error('#root not found')
// `finally` draws the page even when the code of the first screen could not be fetched; with
// `then`, the window would stay empty.
void loadFirstScreen(router).finally(() => {
  createRoot(root).render(
    <StrictMode>
      <MotionConfig reducedMotion="user">
        <AppQueryProvider>
          <WindowChrome>
            <RouterProvider router={router} />
          </WindowChrome>
        </AppQueryProvider>
      </MotionConfig>
    </StrictMode>,
  )
})
