/*
 * Puts an optional heading above a MarkupText, with the link renderer and the reading style
 * already chosen.
 */
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { MarkupText, type MarkupTextProps } from './MarkupText'
import { renderNavigableMarkupLink } from './render-markup-link'

interface TitledMarkupProps extends Pick<MarkupTextProps, 'text' | 'markupLinks'> {
  readonly title?: string | undefined
}

/** A text to read under its title, whose links open beside it. */
export function TitledMarkup({ title, text, markupLinks }: TitledMarkupProps) {
  // An empty title leaves out the heading just as a missing one does; the section and its text are
  // drawn all the same.
  return (
    <section className="flex flex-col gap-1">
      {title && <SubsectionTitle variant="reading">{title}</SubsectionTitle>}
      <MarkupText
        text={text}
        markupLinks={markupLinks}
        renderMarkupLink={renderNavigableMarkupLink}
        className="text-reading text-content-foreground"
      />
    </section>
  )
}
