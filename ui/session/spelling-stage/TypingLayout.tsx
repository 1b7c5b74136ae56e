import './spelling-stage.css'
import type { ReactNode } from 'react'

interface TypingLayoutProps {
  readonly prompt?: ReactNode
  readonly word: ReactNode
  readonly status?: ReactNode
  readonly judgmentRow?: ReactNode
  readonly keyboard: ReactNode
}

/** Every part keeps its place whatever the others say, so that nothing moves while the learner types. */
export function TypingLayout({ prompt, word, status, judgmentRow, keyboard }: TypingLayoutProps) {
  return (
    <div className="spelling-typing flex h-full flex-col px-6 pt-6 pb-8">
      <div className="flex min-h-0 flex-1 flex-col items-center justify-center gap-8 pt-10">
        {/* The word itself is one only once it is revealed. */}
        <h1 className="sr-only">拼写</h1>
        {prompt}
        {word}
        <div className="h-[3em] w-full text-body">{status}</div>
      </div>
      <div className="flex h-control-lg shrink-0 items-center justify-center">{judgmentRow}</div>
      <div className="shrink-0 pt-6">{keyboard}</div>
    </div>
  )
}
