import { Component, lazy, type ReactNode, Suspense, useMemo } from 'react'
import type { PageChoices } from './page-choices'
import type { ShowcaseFile } from './showcases'

interface ShowcaseSectionProps {
  readonly file: ShowcaseFile
  readonly themes: PageChoices['themes']
}

/** One showcase, once for each theme. */
export function ShowcaseSection({ file, themes }: ShowcaseSectionProps) {
  const Content = useMemo(() => lazy(() => loadContent(file, themes)), [file, themes])
  return (
    <FailureLine name={file.name}>
      <Suspense>
        <Content />
      </Suspense>
    </FailureLine>
  )
}

async function loadContent({ load, name }: ShowcaseFile, themes: PageChoices['themes']) {
  const { title, default: Showcase } = await load()
  const Content = () => (
    <section data-showcase={name} className="flex">
      {themes.map((theme) => (
        <div key={theme} className={`${theme} min-w-0 flex-1 bg-background p-inset-page text-foreground`}>
          <h2 className="mb-4 border-b pb-2 text-l2">{title}</h2>
          <Showcase />
        </div>
      ))}
    </section>
  )
  return { default: Content }
}

/** A showcase that fails leaves the others standing. */
class FailureLine extends Component<{ readonly name: string; readonly children: ReactNode }> {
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
