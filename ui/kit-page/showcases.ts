import type { ComponentType } from 'react'

export interface Showcase {
  readonly title: string
  readonly default: ComponentType
}

export interface ShowcaseFile {
  /** `buttons/buttons` for `ui/kit/buttons/buttons.showcase.tsx`, `word/card/card` for one of `ui/word`. */
  readonly name: string
  readonly load: () => Promise<Showcase>
}

/** Every `*.showcase.tsx`: its `title`, and a component that draws the module in its states. */
export const showcaseFiles: readonly ShowcaseFile[] = Object.entries(
  import.meta.glob<Showcase>([
    '../kit/*/*.showcase.tsx',
    '../word/*/*.showcase.tsx',
    '../roots/*/*.showcase.tsx',
    '../session/*/*.showcase.tsx',
    '../settings/*/*.showcase.tsx',
    '../books/*/*.showcase.tsx',
  ]),
).map(([path, load]) => ({ name: path.replace(/^\.\.\/(kit\/)?/, '').replace('.showcase.tsx', ''), load }))
