/*
 * Draws the showcases that the page's choices let through, under links that change those choices.
 * It holds no state: each link leads to an address made from the current choices and one change.
 */
import { type PageChoices, pageAddress } from './page-choices'
import { ShowcaseSection } from './ShowcaseSection'
import { showcaseFiles } from './showcases'

export function KitPage({ choices }: { readonly choices: PageChoices }) {
  // Matches part of a name, so several showcases may stay; an empty `only` keeps them all.
  const shown = showcaseFiles.filter(({ name }) => name.includes(choices.only))
  // Each entry holds only what it changes. The last one is offered just when a single showcase is
  // left.
  const otherChoices: readonly (readonly [string, Partial<PageChoices>])[] = [
    ['并排', { themes: ['light', 'dark'] }],
    ['浅色', { themes: ['light'] }],
    ['深色', { themes: ['dark'] }],
    ['字小', { fontSize: 'small' }],
    ['字中', { fontSize: 'medium' }],
    ['字大', { fontSize: 'large' }],
    ['全部', { only: '' }],
    ...(shown.length === 1 ? [['整窗', { isAlone: true }] as const] : []),
  ]
  const sections = shown.map((file) => (
    <ShowcaseSection key={file.name} file={file} themes={choices.themes} />
  ))
  // Alone, the sections come without the links.
  if (choices.isAlone) {
    return (
      <div data-alone="" className="[--showcase-height:100dvh]">
        {sections}
      </div>
    )
  }
  return (
    <>
      <nav className="flex flex-wrap gap-x-4 gap-y-1 border-b px-inset-page py-3 text-control">
        {otherChoices.map(([label, change]) => (
          <a key={label} className="hover:underline" href={pageAddress({ ...choices, ...change })}>
            {label}
          </a>
        ))}
        {showcaseFiles.map(({ name }) => (
          <a
            key={name}
            className="text-muted-foreground hover:underline"
            href={pageAddress({ ...choices, only: name })}
          >
            {name}
          </a>
        ))}
      </nav>
      {sections}
    </>
  )
}
