interface ChangelogSectionProps {
  /** Without a text, the items stand alone. */
  readonly en: string
  readonly items: readonly string[]
}

export function ChangelogSection({ en, items }: ChangelogSectionProps) {
  return (
    <section className="flex flex-col gap-2">
      {en && <h3 className="text-caption font-bold tracking-[0.18em] uppercase">{en}</h3>}
      <ul className="flex list-disc flex-col gap-1.5 ps-4 text-reading wrap-anywhere marker:text-muted-foreground">
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a note never changes, and may say a thing twice
          <li key={index}>{item}</li>
        ))}
      </ul>
    </section>
  )
}
