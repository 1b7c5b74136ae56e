import { useQueryClient } from '@tanstack/react-query'
import { useRef } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { TreeStructureIcon } from '@/ui/kit/icons/icons'
import { createLazyView, Lazy } from '@/ui/kit/surfaces/lazy-view'
import type { OnRootWordClick } from '@/ui/roots/family/root-family'
import { rootFamilyOutlineQuery } from '@/ui/roots/family/root-family-queries'
import { useTrailingLabeled } from '@/ui/word/actions/trailing-labeled'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import type { ExploredRoot } from '@/ui/word/links/content-explorer'
import { ExpandableScreen, ExpandableScreenContent, ExpandableScreenTrigger } from './expandable-screen'

export interface RootDeepContentProps {
  readonly root: ExploredRoot
  readonly bookId?: string | null | undefined
  readonly onWordClick?: OnRootWordClick | undefined
  /** `corner`: at the lower edge of what scrolls around it. */
  readonly placement?: 'corner' | 'inline'
}

// The button stands beside every word; few of them are pressed.
const deepScreen = createLazyView(async () => (await import('./RootDeepScreen')).RootDeepScreen)

const name = '深入学习'

/** The button that opens a root's deep view. */
export function RootDeepContent({ root, bookId, onWordClick, placement = 'corner' }: RootDeepContentProps) {
  const client = useQueryClient()
  const buttonRef = useRef<HTMLButtonElement>(null)
  const isLabelled = useTrailingLabeled()
  useWordCapabilities(buttonRef, { deepLearn: () => buttonRef.current?.click() })

  const warmUp = () => {
    void client.prefetchQuery(rootFamilyOutlineQuery(root.id, bookId))
    void deepScreen.preload()
  }
  return (
    <ExpandableScreen dockedAtBottom={placement === 'corner'}>
      <ExpandableScreenTrigger
        ref={buttonRef}
        tooltip={{ label: name, action: 'word.deepLearn' }}
        aria-label={name}
        onPointerEnter={warmUp}
        onFocusCapture={warmUp}
        render={<Button variant="secondary" size={isLabelled ? 'default' : 'icon'} />}
      >
        <TreeStructureIcon />
        {/* In the corner of a very narrow column the icon has to do: the button would be cut. */}
        {isLabelled && <span className="@max-[100px]:hidden">{name}</span>}
      </ExpandableScreenTrigger>
      <ExpandableScreenContent size="near-fullscreen-snug" aria-label={`${root.spelling} ${name}`}>
        <Lazy view={deepScreen} props={{ root, bookId, onWordClick }} />
      </ExpandableScreenContent>
    </ExpandableScreen>
  )
}
