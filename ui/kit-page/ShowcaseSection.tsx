/*
 * Loads a showcase and draws it side by side in the chosen themes. The promise made here goes down
 * to the content, which waits on it inside the Suspense boundary; a failure in loading or drawing
 * rises to the error boundary around both.
 */
import { Component, type ReactNode, Suspense, use, useMemo } from 'react'
import type { PageChoices } from './page-choices'
import type { Showcase, ShowcaseFile } from './showcases'
import { WordSurroundings } from './WordSurroundings'

interface ShowcaseSectionProps {
  readonly file: ShowcaseFile
  readonly themes: PageChoices['themes']
}

/** One showcase, once for each theme. */
export function ShowcaseSection({ file, themes }: ShowcaseSectionProps) {
  // Kept for as long as the file is the same: `use` needs the same promise on each render, and a
  // new one would suspend again. The themes share it too, so two themes still make one call to
  // `load`.
  const showcase = useMemo(() => file.load(), [file])
  return (
    <FailureLine name={file.name}>
      <Suspense>
        <section data-showcase={file.name} className="flex">
          {themes.map((theme) => (
            <div
              key={theme}
              className={`${theme} min-w-0 flex-1 bg-background p-inset-page text-foreground in-data-alone:p-0`}
            >
              <WordSurroundings>
                <ShowcaseContent showcase={showcase} />
              </WordSurroundings>
            </div>
          ))}
        </section>
      </Suspense>
    </FailureLine>
  )
}

function ShowcaseContent({ showcase }: { readonly showcase: Promise<Showcase> }) {
  const { title, default: Content } = use(showcase)
  return (
    <>
      <h2 className="mb-4 border-b pb-2 text-l2 in-data-alone:hidden">{title}</h2>
      <Content />
    </>
  )
}

/** A showcase that fails leaves the others standing. */
class FailureLine extends Component<{ readonly name: string; readonly children: ReactNode }> {
  /**
   * Undefined stands for no failure, so even a thrown null is shown as one.
   */
  override state: { readonly failure: unknown } = { failure: undefined }

  static getDerivedStateFromError(failure: unknown) {
    return { failure }
  }

  override render() {
    if (this.state.failure === undefined) return this.props.children
    return (
      <pre className="overflow-auto p-inset-page text-caption text-destructive">
        {this.props.name}: {String(this.state.failure)}
      </pre>
    )
  }
}
