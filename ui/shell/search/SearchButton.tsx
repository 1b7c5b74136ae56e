/*
 * Gives a signed-in learner the search button and holds the one search state that the button, the
 * shortcut, the window events and the dialog share. The ways in all end in setIsSearchOpen, and a
 * window event can bring a query with it. The shortcut and the listeners are set up once and reach
 * the current state through a ref, because useGlobalSearch returns a new object at each render.
 */
import { useRouter } from '@tanstack/react-router'
import { useEffect, useMemo, useRef } from 'react'
import { catalogChords } from '@/shared/contracts/keys/catalog'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { toAriaKeyShortcuts } from '@/ui/core/keys/chord-text'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { CLOSE_SEARCH_EVENT, OPEN_SEARCH_EVENT } from '@/ui/core/keys/open-search'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { Button } from '@/ui/kit/buttons/Button'
import { SearchIcon } from '@/ui/kit/icons/icons'
import { Kbd } from '@/ui/kit/shortcuts/Kbd'
import { GlobalSearchDialog } from './GlobalSearchDialog'
import { useGlobalSearch } from './use-global-search'

const chords = catalogChords('global.search')

/** The way into the search, for whoever is signed in. */
export function SearchButton() {
  // Both must hold: before the store has hydrated, no button is drawn, whatever isAuthenticated
  // says.
  const isSignedIn = useAuthStore((state) => state._hasHydrated && state.isAuthenticated)
  // The hooks sit in a component of their own, so signing out unmounts it, and the window
  // listeners and the query go with it.
  return isSignedIn && <SignedInSearch />
}

function SignedInSearch() {
  const search = useGlobalSearch()
  const latest = useRef(search)
  // Without a dependency list this runs after each commit, so a callback that was made at the
  // first render still calls the newest setters.
  useEffect(() => {
    latest.current = search
  })

  const bindings = useMemo(
    () => [bindingFromCatalog('global.search', () => latest.current.setIsSearchOpen(true))],
    [],
  )
  useKeyBindings({ enabled: true, layer: 'global', bindings })

  useEffect(() => {
    function openWith(event: Event) {
      if (!(event instanceof CustomEvent) || typeof event.detail !== 'string') return
      // The detail becomes the query as it is. An empty string passes the check above too, and
      // opens the search blank.
      latest.current.setSearchQuery(event.detail)
      latest.current.setIsSearchOpen(true)
    }
    const close = () => latest.current.setIsSearchOpen(false)
    window.addEventListener(OPEN_SEARCH_EVENT, openWith)
    window.addEventListener(CLOSE_SEARCH_EVENT, close)
    return () => {
      window.removeEventListener(OPEN_SEARCH_EVENT, openWith)
      window.removeEventListener(CLOSE_SEARCH_EVENT, close)
    }
  }, [])

  const { history } = useRouter()
  // A page that keeps its own address up to date hasn't been left.
  useEffect(
    () =>
      history.subscribe(({ action }) => {
        if (action.type !== 'REPLACE') latest.current.setIsSearchOpen(false)
      }),
    [history],
  )

  return (
    <>
      <Button
        variant="ghost-muted"
        size="md"
        aria-label="打开全局搜索，搜索单词、中文释义、词根词缀"
        aria-haspopup="dialog"
        aria-keyshortcuts={[toAriaKeyShortcuts(chords, 'mac'), toAriaKeyShortcuts(chords, 'windows')].join(
          ' ',
        )}
        onClick={() => search.setIsSearchOpen(true)}
      >
        <SearchIcon />
        搜索
        {chords.map((chord) => (
          <Kbd key={chord.key} chord={chord} />
        ))}
      </Button>
      <GlobalSearchDialog search={search} onOpenChange={search.setIsSearchOpen} />
    </>
  )
}
