/*
 * Draws the session-start hooks in a real browser, with the settings, storage and router they
 * depend on. The first two tests change plans and settings from outside or through the hooks and
 * wait for the drawn values to follow. The last two check behaviour tied to the page itself: an
 * intent taken out of the address, and the focus after a menu closes. Results are polled because
 * React draws a change some time after it is made.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRouter,
  RouterProvider,
  useSearch,
} from '@tanstack/react-router'
import { type ReactNode, StrictMode } from 'react'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { applyUserSettingsPatch, settingsSnapshot } from '@/ui/core/preferences/preferences-store'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { DropdownMenu, DropdownMenuContent, DropdownMenuTrigger } from '@/ui/kit/popups/dropdown-menu'
import { drawHook, drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { registerWordCapabilities } from '@/ui/word/keys/word-capabilities'
import { parseStartIntent } from './start-intent'
import { useMenuFocusReturn } from './use-menu-focus-return'
import { useSessionExclusionSettings } from './use-session-exclusion-settings'
import { useSessionPlan } from './use-session-plan'
import { useSessionPreviewConfig } from './use-session-preview-config'
import { useStartIntentOnce } from './use-start-intent-once'

beforeEach(() => {
  // Storage is emptied before signing in, otherwise account 42 would load the plans saved by an
  // earlier test.
  localStorage.clear()
  switchStorageAccount('42')
})
afterEach(() => {
  switchStorageAccount(null)
})

/**
 * StrictMode runs effects twice on mount in development, so a hook that acts once has to withstand
 * that as well. Each call makes a new QueryClient, which keeps cached data from passing between
 * calls.
 */
const withCache = (content: ReactNode) => (
  <StrictMode>
    <QueryClientProvider client={new QueryClient()}>{content}</QueryClientProvider>
  </StrictMode>
)

test('a session starts as its plan says, and follows every change', async () => {
  const shown = drawHook(
    () => ({
      plan: useSessionPlan('planned-study'),
      settings: useSessionExclusionSettings('planned-study'),
      notebook: useSessionExclusionSettings('vocabulary'),
    }),
    withCache,
  )
  // Changed after the hooks are drawn, so autoAddVocabulary below shows that they follow the
  // setting live.
  applyUserSettingsPatch({ learning: { auto_add_vocabulary: true } })
  shown().plan.selectPlan('weak-first')
  await expect
    .poll(() => shown().settings)
    .toEqual({
      excludeJudged: false,
      excludeKnown: true,
      excludeFuzzy: false,
      excludeUnknown: false,
      excludeAnalysisMarked: true,
      excludeMnemonicMarked: true,
      wordOrder: null,
      passMethod: 'judgment',
      autoAddVocabulary: true,
      ready: true,
    })
  // The vocabulary session doesn't read the notebook setting, so it stays null although the
  // setting is now true.
  expect(shown().notebook.autoAddVocabulary).toBeNull()
  switchStorageAccount('43')
  // Account 43 has selected nothing and falls back to the default plan, which doesn't skip known
  // words.
  await expect.poll(() => shown().settings.excludeKnown).toBe(false)
})

test('spelling is set for each kind of session, and a review Day has none', async () => {
  const shown = drawHook(
    () => ({
      rage: useSessionPreviewConfig('rage'),
      speed: useSessionPreviewConfig('speed'),
      review: useSessionPreviewConfig('planned-review'),
    }),
    withCache,
  )
  // Turns spelling on for the learner in general; the rage session takes it over until it gets a
  // value of its own.
  applyUserSettingsPatch({ learning: { spelling: { enabled: true } } })
  await expect.poll(() => shown().rage.passMethod).toBe('spelling')
  shown().rage.setPassMethod('judgment')
  shown().rage.setForm('definition')
  shown().rage.setWordOrder('frequency')
  shown().rage.setErrorMode('no_backspace')
  // Neither of these two changes may reach the review Day: its form stays dictation and its word
  // order null, as expected below.
  shown().review.setForm('trace')
  shown().review.setWordOrder('frequency')
  await expect
    .poll(() => shown().rage)
    .toMatchObject({
      passMethod: 'judgment',
      form: 'definition',
      wordOrder: 'frequency',
      errorMode: 'no_backspace',
    })
  // speed was not touched, so it still follows the general spelling setting; the choices made for
  // rage stay with rage.
  expect(shown().speed).toMatchObject({ passMethod: 'spelling', form: 'dictation', wordOrder: 'random' })
  expect(shown().review).toMatchObject({ passMethod: 'judgment', form: 'dictation', wordOrder: null })
  // The choices are saved in the user settings under other names: passMethod judgment becomes
  // enabled_override false, and the form definition becomes meaning_recall.
  expect(settingsSnapshot().learning.spelling.contexts.rage).toEqual({
    enabled_override: false,
    form: 'meaning_recall',
  })
})

function Day() {
  const { intent }: Record<string, unknown> = useSearch({ strict: false })
  // Shows the intent as text, so the test can tell what the page remembers from what the address
  // still says.
  return <output>{useStartIntentOnce(parseStartIntent(intent))}</output>
}

test('the address forgets how a Day was to be started, the page does not', async () => {
  const root = createRootRoute({ component: Day })
  // The memory history starts at its last entry, the one with the intent; the first entry is there
  // so the length can be compared.
  const history = createMemoryHistory({ initialEntries: ['/', '/?intent=restart&word=a'] })
  drawOnPage(withCache(<RouterProvider router={createRouter({ routeTree: root, history })} />))
  await expect.poll(() => history.location.href).toBe('/?word=a')
  // The length is still 2, so the address was replaced and not pushed: going back doesn't lead to
  // the restart address again. The output keeps "restart" although the search no longer holds it.
  expect([document.querySelector('output')?.textContent, history.length]).toEqual(['restart', 2])
})

function WordWithMenu() {
  const { captureOnTrigger, finalFocus } = useMenuFocusReturn()
  return (
    <div
      ref={(area) =>
        area ? registerWordCapabilities(area, { home: () => area.querySelector('i') }) : undefined
      }
    >
      <i tabIndex={-1}>word</i>
      <DropdownMenu>
        <DropdownMenuTrigger onClick={captureOnTrigger}>menu</DropdownMenuTrigger>
        <DropdownMenuContent finalFocus={finalFocus}>content</DropdownMenuContent>
      </DropdownMenu>
    </div>
  )
}

test('a menu opened beside a word gives the focus back to the word', async () => {
  drawOnPage(withCache(<WordWithMenu />))
  document.querySelector('button')?.focus()
  // Enter on a focused button also fires its click event, so captureOnTrigger runs without a
  // mouse.
  await userEvent.keyboard('{Enter}')
  // Waits until the menu has the focus, because Escape is sent to whatever element holds it.
  await expect.poll(() => document.activeElement?.role).toBe('menu')
  await userEvent.keyboard('{Escape}')
  // The focus goes to the element named by home, not to the menu button it started from.
  await expect.poll(() => document.activeElement?.textContent).toBe('word')
})
