/*
 * Checks where the focus goes when the address changes around `AppRouteTransition`. Both tests
 * draw only the router's context, without `RouterProvider`, over a memory history that they step
 * through by hand. The first covers a field in use, a change of search alone and a change of path;
 * the second covers a change of path made while a dialog is open.
 */
import {
  createMemoryHistory,
  createRootRoute,
  createRouter,
  RouterContextProvider,
} from '@tanstack/react-router'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { AlertDialog, AlertDialogContent, AlertDialogTitle } from '@/ui/kit/dialogs/alert-dialog'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { AppRouteTransition } from './AppRouteTransition'

it('takes the focus to the new page, but never out of a field', async () => {
  const history = createMemoryHistory({ initialEntries: ['/words'] })
  const router = createRouter({ routeTree: createRootRoute(), history })
  await router.load()
  drawOnPage(
    <RouterContextProvider router={router}>
      <main id="page" tabIndex={-1}>
        <AppRouteTransition documentTitle="生词本 · 岚帆" focusTargetId="page">
          <input />
        </AppRouteTransition>
      </main>
    </RouterContextProvider>,
  )
  const field = page.getByRole('textbox')
  // Nothing drawn here follows the history, so a push has to be loaded by hand before the router
  // knows the new address.
  const goTo = async (path: string) => {
    history.push(path)
    await router.load()
  }
  expect(document.title).toBe('生词本 · 岚帆')

  await userEvent.click(field)
  await goTo('/roots')
  await expect.element(field).toHaveFocus()
  field.element().blur()
  // From `/roots` to `/roots?sort=random` only the search changes, so the focus stays on the body;
  // the step to `/home` changes the path and moves it.
  await goTo('/roots?sort=random')
  expect(document.activeElement).toBe(document.body)
  await goTo('/home')
  await expect.element(page.getByRole('main')).toHaveFocus()
})

it('takes the focus to the page that a dialog leads to, once it has closed', async () => {
  const history = createMemoryHistory({ initialEntries: ['/session'] })
  const router = createRouter({ routeTree: createRootRoute(), history })
  await router.load()
  const draw = (isAsking: boolean) =>
    drawOnPage(
      <RouterContextProvider router={router}>
        <button type="button">切换词书</button>
        <main id="page" tabIndex={-1}>
          <AppRouteTransition focusTargetId="page">
            <AlertDialog open={isAsking}>
              <AlertDialogContent>
                <AlertDialogTitle>确认退出？</AlertDialogTitle>
              </AlertDialogContent>
            </AlertDialog>
          </AppRouteTransition>
        </main>
      </RouterContextProvider>,
    )
  draw(false)
  // The button gets the focus first, so that a dialog which hands the focus back on closing would
  // hand it to the button and not to the page.
  await userEvent.click(page.getByRole('button'))
  draw(true)
  await expect.poll(() => document.activeElement?.role).toBe('alertdialog')
  // The address changes while the dialog is still open; only the next drawing closes it.
  history.push('/words')
  await router.load()
  draw(false)
  await expect.element(page.getByRole('main')).toHaveFocus()
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument()
  // Asked once more after the dialog is gone, since its leaving could still have moved the focus.
  await expect.element(page.getByRole('main')).toHaveFocus()
})
